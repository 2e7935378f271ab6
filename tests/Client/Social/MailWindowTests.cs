using CsMsg;
using Google.Protobuf;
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
        I_mailInfo mail = new() { Id = 99, CreateTime = int.MaxValue, TopicLan = new I_cfg_language { Chinese = "new", English = "new" } };
        Hub.Pushes.Run("onNewMail", new s2c_onNewMail { Mail = mail }.ToByteArray());
        RunFrames(2);
        Assert.Equal(99, Hub.mailMgr.MaliInfos[0].id);
        Assert.Equal(read, page.Need<Text>("ShowDate/Cause").text);
    }
}
