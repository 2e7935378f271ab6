using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class PlayTimeTests() : LobbyWindowTest("Window/500")
{
    /// <summary>A published module may load the main scene anew: the clock of the old one would end the guest's time, too.</summary>
    [Fact]
    public void The_clock_goes_with_its_window()
    {
        Text time = UIManager.Inst.GetWindow(Windows.Main)!.Transform.Need<Text>("allButton/btn_AntiAddiction/txt_Time");
        UIManager.Inst.UnLoadWindows((int)Windows.Main);
        RunFrames(1);
        time.text = "";
        Hub.AntiAddictionMgr.isAuthentication = false;
        Hub.MainSceneMgr.NameRegistered.Dispatch();
        Assert.Equal("", time.text);
    }
}
