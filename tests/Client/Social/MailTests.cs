/*
 * Checks the player's mail: its order, its badge, and what taking and removing do to it. The
 * constructor loads the list from the test server, so each test begins with the game's four mails
 * in MaliInfos, while those from players are kept apart in PlayMailInfos. New mail comes by push,
 * and a delayed line shows what happens when answers come late.
 */
using CsMsg;
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class MailTests : LobbyTest
{
    private const int Coins = 30100107;

    public MailTests() => Hub.mailMgr.Mails();

    private static MailMgr Mails => Hub.mailMgr;

    private static int Badge => Hub.redPointMgr.GetRedPointNum(Windows.Mail);

    [Fact]
    public void Unread_mail_comes_first_and_only_that_of_the_game_counts()
    {
        Hub.Pushes.Run(new s2c_onNewMail { Mail = Mail(10, I_mailInfo.Types.E_mailStatus.GetAward, 9) });
        Hub.Pushes.Run(new s2c_onNewMail { Mail = Mail(11, I_mailInfo.Types.E_mailStatus.NotRead, 5) });
        Hub.Pushes.Run(new s2c_onNewMail { Mail = Mail(12, I_mailInfo.Types.E_mailStatus.NotRead, 7, sender: 2002) });
        // Mail 10 is the newest here, but its reward is taken, so it stands last. The badge counts
        // 1, 2, 3, 4 and 11; mail 12 has a sender and goes to the other list.
        Assert.Equal([1, 2, 3, 4, 11, 10], Mails.MaliInfos.Select(mail => mail.id));
        Assert.Equal([5, 12], Mails.PlayMailInfos.Select(mail => mail.id));
        Assert.Equal(5, Badge);
    }

    [Fact]
    public void All_rewards_are_taken_at_once_and_each_is_shown()
    {
        // The queue may hold rewards already, so only the difference is compared.
        int shown = Hub.obtainMgr.queueCount;
        Mails.AllGet();
        Assert.Equal(4, Hub.obtainMgr.queueCount - shown);
        Assert.Equal([2, 2, 0, 0], Mails.MaliInfos.Select(mail => mail.state));
        // Removes the two mails that are now in state 2 and leaves those in state 0.
        Mails.AllRemove();
        Assert.Equal([3, 4], Mails.MaliInfos.Select(mail => mail.id));
    }

    /// <summary>Answers come in the order in which the server was asked, and tell how it was then.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_taken_can_not_be_taken_again_whatever_is_answered_afterwards(bool isListAnew)
    {
        DelayedGateway line = new(Server);
        Gateway.Link = line;
        False_data mail = Mails.MaliInfos[0];
        // Either a new list is asked for before the reward, or the mail is read after it. No
        // answer arrives until LetThrough, so the later request is made without knowing how the
        // first one ended.
        if (isListAnew) Mails.Mails();
        Mails.Receive(mail, null);
        if (!isListAnew) Mails.ReadMail(mail);
        line.LetThrough();
        // One of four mails is done, which leaves 3. The mail is looked up by its id, since a new
        // list may hold other objects.
        Assert.Equal((3, false), (Badge, Mails.MaliInfos.Find(known => known.id == mail.id)!.HasRewards));
    }

    /// <summary>The server knows a mail by two numbers, of which others may have the first.</summary>
    [Fact]
    public void Of_two_mails_with_one_number_the_one_that_was_meant_is_removed()
    {
        foreach (int uid in (int[])[1, 2])
        {
            I_mailInfo mail = Mail(10, I_mailInfo.Types.E_mailStatus.GetAward, uid);
            mail.Uid = uid;
            Hub.Pushes.Run(new s2c_onNewMail { Mail = mail });
        }
        // Both mails have id 10, so removing by id alone could take the wrong one.
        Mails.RemoveMail(Mails.MaliInfos.Find(mail => mail.uid == 1)!);
        Assert.Equal(2, Assert.Single(Mails.MaliInfos, mail => mail.id == 10).uid);
    }

    [Fact]
    public void Asking_again_replaces_what_was_there()
    {
        Mails.Mails();
        // The constructor has loaded the list once, so adding to it would give 8.
        Assert.Equal(4, Mails.MaliInfos.Count);
    }

    [Fact]
    public void A_mail_tells_its_time_and_lines_as_people_write_them()
    {
        // A DateTime of no stated kind counts as local time here, so the expected text holds in
        // any time zone. Month, day and hour have no leading zero, but the minutes do.
        False_data mail = new(Mail(1, I_mailInfo.Types.E_mailStatus.NotRead, (int)new DateTimeOffset(new DateTime(2023, 7, 5, 9, 5, 0)).ToUnixTimeSeconds()));
        Assert.Equal("2023-7-5   9:05", mail.createTime);
        Assert.Equal("one\ntwo", mail.contentChinese);
    }

    /// <summary>
    /// Without a sender the mail counts as one of the game. Its text holds a backslash and an n,
    /// not a line break, so that the conversion can be checked.
    /// </summary>
    private static I_mailInfo Mail(int id, I_mailInfo.Types.E_mailStatus status, int time, int sender = 0) => new()
    {
        Id = id, Status = status, CreateTime = time, SendUid = sender,
        ContentLan = new I_cfg_language { Chinese = "one\\ntwo" }, Items = { new I_mailInfo.Types.I_item { Id = Coins, Num = 1 } },
    };
}
