/*
 * Checks that the form for name and ID ignores a second commit that follows at once, but not for
 * longer when the server's clock jumps back.
 */
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class PressLimitTests() : LobbyWindowTest("Window/1000")
{
    [Fact]
    public void A_clock_that_is_set_back_locks_nobody_out()
    {
        int commits = 0;
        UIWidget_AntiAddiction form = (UIWidget_AntiAddiction)Widget(WidgetEnum.AntiAddiction);
        form.Show(new AntiAddictionInfo(_ => commits++, null));
        form.Transform.Need<InputField>("ctrl_Main/input_Name").text = "Anna";
        form.Transform.Need<InputField>("ctrl_Main/input_ID").text = "11010519900228123X";
        form.OnCommit();
        form.OnCommit();
        Assert.Equal(1, commits);

        // The last press now lies an hour in the future. A limit that merely waited for the clock
        // to pass it would block the form for that hour.
        Hub.mUserInfo.SetD_ServieTime(DateTimeOffset.UtcNow.AddHours(-1).ToUnixTimeSeconds());
        form.OnCommit();
        Assert.Equal(2, commits);
    }
}
