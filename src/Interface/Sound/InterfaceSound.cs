using Valley.Foundation;

namespace Valley.Interface;

/// <summary>How the interface answers, over the click of the button that was pressed.</summary>
public static class InterfaceSound
{
    private const string Folder = "AudioClip/interface/";

    public const string Refused = Folder + "refused", Notice = Folder + "notice", Message = Folder + "message";
    public const string Open = Folder + "open", Bought = Folder + "bought", Worn = Folder + "worn";

    public static void Play(string path) => AudioMgr.Inst.PlayEffectSound(path);

    /// <param name="row">See <see cref="AudioConst"/>.</param>
    public static void Play(int row)
    {
        if (SoundOf(row) is not 0 and var sound) AudioTool.PlayEffectSound(sound);
    }

    /// <summary>The sound of a row of the interface's music, or 0.</summary>
    public static int SoundOf(int row) => SqliteHelper.DB.FindRow<Musicbgm>(row)?.UiLine ?? 0;

    public static void PlaySwitch(bool isOn) => Play(Folder + (isOn ? "on" : "off"));
}
