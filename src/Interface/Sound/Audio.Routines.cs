using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>
/// The waits and fades. Each kind runs once at most. They run on the shared source of the type: a logout stops all that the
/// lobby has under way, but the music goes on.
/// </summary>
public sealed partial class Audio
{
    private static readonly Wait _frameWait = Wait.EndOfFrame;

    private Routine? _wait, _fadeIn, _fadeOut, _play;
    private Audio? _previous;

    /// <summary>Who has been told that the sound is heard, and what was heard before it.</summary>
    internal void ForgetTold()
    {
        if (_state is not (EAudioState.Playing or EAudioState.FadeIn or EAudioState.FadeOut)) return;
        OnStartCallback = null;
        _previous = null;
    }

    private void StartIEWait() => Start(ref _wait, WaitForPrevious());
    private void StartIEFadeIn() => Start(ref _fadeIn, _PlayFadeIn());
    private void StartIEPlay() => Start(ref _play, _Play());
    private void StartIEFadeOut() => Start(ref _fadeOut, _FadeOut());

    private void StopIEFadeIn() => Stop(ref _fadeIn);
    private void StopIEPlay() => Stop(ref _play);

    private void Start(ref Routine? running, IEnumerator steps)
    {
        Stop(ref running);
        running = AudioMgr.Inst.m_AudioSourceList[(int)Type].StartRoutine(steps);
    }

    private static void Stop(ref Routine? running)
    {
        running?.Stop();
        running = null;
    }

    /// <summary>Of several sounds that wait for the same one to end, the newest is played.</summary>
    private IEnumerator WaitForPrevious()
    {
        yield return Wait.Until(() => _previous is null or { IsStopping: true });
        Audio? newest = AudioMgr.Inst.GetNewestAudio(Type);
        if (_previous is not null && newest is not null && newest != this && newest._previous == _previous)
        {
            _nextPlay = default;
            ClearCallbacks();
        }
        else
        {
            InitAudioSource();
        }
    }

    private IEnumerator _PlayFadeIn()
    {
        _state = EAudioState.DelayWait;
        for (_elapsedTime = 0; _elapsedTime < _delay; _elapsedTime += Clock.Delta) yield return _frameWait;

        AudioMgr.Inst.SetCurPlayingAudio(Type, this);
        OnStartCallback?.Invoke();
        // The set-up gave the source a volume without the player's: in a long frame that would be heard.
        SyncVolum();
        AudioSource?.Play();
        StartIEPlay();
        _state = EAudioState.FadeIn;
        float start = Volume, time = 0;
        do
        {
            time += Clock.RealDelta;
            Volume = FadeInSeconds <= 0 ? _targetVolume : Between(start, time / FadeInSeconds);
            SyncVolum();
            yield return _frameWait;
        }
        while (Volume < _targetVolume);
        _state = EAudioState.Playing;
    }

    /// <summary>
    /// Times one play of the clip by the frame's clock: it ends on time without a sound card as well. A callback may stop or
    /// play the sound again; then this play is over.
    /// </summary>
    private IEnumerator _Play()
    {
        if (_loopCount != -1) _loopCount--;
        _elapsedTime = 0;
        if (AudioSource is null or { Clip: null } or { Pitch: 0 }) yield return _frameWait;
        while (_elapsedTime < LengthOfPlay())
        {
            _elapsedTime += Clock.RealDelta;
            yield return _frameWait;
        }
        Routine? running = _play;
        OnCompleteCallback?.Invoke();
        if (running != _play) yield break;
        if (_loopCount is -1 or > 0)
        {
            StartIEPlay();
            yield break;
        }
        Loop = _loopCount;
        OnCompleteAfterCallback?.Invoke();
        if (running != _play) yield break;
        End();
        StopIEFadeIn();
    }

    private IEnumerator _FadeOut()
    {
        // What is played anew while it is heard is set up first.
        yield return null;
        _state = EAudioState.FadeOut;
        float start = Volume, time = 0;
        do
        {
            time += Clock.RealDelta;
            Volume = FadeOutSeconds <= 0 ? 0 : Between(start, time / FadeOutSeconds);
            SyncVolum();
            yield return _frameWait;
        }
        while (Volume > _targetVolume);
        End();
    }

    private float Between(float start, float part) => float.Lerp(start, _targetVolume, Math.Clamp(part, 0, 1));

    private float LengthOfPlay() => AudioSource is { Clip: { } clip } source ? clip.Length / source.Pitch : 0;

    private void End()
    {
        AudioMgr.Inst.RemoveCurPlayingAudio(Type);
        AudioSource?.Stop();
        _state = EAudioState.Stopping;
        ClearCallbacks();
    }
}
