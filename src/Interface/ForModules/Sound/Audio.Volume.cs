namespace Valley.Interface;

public sealed partial class Audio
{
    public bool IsPaused => _state == EAudioState.Pause;

    public void SetVolume(float volume) => SetVolume(volume, volume > _targetVolume ? FadeOutSeconds : FadeInSeconds);

    /// <summary>A fade-in moves on to the new volume; a sound that has its volume already keeps it.</summary>
    public void SetVolume(float volume, float fadeSeconds)
    {
        _targetVolume = Math.Clamp(volume, 0, 1);
        FadeInSeconds = FadeOutSeconds = fadeSeconds;
    }
}
