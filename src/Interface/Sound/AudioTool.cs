/*
 * Turns a sound id into a resource path and hands it, with the play settings packed into one
 * AudioPlay, to AudioMgr.PlayAudio. The four play methods differ in the EAudioType they pass, and
 * that type decides which current sound is faded out first. Nothing is kept here; loaded sounds
 * and their state live in AudioMgr.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Playing by sound id.</summary>
public static class AudioTool
{
    /// <summary>
    /// Ids 1 to 5 have fixed paths and every other id is looked up by GetResourcePath. A null
    /// result still reaches PlayAudio, which stops the current sound of the type, then logs and
    /// plays nothing.
    /// </summary>
    public static string? GetAudioPathFromID(int id) => id switch
    {
        1 => "AudioClip/bgm",
        2 => "AudioClip/Button_Click",
        3 => "AudioClip/close",
        4 => "AudioClip/bgm2",
        5 => "AudioClip/bgm3",
        _ => AnalysisInTranslate.GetResourcePath(id),
    };

    /// <summary>
    /// The default loopCount of -1 repeats the music until something stops it.
    /// </summary>
    public static void PlayBGM(int audioID, int loopCount = -1, float delay = 0, float volume = 1,
        float fadeInValue = 0, float fadeOutValue = 0, Action? onStartBefore = null, Action? onStart = null,
        Action? onComplete = null, Action? onCompleteAfter = null) =>
        AudioMgr.Inst.PlayAudio(EAudioType.Bgm, GetAudioPathFromID(audioID),
            new AudioPlay(loopCount, delay, volume, fadeInValue, fadeOutValue, onStartBefore, onStart, onComplete,
            onCompleteAfter));

    public static void PlaySound(int audioID, int loopCount = 1, float delay = 0, float volume = 1,
        float fadeInValue = 0, float fadeOutValue = 0, Action? onStartBefore = null, Action? onStart = null,
        Action? onComplete = null, Action? onCompleteAfter = null, Node? source = null) =>
        AudioMgr.Inst.PlayAudio(EAudioType.Sound, GetAudioPathFromID(audioID),
            new AudioPlay(loopCount, delay, volume, fadeInValue, fadeOutValue, onStartBefore, onStart, onComplete,
            onCompleteAfter, source));

    /// <summary>
    /// UISound has its own current sound, so this does not cut off one started by PlaySound.
    /// </summary>
    public static void PlayUISound(int audioID, int loopCount = 1, float delay = 0, float volume = 1,
        float fadeInValue = 0, float fadeOutValue = 0, Action? onStartBefore = null, Action? onStart = null,
        Action? onComplete = null, Action? onCompleteAfter = null) =>
        AudioMgr.Inst.PlayAudio(EAudioType.UISound, GetAudioPathFromID(audioID),
            new AudioPlay(loopCount, delay, volume, fadeInValue, fadeOutValue, onStartBefore, onStart, onComplete,
            onCompleteAfter));

    /// <summary>
    /// Audio.Play sends this type to PlayOneShot, which takes the full volume and starts the clip
    /// without the waiting routine, so effects overlap.
    /// </summary>
    public static void PlayEffectSound(int audioID, int loopCount = 1, float delay = 0, float volume = 1,
        float fadeInValue = 0, float fadeOutValue = 0, Action? onStartBefore = null, Action? onStart = null,
        Action? onComplete = null, Action? onCompleteAfter = null, Node? source = null) =>
        AudioMgr.Inst.PlayAudio(EAudioType.Effect, GetAudioPathFromID(audioID),
            new AudioPlay(loopCount, delay, volume, fadeInValue, fadeOutValue, onStartBefore, onStart, onComplete,
            onCompleteAfter, source));
}
