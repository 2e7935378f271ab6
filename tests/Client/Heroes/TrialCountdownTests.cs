/*
 * Checks that a trial countdown which is stopped at once leaves its label empty.
 */
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class TrialCountdownTests() : LobbyWindowTest("Window/500")
{
    /// <summary>Whoever presses quickly sees another skin in the same frame.</summary>
    [Fact]
    public void A_count_that_is_stopped_before_its_first_second_never_shows()
    {
        Text label = new Node("label").Add<Text>();
        TrialCountdown countdown = new(label, () => { });
        countdown.Start(Hub.mUserInfo.GetStampServerTime() + 100);
        // No frame runs between Start and Stop, so nothing the countdown has scheduled may write
        // afterwards.
        countdown.Stop();
        RunFrames(2);
        Assert.Equal("", label.text);
    }
}
