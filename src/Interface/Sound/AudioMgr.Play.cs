using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Playing by resource path.</summary>
public sealed partial class AudioMgr
{
    public void PlayBGM(string? path, int loopCount = -1, float delay = 0, float volume = 1,
        float fadeInValue = 0, float fadeOutValue = 0, Action? onStartBefore = null, Action? onStart = null,
        Action? onComplete = null, Action? onCompleteAfter = null) =>
        PlayAudio(EAudioType.Bgm, path, new AudioPlay(loopCount, delay, volume, fadeInValue, fadeOutValue, onStartBefore,
            onStart, onComplete, onCompleteAfter));

    public void PlayUISound(string? path, int loopCount = 1, float delay = 0, float volume = 1,
        float fadeInValue = 0, float fadeOutValue = 0, Action? onStartBefore = null, Action? onStart = null,
        Action? onComplete = null, Action? onCompleteAfter = null) =>
        PlayAudio(EAudioType.UISound, path, new AudioPlay(loopCount, delay, volume, fadeInValue, fadeOutValue, onStartBefore,
            onStart, onComplete, onCompleteAfter));

    public void PlayEffectSound(string? path, int loopCount = 1, float delay = 0, float volume = 1,
        float fadeInValue = 0, float fadeOutValue = 0, Action? onStartBefore = null, Action? onStart = null,
        Action? onComplete = null, Action? onCompleteAfter = null, Node? source = null) =>
        PlayAudio(EAudioType.Effect, path, new AudioPlay(loopCount, delay, volume, fadeInValue, fadeOutValue, onStartBefore,
            onStart, onComplete, onCompleteAfter, source));

    /// <summary>The current sound of the type goes in any case, also when nothing comes in its place.</summary>
    public void PlayAudio(EAudioType type, string? path, AudioPlay play)
    {
        StopAudio(type, -1);
        if (LoadAudio(type, path, play) is { } audio) audio.Play();
        else BDebug.Log($"AudioMgr.PlayAudio() audioPath:{path}为null", "yellow", LogType.UI);
    }

    /// <param name="fadeOutTime">Below 0 the sound's own counts.</param>
    public void StopAudio(EAudioType type, float fadeOutTime)
    {
        if (GetCurPlayingAudio(type) is not { } audio) return;
        if (fadeOutTime >= 0) audio.FadeOutSeconds = fadeOutTime;
        audio.Stop();
    }

    /// <summary>The sound of the path, set up for its next play.</summary>
    public Audio? LoadAudio(EAudioType type, string? path, AudioPlay play)
    {
        if (path is null || !m_AudioDic.TryGetValue(path, out Audio? audio)) return Load(type, path, play);
        audio.SetAudio(type, play);
        return audio;
    }

    /// <summary>Only sees to it that the sound is there when it is played.</summary>
    public Audio? LoadAudio(EAudioType type, string? path) =>
        path is not null && m_AudioDic.TryGetValue(path, out Audio? audio) ? audio : Load(type, path, new AudioPlay(LoopCount: 1));

    /// <summary>A sound remembers where it was last heard and whom it told: of a scene that has ended all would stay.</summary>
    public void ForgetEnded()
    {
        foreach ((string path, Audio audio) in m_AudioDic.ToArray())
        {
            audio.ForgetTold();
            // The newest of its type may still wait for the one before it.
            if (audio.IsStopping && GetNewestAudio(audio.Type) != audio) m_AudioDic.Remove(path);
        }
    }

    private Audio? Load(EAudioType type, string? path, AudioPlay play)
    {
        // The first windows of the program come before its art: their buttons are silent.
        if (string.IsNullOrEmpty(path) || !BResources.IsReady) return null;
        if (BResources.Load<AudioClip>(path) is not { } clip) return null;
        SoundManners.Teach(clip, path);
        return m_AudioDic[path] = new Audio(type, path, clip, play);
    }
}
