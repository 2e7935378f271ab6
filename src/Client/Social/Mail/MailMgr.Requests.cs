using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A mail is known by its key: the lists may have come anew until the answer is there.</summary>
public sealed partial class MailMgr
{
    public void Mails() => Gateway.Request<s2c_info_mail_getMails>(new c2s_info_mail_getMails(), reply => TakeIn([.. reply.Mails]));

    public void ReadMail(False_data mail) => Gateway.Request<s2c_info_mail_readMail>(new c2s_info_mail_readMail { Id = mail.id, Uid = mail.uid }, reply =>
    {
        if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
        False_data read = Newest(mail);
        // Its rewards may have been taken with all others since.
        if (read.state == False_data.Unread) read.state = read.swards.Count > 0 ? False_data.Read : False_data.Done;
        TellChange(ListOf(mail));
    });

    /// <summary>Takes the rewards of one mail.</summary>
    public void Receive(False_data mail, Action? callback) => Gateway.Request<s2c_info_mail_getMailAward>(
        new c2s_info_mail_getMailAward { Id = mail.id, Uid = mail.uid }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            BDebug.Log("已领取", LogType.UI);
            Newest(mail).state = False_data.Done;
            TellChange(ListOf(mail));
            callback?.Invoke();
        });

    /// <summary>Takes all rewards of the game's mail, read or not.</summary>
    public void AllGet() => Gateway.Request<s2c_info_mail_getAllMailAward>(new c2s_info_mail_getAllMailAward(), reply =>
    {
        BDebug.Log($"一键领取{reply.Code}", LogType.UI);
        if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
        List<False_data> taken = MaliInfos.FindAll(mail => mail.HasRewards);
        foreach (False_data mail in taken) mail.state = False_data.Done;
        foreach (False_data mail in taken) ShowRewards(mail);
        TellChange(MaliInfos);
    });

    public void RemoveMail(False_data mail) => Gateway.Request<s2c_info_mail_delMail>(new c2s_info_mail_delMail { Id = mail.id, Uid = mail.uid }, reply =>
    {
        BDebug.Log($"删除邮件{reply.Code}", LogType.UI);
        if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
        ListOf(mail).Remove(Newest(mail));
        TellChange(ListOf(mail));
    });

    /// <summary>Removes what is done of the game's mail.</summary>
    public void AllRemove() => Gateway.Request<s2c_info_mail_delAllMail>(new c2s_info_mail_delAllMail(), reply =>
    {
        BDebug.Log($"一键删除{reply.Code}", LogType.UI);
        if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
        MaliInfos.RemoveAll(mail => mail.state == False_data.Done);
        TellChange(MaliInfos);
    });

    /// <summary>One pop-up for each.</summary>
    public static void ShowRewards(False_data mail)
    {
        foreach (Swards reward in mail.swards) Hub.obtainMgr.AddObtainItem(reward.id, reward.num);
    }

    private False_data Newest(False_data mail) => ListOf(mail).Find(known => known.Key == mail.Key) ?? mail;

    private void TellChange(List<False_data> mails)
    {
        Num();
        MailsChanged.Dispatch(mails);
    }
}
