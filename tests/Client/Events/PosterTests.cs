/*
 * Checks which posters are due after a login, and that one put off stays away until the next day.
 * The link Posters answers each request at once with posters 5 and 8, so Due can be read right
 * after Login. The day's end is kept in the local settings, and the test moves the server's time
 * up to it.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Client;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class PosterTests : LobbyTest
{
    private static LocalSettingData Settings => GameDataManager.Inst.LocalSetting.DataObj;

    public PosterTests()
    {
        // The reminders live in the shared settings, so they are emptied for each test.
        Settings.reminds.Clear();
        Gateway.Link = new Posters();
    }

    [Fact]
    public void What_is_put_off_comes_again_the_next_day()
    {
        Settings.NextZeroTime = 0;
        Login();
        Assert.Equal([5, 8], Due());
        // Closing takes 5 out of the list, so the first entry on the next line is 8. Only 8 is put
        // off, which is why 5 returns at the next login.
        Hub.activityPicMgr.Close(Hub.activityPicMgr.Info()[0]);
        ActivityPicMgr.PutOff(Hub.activityPicMgr.Info()[0], isPutOff: true);
        Assert.Empty(Due());
        Login();
        Assert.Equal([5], Due());
        // The new day begins exactly at NextZeroTime, not one second later.
        Hub.mUserInfo.SetD_ServieTime(Settings.NextZeroTime);
        Login();
        Assert.Equal([5, 8], Due());
    }

    private static void Login() => Hub.activityPicMgr.AskAfterLogin();

    private static IEnumerable<int> Due() => Hub.activityPicMgr.Info().Select(poster => poster.id);

    private sealed class Posters : IGatewayLink
    {
        public void Request(string route, byte[] body, Action<byte[]?> reply) => reply(new s2c_info_main_getActivityPic
        {
            List = { new s2c_info_main_getActivityPic.Types.IactivityPic { Id = 5 }, new s2c_info_main_getActivityPic.Types.IactivityPic { Id = 8 } },
        }.ToByteArray());

        public void Listen(string route, Action<byte[]?> handler) { }

        public void Forget(string route) { }
    }
}
