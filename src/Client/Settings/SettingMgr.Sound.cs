/*
 * Applies sound and drawing choices at once and copies them into the LocalSetting given to Use.
 * The getters ask the audio manager, not the stored settings. The setters do not save;
 * SaveSettingPanel does.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class SettingMgr
{
    /// <summary>
    /// Null until Use is called. Until then the setters still take effect, but nothing is kept and
    /// saving does nothing.
    /// </summary>
    private static LocalSetting? _local;

    private static LocalSettingAccountData? Devices => _local?.AcountManagerData;

    private static AudioMgr Audio => AudioMgr.Inst;

    /// <summary>From now on changes are kept there; what it holds already is applied.</summary>
    public static void Use(LocalSetting local)
    {
        _local = local;
        LocalSettingData data = local.DataObj;
        // The settings store whether sound is on, the audio manager whether it is mute, hence the
        // negation here and in the getters and setters.
        Audio.SetSoundEffectMute(!data.MusicEffectIson);
        Audio.SetBgmMute(!data.MusicIson);
        Audio.SetSoundEffectVolume((float)data.SoundEffectValueVolume);
        Audio.SetBgmVolume((float)data.BackGroundMusicVolume);
        // A stored quality counts only if DrawQuality was not asked for otherwise and the player
        // has chosen one; 1 is full, any other choice is not.
        if (!DrawQuality.IsAsked && local.AcountManagerData.Quality is not LocalSettingAccountData.NoChoice and var quality) DrawQuality.IsFull = quality == 1;
    }

    public static void SetFullQuality(bool isFull)
    {
        Devices?.Quality = isFull ? 1 : 0;
        DrawQuality.IsFull = isFull;
    }

    public static bool GetMusicEffectIson() => !Audio.isMuteSoundEffect;

    public static bool GetMusicIson() => !Audio.isMuteBGM;

    public static float GetMusicEffectValue() => Audio.m_GlobalSoundVolume;

    public static float GetMusicValue() => Audio.m_GlobalBgmVolume;

    public static void SetMusicEffectIson(bool isOn)
    {
        _local?.DataObj.MusicEffectIson = isOn;
        Audio.SetSoundEffectMute(!isOn);
    }

    public static void SetMusicIson(bool isOn)
    {
        _local?.DataObj.MusicIson = isOn;
        Audio.SetBgmMute(!isOn);
    }

    public static void SetMusicEffectValue(float volume)
    {
        _local?.DataObj.SoundEffectValueVolume = volume;
        Audio.SetSoundEffectVolume(volume);
    }

    public static void SetMusicValue(float volume)
    {
        _local?.DataObj.BackGroundMusicVolume = volume;
        Audio.SetBgmVolume(volume);
    }

    public static void SaveSettingPanel() => _local?.Save();
}
