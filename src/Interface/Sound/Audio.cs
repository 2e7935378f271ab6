using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// One playable sound of a resource path. It is kept and set up anew for every play. All but effects wait until the last
/// sound of their type has ended, then for their delay, and fade in; the steps of that are routines.
/// </summary>
public sealed partial class Audio
{
    public enum EAudioState { Stopping, Playing, Pause, DelayWait, FadeIn, FadeOut }

    private readonly AudioClip _clip;
    private EAudioState _state;
    private int _loopCount;
    private float _delay;
    private float _elapsedTime;
    private float _spatialBlend;
    private float _targetVolume;
    private Node? _sourceObject;
    private AudioPlay _nextPlay;

    public Audio(EAudioType type, string path, AudioClip clip, AudioPlay play)
    {
        AudioPath = path;
        _clip = clip;
        SetAudio(type, play);
    }

    public string AudioPath { get; set; }
    public EAudioType Type { get; set; }

    /// <summary>The sound's own, moved by the fades.</summary>
    public float Volume { get; set; }

    public AudioSource? AudioSource { get; set; }
    public float FadeInSeconds { get; set; }
    public float FadeOutSeconds { get; set; }
    public Action? OnStartBeforeCallbcak { get; set; }
    public Action? OnStartCallback { get; set; }
    public Action? OnCompleteCallback { get; set; }
    public Action? OnCompleteAfterCallback { get; set; }

    public bool IsStopping => _state == EAudioState.Stopping;
    public bool IsPlaying =>
        _state is EAudioState.Playing or EAudioState.DelayWait or EAudioState.FadeIn or EAudioState.FadeOut;

    /// <summary>For the next play. Callbacks that are not given stay.</summary>
    public void SetAudio(EAudioType type, AudioPlay play)
    {
        Type = type;
        _loopCount = play.LoopCount;
        _delay = play.Delay;
        _targetVolume = play.Volume;
        FadeInSeconds = play.FadeIn;
        FadeOutSeconds = play.FadeOut;
        _sourceObject = play.Source;
        _spatialBlend = play.Source is null ? 0 : 1;
        Volume = 0;
        _state = EAudioState.Stopping;
        _nextPlay = play;
        OnStartBeforeCallbcak = play.OnStartBefore ?? OnStartBeforeCallbcak;
        OnStartCallback = play.OnStart ?? OnStartCallback;
        OnCompleteCallback = play.OnComplete ?? OnCompleteCallback;
        OnCompleteAfterCallback = play.OnCompleteAfter ?? OnCompleteAfterCallback;
    }

    public void Play()
    {
        if (Type == EAudioType.Effect) PlayOneShot();
        else Play(_targetVolume);
    }

    public void Play(float volume)
    {
        _previous = AudioMgr.Inst.GetCurPlayingAudio(Type);
        AudioMgr.Inst.SetNewestAudio(Type, this);
        _targetVolume = volume;
        StartIEWait();
    }

    /// <summary>At once and over all else. Such a sound is never the current one of its type and cannot be stopped.</summary>
    public void PlayOneShot()
    {
        if (!GetOrCreateAudioSource()) return;
        AudioSource!.Mute = AudioMgr.Inst.isMuteSoundEffect;
        Volume = _targetVolume;
        SetUpSource(minDistance: 0);
        SyncVolum();
        OnStartBeforeCallbcak?.Invoke();
        AudioSource.PlayOneShot(_clip);
    }

    public void Stop()
    {
        if (IsStopping) return;
        StopIEFadeIn();
        StopIEPlay();
        _targetVolume = 0;
        StartIEFadeOut();
    }

    /// <summary>Hands the volume to the source, together with what the player has set.</summary>
    public void SyncVolum()
    {
        if (AudioSource is null || !Enum.IsDefined(Type)) return;
        AudioSource.Volume = Volume * AudioMgr.Inst.VolumeOf(Type) * AudioMgr.Inst.m_GlobalVolume;
    }

    /// <summary>
    /// What was given for a play that is still to come stays: a sound that is played again while it is heard fades out first.
    /// </summary>
    private void ClearCallbacks()
    {
        OnStartBeforeCallbcak = _nextPlay.OnStartBefore;
        OnStartCallback = _nextPlay.OnStart;
        OnCompleteCallback = _nextPlay.OnComplete;
        OnCompleteAfterCallback = _nextPlay.OnCompleteAfter;
    }
}
