namespace Valley.Engine;

/// <summary>Plays a clip, and any number of one-shots over it.</summary>
public sealed class AudioSource : Behaviour
{
    public AudioClip? Clip { get; set; }
    public bool Loop { get; set; }
    public float Volume { get; set; } = 1;
    public bool Mute { get; set; }
    public bool PlayOnCreated { get; set; } = true;

    /// <summary>2 is twice as fast and an octave higher; nothing is played backwards.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>-1 is left, 1 is right.</summary>
    public float StereoPan { get; set; }

    /// <summary>0 sounds the same everywhere, 1 from the node's place in the world.</summary>
    public float SpatialBlend { get; set; }

    /// <summary>Up to here the source is heard in full.</summary>
    public float MinDistance { get; set; } = 1;

    /// <summary>From here on it is silent.</summary>
    public float MaxDistance { get; set; } = 500;

    /// <summary>Sinks while a clip is heard that hushes music.</summary>
    public bool IsMusic { get; set; }

    // Kept for whoever asks; the mixer makes nothing of them.
    public int Priority { get; set; } = 128;
    public float ReverbZoneMix { get; set; } = 1;
    public float DopplerLevel { get; set; } = 1;
    public float Spread { get; set; }
    public RolloffMode RolloffMode { get; set; } = RolloffMode.Linear;

    public bool IsPlaying => Voices.IsPlaying(this);

    /// <summary>From the start, in place of what the source played before.</summary>
    public void Play()
    {
        Stop();
        if (Clip is not null && IsActiveAndEnabled) Voices.Start(new Voice(this, Clip, isOneShot: false));
    }

    /// <summary>One-shots ring out.</summary>
    public void Stop() => Voices.Stop(this);

    /// <summary>Once, over all that the source plays already. It keeps the volume that the source has now.</summary>
    public void PlayOneShot(AudioClip clip, float volume = 1)
    {
        if (IsActiveAndEnabled) Voices.Start(new Voice(this, clip, isOneShot: true) { Volume = volume * Volume });
    }

    protected internal override void OnEnabled()
    {
        if (PlayOnCreated) Play();
    }

    protected internal override void OnDisabled() => Stop();
}
