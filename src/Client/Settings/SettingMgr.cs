using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the player has set. Each change takes effect at once and is kept for the next start.</summary>
public sealed partial class SettingMgr : LobbyManager
{
    private static readonly List<string> _languages = ["简体中文", "English"];

    public SettingMgr()
    {
        Use(GameDataManager.Inst.LocalSetting);
        ResetLanguage();
    }

    public LobbySignal<ELanguage> LanguageChanged { get; } = new();

    /// <summary>The player wants to go. He is still there.</summary>
    public LobbySignal LogoutChosen { get; } = new();

    /// <summary>Whether other players may ask to be a friend. The server keeps it.</summary>
    public bool AcceptFriend { get; private set; }

    public override void Enter(s2c_connector_main_enter entry) => AcceptFriend = entry.Role.FriendAskOk == 1;

    /// <summary>Where players reach those who make the game; empty when there is no such page.</summary>
    public static string GetConversion() => Environment.GetEnvironmentVariable("VALLEY_CONTACT") ?? "";

    /// <summary>Whether the settings have a button that leads there.</summary>
    public static bool HasContact => GetConversion() != "" && Game.Client.Config?.gamePlatform != EGamePlatform.QRTW;

    /// <summary>As the languages call themselves, in the order of <see cref="ELanguage"/>.</summary>
    public static List<string> Getlanguages() => _languages;

    public static int GetLastchoice() => (int)AnalysisInTranslate.Type;

    public void SetLastchoice(int value)
    {
        Devices?.Lastchoice = value;
        Languages.Use((ELanguage)value);
        LanguageChanged.Dispatch((ELanguage)value);
    }

    public void ReqChangeAcceptFriend(Action<bool>? changed) => Gateway.Request<s2c_info_role_changeFriendAskOk>(new c2s_info_role_changeFriendAskOk(), reply =>
    {
        AcceptFriend = reply.FriendAskOk == 1;
        changed?.Invoke(AcceptFriend);
    });

    public static void CashGiftBag(string code) => Gateway.Request<s2c_info_role_useGiftCode>(new c2s_info_role_useGiftCode { CodeStr = code }, reply =>
    {
        if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
        foreach (Ibag item in reply.Items) Hub.obtainMgr.AddObtainItem(item.Id, item.Num);
    });

    public void LogOut()
    {
        BDebug.Log("确认登出", LogType.UI);
        // Else one press would lead back to the same account without a password. Its name stays in the form.
        GameDataManager.Inst.LocalSetting.SaveAcountToken("");
        LogoutChosen.Dispatch();
    }

    private void ResetLanguage()
    {
        if (Languages.Asked is { } asked) Languages.Use(asked);
        else if (Devices is { Lastchoice: not LocalSettingAccountData.NoChoice } known) SetLastchoice(known.Lastchoice);
        else if (Game.Client.Config is { } config) SetLastchoice((int)config.defultLanguage);
    }
}

public sealed partial class UserNetData
{
    public SettingMgr settingMgr => Get<SettingMgr>();
}
