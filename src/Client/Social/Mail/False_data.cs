using System.Globalization;
using CsMsg;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public readonly record struct Swards(int id, int num);

/// <summary>One mail, in both languages.</summary>
public sealed class False_data
{
    public const int Unread = 0, Read = 1, Done = 2;

    public False_data(I_mailInfo mail)
    {
        (id, uid, sendUid, senderName, CreateTime) = (mail.Id, mail.Uid, mail.SendUid, Markup.Escape(mail.SendName), mail.CreateTime);
        // A newer server may know more of them, and there is a picture for each of these.
        state = Math.Clamp((int)mail.Status, Unread, Done);
        createTime = TimeTools.GetDateTime(mail.CreateTime).ToString("yyyy-M-d   H:mm", CultureInfo.InvariantCulture);
        (topicChinese, topicEnglish) = (TextOf(mail.TopicLan?.Chinese), TextOf(mail.TopicLan?.English));
        (contentChinese, contentEnglish) = (TextOf(mail.ContentLan?.Chinese), TextOf(mail.ContentLan?.English));
        swards = [.. mail.Items.Select(item => new Swards(item.Id, item.Num))];
    }

    public int id { get; }

    /// <summary>Requests about the mail send it back beside the id.</summary>
    public int uid { get; }

    /// <summary>What tells it from all others, also when the lists have come anew.</summary>
    public (int, int) Key => (id, uid);

    /// <summary>0 for mail from the game itself.</summary>
    public int sendUid { get; }

    public string senderName { get; }

    public string topicChinese { get; }
    public string topicEnglish { get; }
    public string contentChinese { get; }
    public string contentEnglish { get; }

    /// <summary>Unread; read with rewards that wait; done.</summary>
    public int state { get; set; }

    public int CreateTime { get; }

    /// <summary>As it is shown.</summary>
    public string createTime { get; }

    public IReadOnlyList<Swards> swards { get; }

    public bool HasRewards => state != Done && swards.Count > 0;

    public string Topic => IsChinese ? topicChinese : topicEnglish;

    public string Content => IsChinese ? contentChinese : contentEnglish;

    private static bool IsChinese => AnalysisInTranslate.Type == ELanguage.Chinese;

    /// <summary>Only the game itself writes in colours.</summary>
    private string TextOf(string? text)
    {
        string lines = (text ?? "").Replace("\\n", "\n");
        return sendUid == 0 ? lines : Markup.Escape(lines);
    }
}
