/*
 * Answers the mail requests of the sample player: five fixed mails for the list, and empty replies
 * for reading, claiming and deleting. Nothing is remembered between calls, so asking for the list
 * again brings back mails that were read or deleted; until then only MailMgr holds such changes.
 * Other routes get null.
 */
using CsMsg;
using Google.Protobuf;

namespace Valley.Client;

public sealed class SampleMail : ISamplePlayer
{
    private const int Hour = 3600;

    /// <summary>
    /// The texts carry a backslash and an n instead of a line break, and False_data turns the pair
    /// into one.
    /// </summary>
    public IMessage? Answer(string route, byte[] request) => route switch
    {
        "info.mail.getMails" => new s2c_info_mail_getMails
        {
            Mails =
            {
                Mail(1, 1, "赛季结束奖励", "The season has ended",
                    "亲爱的星落之刃Zoë：\\n本赛季你以 1,512 奖杯结束征程，排在全服前 8%。感谢你为翡翠谷地守住的每一座塔。\\n新赛季已经开始，愿你的第一场就是胜利。",
                    "Dear Zoë,\\nyou end this season with 1,512 trophies, among the best 8 in 100. Thank you for every tower that you held.\\nThe new season has begun: may your first battle be a victory.",
                    (30100107, 3000), (30200108, 120), (1100001, 5)),
                Mail(2, 5, "新英雄登场", "A new hero", "新英雄已经来到谷地。", "A new hero has come to the valley.", (30100107, 500)),
                Mail(3, 30, "维护完成", "Maintenance is over", "服务器已经恢复。", "The servers are back."),
                Mail(4, 60, "欢迎来到翡翠谷地", "Welcome to Emerald Valley", "祝你玩得开心！", "Have fun!"),
                Friend(5, 3, "山风", "今晚有空吗？", "Free tonight?", "一起打三场？我来守塔，你去抢点。", "Three battles together? I hold the tower, you take the point."),
            },
        },
        "info.mail.readMail" => new s2c_info_mail_readMail(),
        "info.mail.getMailAward" => new s2c_info_mail_getMailAward(),
        "info.mail.getAllMailAward" => new s2c_info_mail_getAllMailAward(),
        "info.mail.delMail" => new s2c_info_mail_delMail(),
        "info.mail.delAllMail" => new s2c_info_mail_delAllMail(),
        _ => null,
    };

    private static I_mailInfo Friend(int id, int hours, string name, string topic, string topicEnglish, string content, string contentEnglish)
    {
        // Built like the game's mail, without rewards, and then given a sender. A SendUid other
        // than 0 is what makes MailMgr file it under PlayMailInfos and False_data escape its text.
        I_mailInfo mail = Mail(id, hours, topic, topicEnglish, content, contentEnglish);
        (mail.SendUid, mail.SendName) = (2001, name);
        return mail;
    }

    /// <summary>
    /// The age in hours is taken off the present: 30 gives a CreateTime 108,000 seconds ago, so a
    /// smaller number sorts as newer. SendUid stays 0, which marks mail from the game itself, and
    /// without items the mail has no rewards.
    /// </summary>
    private static I_mailInfo Mail(int id, int hours, string topic, string topicEnglish, string content, string contentEnglish, params (int Id, int Num)[] items) => new()
    {
        Id = id, Uid = SamplePlayer.Uid, CreateTime = SamplePlayer.Now - hours * Hour,
        TopicLan = new I_cfg_language { Chinese = topic, English = topicEnglish },
        ContentLan = new I_cfg_language { Chinese = content, English = contentEnglish },
        Items = { items.Select(item => new I_mailInfo.Types.I_item { Id = item.Id, Num = item.Num }) },
    };
}
