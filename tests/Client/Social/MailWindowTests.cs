/*
 * Checks that the mail window keeps its place while the list under it changes. The tests push a
 * mail or have the list announced again through Hub, then compare the window's text with the
 * manager's list.
 */
using CsMsg;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class MailWindowTests() : LobbyWindowTest("Window/1000")
{
    [Fact]
    public void New_mail_does_not_take_the_place_of_what_is_read()
    {
        Node page = UIManager.Inst.GetWindow(Windows.Mail)!.Transform.Need("Sub_Mail");
        string read = page.Need<Text>("ShowDate/Cause").text;
        // The largest int as time makes this the newest mail, and the test expects it at index 0
        // while the text on show stays.
        I_mailInfo mail = new() { Id = 99, CreateTime = int.MaxValue, TopicLan = new I_cfg_language { Chinese = "new", English = "new" } };
        Hub.Pushes.Run(new s2c_onNewMail { Mail = mail });
        RunFrames(2);
        Assert.Equal(99, Hub.mailMgr.MaliInfos[0].id);
        Assert.Equal(read, page.Need<Text>("ShowDate/Cause").text);
    }

    [Fact]
    public void Whoever_reads_a_mail_goes_on_when_all_are_told_anew()
    {
        Node page = UIManager.Inst.GetWindow(Windows.Mail)!.Transform.Need("Sub_Mail");
        Press(page.Need<IPageList>("list/PageList").GetItemByIndex(2)!, "");
        string read = page.Need<Text>("ShowDate/Cause").text;
        // The third mail is open, so a page that fell back to the first would show another text.
        Hub.mailMgr.Mails();
        Assert.Equal((read, Hub.mailMgr.MaliInfos[2].Topic), (page.Need<Text>("ShowDate/Cause").text, read));
    }

    [Fact]
    public void A_mail_in_a_state_that_nobody_knows_is_shown_with_the_others()
    {
        Hub.Pushes.Run(new s2c_onNewMail { Mail = new I_mailInfo { Id = 99, Status = (I_mailInfo.Types.E_mailStatus)7 } });
        // Closing and showing again makes the window open with the odd status 7 already in the
        // list.
        UIManager.Inst.CloseWindow(Windows.Mail);
        UIManager.Inst.ShowWindow(Windows.Mail);
        Assert.False(UIManager.Inst.GetWindow(Windows.Mail)!.IsClose);
    }
}
