namespace Valley.Engine;

/// <summary>Hears all sources that have a place in the world. The one enabled last counts.</summary>
public sealed class AudioListener : Behaviour
{
    private static readonly List<AudioListener> Listening = [];

    internal static AudioListener? Current => Listening.Count > 0 ? Listening[^1] : null;

    protected internal override void OnEnabled() => Listening.Add(this);

    protected internal override void OnDisabled() => Listening.Remove(this);
}
