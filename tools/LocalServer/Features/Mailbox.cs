/*
 * Keeps the letters of each player in Account.Mails. Send adds them, and the request methods read,
 * empty and delete them. A letter's status goes from NotRead to Read and on to GetAward, which
 * means that nothing is left to take; one without items gets there as soon as it is read.
 * HoldsRewards rests on that status and keeps List and Delete from removing a letter whose items
 * are still inside.
 */
using CsMsg;
using Valley.Foundation;
using static CsMsg.I_mailInfo.Types;

namespace Valley.Servers;

internal sealed class Mailbox(World world) : Feature(world)
{
    private const int MostMails = 100;

    public void Send(Player to, I_cfg_language topic, I_cfg_language content, params ReadOnlySpan<I_item> items)
    {
        // The id is one above the highest in the box: 3 and 7 lead to 8. An empty box starts at 1,
        // because Max throws on an empty sequence. Once the highest letter is deleted, its number
        // is given out again.
        I_mailInfo mail = new()
        {
            Id = to.Account.Mails.Count == 0 ? 1 : to.Account.Mails.Max(mail => mail.Id) + 1, Uid = to.Uid,
            TopicLan = topic, ContentLan = content, CreateTime = Now, Items = { items.ToArray() },
        };
        to.Account.Mails.Add(mail);
        to.IsChanged = true;
        // Pushes a clone, so that reading or emptying the stored letter later does not alter this
        // message.
        to.Push(new s2c_onNewMail { Mail = mail.Clone() });
    }

    public void Welcome(Player newcomer) => Send(
        newcomer,
        new I_cfg_language { Chinese = "欢迎来到翡翠谷地", English = "Welcome to Emerald Valley" },
        new I_cfg_language
        {
            Chinese = "谷地的大门已经为你敞开。\\n这份小礼物陪你上路：去商城挑一个宝箱，或者给英雄升一级。",
            English = "The gates of the valley are open to you.\\nHere is something for the road: a chest from the store, or the next level for a hero.",
        },
        new I_item { Id = Goods.Gold, Num = 500 }, new I_item { Id = Goods.Diamonds, Num = 50 });

    /// <summary>For the tutorial; whoever has answered its offer before has had it, or did not want to play.</summary>
    public s2c_info_role_getNewerGift Reward(Player pupil, c2s_info_role_getNewerGift request)
    {
        // A mask with a single bit of Guide, at the position given by the enum value; a value of 3
        // would give the mask 8. The other bits belong to other steps and must be kept, hence the
        // |= below.
        const int Answered = 1 << (int)c2s_info_role_setGuideOk.Types.E_guide.Newzhanghao;
        Refusal.If((pupil.Role.Guide & Answered) != 0, Code.TakenAlready);
        Send(
            pupil,
            new I_cfg_language { Chinese = "阿木送来的礼物", English = "A present from Milo" },
            new I_cfg_language
            {
                Chinese = "打得漂亮！和你并肩作战真开心。\\n这是你的那份战利品。",
                English = "Well fought! It was good to have you beside me.\\nHere is your share of the spoils.",
            },
            new I_item { Id = Goods.Gold, Num = 300 });
        pupil.Role.Guide |= Answered;
        return new s2c_info_role_getNewerGift();
    }

    /// <summary>Only here is there room made for new letters: until it asks again, a client goes on showing what it knows.</summary>
    public s2c_info_mail_getMails List(Player player, c2s_info_mail_getMails request)
    {
        IList<I_mailInfo> mails = player.Account.Mails;
        // Letters with nothing left to take come first, then unread ones without items. The sort
        // is stable, so within each group the letters added earliest go first.
        IEnumerable<I_mailInfo> spare = mails.Where(mail => !HoldsRewards(mail)).OrderByDescending(mail => mail.Status == E_mailStatus.GetAward);
        // With 103 letters three are dropped; with 97 the count is -3, and Take then yields
        // nothing. If too few can be spared, the box stays above the limit. ToArray is needed
        // because the loop removes from the list that the query reads.
        foreach (I_mailInfo mail in spare.Take(mails.Count - MostMails).ToArray()) mails.Remove(mail);
        return new s2c_info_mail_getMails { Mails = { mails } };
    }

    public s2c_info_mail_readMail Read(Player player, c2s_info_mail_readMail request)
    {
        I_mailInfo mail = Get(player, request.Id);
        // Only an unread letter moves on, so opening it again cannot turn a letter that was
        // emptied back into one that holds rewards.
        if (mail.Status == E_mailStatus.NotRead) mail.Status = mail.Items.Count > 0 ? E_mailStatus.Read : E_mailStatus.GetAward;
        return new s2c_info_mail_readMail { Id = mail.Id };
    }

    public s2c_info_mail_getMailAward TakeItems(Player player, c2s_info_mail_getMailAward request)
    {
        I_mailInfo mail = Get(player, request.Id);
        Refusal.If(mail.Status == E_mailStatus.GetAward, Code.TakenAlready);
        Empty(player, mail);
        return new s2c_info_mail_getMailAward { Id = mail.Id };
    }

    public s2c_info_mail_getAllMailAward TakeAll(Player player, c2s_info_mail_getAllMailAward request)
    {
        // Send does not set SendUid, so its letters have 0 here; letters with another SendUid have
        // to be emptied one by one.
        foreach (I_mailInfo mail in player.Account.Mails.Where(mail => mail.SendUid == 0 && HoldsRewards(mail))) Empty(player, mail);
        return new s2c_info_mail_getAllMailAward();
    }

    public s2c_info_mail_delMail Delete(Player player, c2s_info_mail_delMail request)
    {
        I_mailInfo mail = Get(player, request.Id);
        Refusal.If(HoldsRewards(mail), Code.MailHoldsRewards);
        player.Account.Mails.Remove(mail);
        return new s2c_info_mail_delMail { Id = mail.Id };
    }

    public s2c_info_mail_delAllMail DeleteDone(Player player, c2s_info_mail_delAllMail request)
    {
        // The copy is needed, since removing from a list while a query runs over it throws.
        foreach (I_mailInfo mail in player.Account.Mails.Where(mail => mail.SendUid == 0 && mail.Status == E_mailStatus.GetAward).ToArray()) player.Account.Mails.Remove(mail);
        return new s2c_info_mail_delAllMail();
    }

    private static bool HoldsRewards(I_mailInfo mail) => mail.Items.Count > 0 && mail.Status != E_mailStatus.GetAward;

    private static I_mailInfo Get(Player player, int id) => player.Account.Mails.FirstOrDefault(mail => mail.Id == id) ?? throw new Refusal(Code.NoSuchMail);

    private void Empty(Player player, I_mailInfo mail)
    {
        // The status changes before the items are handed out, so the letter already counts as
        // taken while Give runs.
        mail.Status = E_mailStatus.GetAward;
        foreach (I_item item in mail.Items) World.Belongings.Give(player, item.Id, item.Num);
    }
}
