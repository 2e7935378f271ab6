using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The waits and fades. Each kind runs once at most; its id is -1 while it does not run.</summary>
public sealed partial class Audio
{
    private const int NotRunning = -1;

    private static readonly Wait _frameWait = Wait.EndOfFrame;

    private int _iEIndexWait = NotRunning, _iEIndexFadeIn = NotRunning, _iEIndexFadeOut = NotRunning, _iEIndexPlay = NotRunning;
    private Audio? _preAudio;

    private void StartIEWait() => Start(ref _iEIndexWait, _WaitPreAudioOut());
    private void StartIEFadeIn() => Start(ref _iEIndexFadeIn, _PlayFadeIn());
    private void StartIEPlay() => Start(ref _iEIndexPlay, _Play());
    private void StartIEFadeOut() => Start(ref _iEIndexFadeOut, _FadeOut());

    private void StopIEWait() => Stop(ref _iEIndexWait);
    private void StopIEFadeIn() => Stop(ref _iEIndexFadeIn);
    private void StopIEPlay() => Stop(ref _iEIndexPlay);
    private void StopIEFadeOut() => Stop(ref _iEIndexFadeOut);

    private static void Start(ref int id, IEnumerator steps)
    {
        Stop(ref id);
        id = IEnumeratorTool.StartLastingRoutine(steps);
    }

    private static void Stop(ref int id)
    {
        if (id == NotRunning) return;
        IEnumeratorTool.StopRoutineImmediately(id);
        id = NotRunning;
    }

    /// <summary>Of several sounds that wait for the same one to end, the newest is played.</summary>
    private IEnumerator _WaitPreAudioOut()
    {
        yield return Wait.Until(() => _preAudio is null or { IsStopping: true });
        Audio? newest = AudioMgr.Inst.GetNewestAudio(Type);
        if (_preAudio is not null && newest is not null && newest != this && newest._preAudio == _preAudio)
        {
            _nextPlay = default;
            ClearCallbacks();
        }
        else
        {
            InitAudioSource();
        }
        StopIEWait();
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
        StopIEFadeIn();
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
        int running = _iEIndexPlay;
        OnCompleteCallback?.Invoke();
        if (running != _iEIndexPlay) yield break;
        if (_loopCount is -1 or > 0)
        {
            StartIEPlay();
            yield break;
        }
        Loop = _loopCount;
        OnCompleteAfterCallback?.Invoke();
        if (running != _iEIndexPlay) yield break;
        End();
        StopIEFadeIn();
        StopIEPlay();
    }

    private IEnumerator _FadeOut()
    {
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
        StopIEFadeOut();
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
