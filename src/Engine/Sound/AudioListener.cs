namespace Valley.Engine;

/// <summary>Hears all sources that have a place in the world. The one enabled last counts.</summary>
public sealed class AudioListener : Behaviour
{
    private static readonly List<AudioListener> _listening = [];

    internal static AudioListener? Current => _listening.Count > 0 ? _listening[^1] : null;

    protected internal override void OnEnabled() => _listening.Add(this);

    protected internal override void OnDisabled() => _listening.Remove(this);
}
