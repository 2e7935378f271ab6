namespace Valley.Interface;

/// <summary>How the interface answers, over the click of the button that was pressed.</summary>
public static class InterfaceSound
{
    private const string Folder = "AudioClip/interface/";

    public const string Refused = Folder + "refused", Notice = Folder + "notice", Message = Folder + "message";
    public const string Open = Folder + "open", Bought = Folder + "bought", Worn = Folder + "worn";

    public static void Play(string path) => AudioMgr.Inst.PlayEffectSound(path);

    public static void PlaySwitch(bool isOn) => Play(Folder + (isOn ? "on" : "off"));
}
