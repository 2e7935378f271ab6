/*
 * Reads a win rate for the user info, and sends mails whose gifts are turned into message items.
 */
using CsMsg;

namespace Valley.Client;

public sealed partial class UserInfoShowClient
{
    public string GetMapLuanRate() => Rate(_winInfo.MapLuan, withoutGames: "0%");
}

public sealed partial class MailMgr
{
    public void SendMail(int receiver, string text, List<Swards> gifts, Action? callback)
    {
        c2s_info_mail_sendMail request = new() { GetUid = receiver, Info = text };
        request.Items.Add(gifts.Select(gift => new I_mailInfo.Types.I_item { Id = gift.id, Num = gift.num }));
        Gateway.Request<s2c_info_mail_sendMail>(request, reply =>
        {
            // The callback runs only when the reply's code passes, so its absence is the caller's
            // sign of failure.
            if (ErrCodeMgr.CodeIsTrue(reply.Code)) callback?.Invoke();
        });
        Num();
    }
}
