using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// One sound that is being played. Its clock is the frame's, so that a silent program knows as well when it ends; the
/// mixer only gets to know how loud each side is.
/// </summary>
internal sealed class Voice(AudioSource source, AudioClip clip, bool isOneShot)
{
    private const float FarthestToOneSide = 0.8f;

    private Vector3 _place = source.Node.Position;
    private float _elapsed;

    public AudioSource Source { get; } = source;
    public AudioClip Clip { get; } = clip;
    public bool IsOneShot { get; } = isOneShot;

    /// <summary>Of a one-shot; what a source plays itself follows the source.</summary>
    public float Volume { get; init; }

    /// <summary>Nothing before it has joined the mixer, and again when that has lost its output.</summary>
    public MixedSound? Sound { get => field is { IsLost: true } ? null : field; set; }

    /// <summary>As it is heard, both sides together.</summary>
    public float Loudness { get; private set; }

    public bool IsLooping => !IsOneShot && Source.Loop;

    public bool HasEnded => !IsLooping && _elapsed >= Clip.Length;

    private float Speed => Math.Max(0, Source.Pitch);

    public void Advance(float seconds)
    {
        _elapsed += seconds * Speed;
        if (IsLooping) _elapsed %= Clip.Length;
    }

    /// <summary>Looks where the source is now. A one-shot outlives its source and stays where that was last.</summary>
    public void Place(AudioListener? listener, float musicLevel)
    {
        if (!Source.IsDestroyed) _place = Source.Node.Position;
        float volume = Source.Mute ? 0 : IsOneShot ? Volume : Source.Volume;
        if (Source.IsMusic) volume *= musicLevel;
        // What is said to the player stands out from the battle as well, which sinks half as deep.
        else if (Source.SpatialBlend > 0) volume *= MathF.Sqrt(musicLevel);
        float pan = Source.StereoPan;
        if (Source.SpatialBlend > 0 && listener is not null)
        {
            Vector3 way = _place - listener.Node.Position;
            float distance = way.Length();
            volume *= 1 - Source.SpatialBlend * (1 - Nearness(distance));
            if (distance > 0.01f)
                pan += Source.SpatialBlend * FarthestToOneSide * Vector3.Dot(way / distance, listener.Node.Right)
                    * Math.Min(1, distance);
        }
        pan = Math.Clamp(pan, -1, 1);
        Loudness = volume;
        Sound?.Set(volume * Math.Min(1, 1 - pan), volume * Math.Min(1, 1 + pan), Speed, IsLooping);
    }

    private float Nearness(float distance)
    {
        if (distance <= Source.MinDistance) return 1;
        if (distance >= Source.MaxDistance) return 0;
        return (Source.MaxDistance - distance) / (Source.MaxDistance - Source.MinDistance);
    }
}
