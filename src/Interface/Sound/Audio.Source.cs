/*
 * Chooses the engine source for a sound and loads it with the clip and the playback settings.
 * InitAudioSource is the way in, reached once the wait for the previous sound is over: it finds a
 * source, sets it up, tells the callback and starts the fade-in routine, which does the actual
 * playing. The setters clamp their values and write straight through to the source.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>The engine's source that the sound plays on. Without one all settings do nothing.</summary>
public sealed partial class Audio
{
    private const int _priority = 128;
    private const float _pitch = 1, _stereoPan = 0, _reverbZoneMix = 1, _dopplerLevel = 0, _spread = 0;
    private const RolloffMode _rolloffMode = RolloffMode.Linear;
    private const float FarthestHeard = 30;

    public AudioClip Clip { set => AudioSource?.Clip = value; }

    /// <summary>How many plays are left; -1 is without end.</summary>
    public int Loop { set => AudioSource?.Loop = value is -1 or > 1; }

    public int Priority { set => AudioSource?.Priority = Math.Clamp(value, 0, 256); }
    /// <summary>
    /// LengthOfPlay divides by the pitch, so a pitch of 2 would halve the time that _Play waits.
    /// </summary>
    public float Pitch { set => AudioSource?.Pitch = Math.Clamp(value, -3, 3); }
    public float StereoPan { set => AudioSource?.StereoPan = Math.Clamp(value, -1, 1); }
    public float SpatialBlend { set => AudioSource?.SpatialBlend = Math.Clamp(value, 0, 1); }
    public float ReverbZoneMix { set => AudioSource?.ReverbZoneMix = Math.Clamp(value, 0, 1.1f); }
    public float DopplerLevel { set => AudioSource?.DopplerLevel = Math.Clamp(value, 0, 5); }
    public float Spread { set => AudioSource?.Spread = Math.Clamp(value, 0, 360); }
    public RolloffMode RolloffMode { set => AudioSource?.RolloffMode = value; }
    public float Max3DDistance { set => AudioSource?.MaxDistance = Math.Max(value, 0.01f); }
    public float Min3DDistance { set => AudioSource?.MinDistance = Math.Max(value, 0); }

    public void Set3DDistances(float min, float max)
    {
        Min3DDistance = min;
        Max3DDistance = max;
    }

    /// <summary>
    /// The source of the object that was given, else the one of the last play, else the shared one of the type.
    /// </summary>
    private bool GetOrCreateAudioSource()
    {
        if (EngineObject.Exists(_sourceObject)) AudioSource = _sourceObject.GetOrAdd<AudioSource>();
        // Reached with the source of the last play still in the property; the shared one is taken
        // only if that is gone. A type outside the list gives null, which ends in the log below.
        if (!EngineObject.Exists(AudioSource)) AudioSource = AudioMgr.Inst.m_AudioSourceList.ElementAtOrDefault((int)Type);
        if (AudioSource is not null) return true;
        BDebug.Log($"Audio.InitAudioSource: 初始化错误 AudioSource为空 type = {Type} AudioPath = {AudioPath} 请检查...", "red",
            LogType.UI);
        return false;
    }

    private void InitAudioSource()
    {
        if (!GetOrCreateAudioSource()) return;
        SetUpSource(minDistance: 10);
        AudioSource!.Volume = Volume;
        // Cleared before the callback runs, so that a next play set from inside it is not wiped.
        _nextPlay = default;
        OnStartBeforeCallbcak?.Invoke();
        // Nothing is heard yet: the routine first waits out the delay.
        StartIEFadeIn();
    }

    /// <summary>
    /// Call it only after GetOrCreateAudioSource has returned true, as the last line needs a
    /// source.
    /// </summary>
    private void SetUpSource(float minDistance)
    {
        Clip = _clip;
        Loop = _loopCount;
        Priority = _priority;
        Pitch = _pitch;
        StereoPan = _stereoPan;
        SpatialBlend = _spatialBlend;
        ReverbZoneMix = _reverbZoneMix;
        DopplerLevel = _dopplerLevel;
        Spread = _spread;
        RolloffMode = _rolloffMode;
        Set3DDistances(minDistance, FarthestHeard);
        AudioSource!.PlayOnCreated = false;
    }
}
