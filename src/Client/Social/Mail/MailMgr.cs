using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The player's mail: what the game sends, and what players send.</summary>
public sealed partial class MailMgr : LobbyManager
{
    public const string Item_mail = "Windows/Mail/MailItem";

    /// <summary>The badge of the game's mail; the button in the lobby shows it too.</summary>
    public const string SystemBadge = "System";

    public MailMgr() => Hub.redPointMgr.RegisterRedPoint((Windows.Mail, SystemBadge));

    public LobbySignal<List<False_data>> MailsChanged { get; } = new();

    public LobbySignal MailCame { get; } = new();

    public List<False_data> MaliInfos { get; private set; } = [];

    public List<False_data> PlayMailInfos { get; private set; } = [];

    public override void ResetData() => (MaliInfos, PlayMailInfos) = ([], []);

    /// <summary>Also after a lost link: nobody tells again what has come or was claimed meanwhile.</summary>
    public override void Enter(s2c_connector_main_enter entry) => Mails();

    /// <summary>Unread first, what is done last; newer before older.</summary>
    public void UpdateMail()
    {
        MaliInfos = InOrder(MaliInfos);
        PlayMailInfos = InOrder(PlayMailInfos);
    }

    /// <summary>The badge counts the game's mail that still wants something of the player.</summary>
    public void Num() => Hub.redPointMgr.SetRedPointNum(
        (Windows.Mail, SystemBadge), MaliInfos.Count(mail => mail.state == False_data.Unread || mail.HasRewards));

    private static List<False_data> InOrder(List<False_data> mails) =>
        [.. mails.OrderBy(mail => mail.state).ThenByDescending(mail => mail.CreateTime)];

    private List<False_data> ListOf(False_data mail) => mail.sendUid != 0 ? PlayMailInfos : MaliInfos;

    private void TakeIn(I_mailInfo[] mails)
    {
        ResetData();
        foreach (False_data mail in mails.Select(mail => new False_data(mail)))
        {
            if (mail is { state: False_data.Read, swards.Count: 0 }) mail.state = False_data.Done;
            ListOf(mail).Add(mail);
        }
        UpdateMail();
        TellChange(MaliInfos);
    }

    [Push]
    private void OnNewInfo(s2c_onNewMail push)
    {
        False_data mail = new(push.Mail);
        ListOf(mail).Add(mail);
        BDebug.Log(mail.sendUid != 0 ? "收到新好友邮件" : $"收到新系统邮件,当前邮件数量{MaliInfos.Count}邮件第一个奖励id", LogType.UI);
        UpdateMail();
        MailCame.Dispatch();
        Num();
    }
}

public sealed partial class UserNetData
{
    public MailMgr mailMgr => Get<MailMgr>();
}
