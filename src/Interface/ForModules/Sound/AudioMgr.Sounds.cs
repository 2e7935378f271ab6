/*
 * Offers playing with optional arguments, which are gathered into one AudioPlay and handed to the
 * overload that takes it. PlaySound does the same with the type fixed to Sound. Unloading goes by
 * the key in m_AudioDic.
 */
using Valley.Engine;

namespace Valley.Interface;

public sealed partial class AudioMgr
{
    /// <summary>
    /// AudioPlay takes its values by position, so a new argument has to keep the same order in both
    /// methods.
    /// </summary>
    public void PlayAudio(EAudioType type, string? path, int loopCount = 1, float delay = 0, float volume = 1,
        float fadeInValue = 0, float fadeOutValue = 0, Action? onStartBefore = null, Action? onStart = null,
        Action? onComplete = null, Action? onCompleteAfter = null, Node? source = null) =>
        PlayAudio(type, path, new AudioPlay(loopCount, delay, volume, fadeInValue, fadeOutValue, onStartBefore, onStart,
            onComplete, onCompleteAfter, source));

    public void PlaySound(string? path, int loopCount = 1, float delay = 0, float volume = 1,
        float fadeInValue = 0, float fadeOutValue = 0, Action? onStartBefore = null, Action? onStart = null,
        Action? onComplete = null, Action? onCompleteAfter = null, Node? source = null) =>
        PlayAudio(EAudioType.Sound, path, new AudioPlay(loopCount, delay, volume, fadeInValue, fadeOutValue, onStartBefore,
            onStart, onComplete, onCompleteAfter, source));

    public void UnLoadAudio(string key)
    {
        // Only a key that was still listed is unloaded, so a second call does nothing.
        if (m_AudioDic.Remove(key)) BResources.UnloadAsset(key, false);
    }
}
