/*
 * Opens the main window with its music, or an offline battle in its place if the config needs no
 * net.
 */
namespace Valley.Client;

[ScreenView((int)ScreenViewTag.Main)]
public sealed class ScreenView_Main : AScreenView
{
    public override void BeginInit()
    {
        base.BeginInit();
        if (QNLauncher.Inst?.Config.IsNeedNet == false)
        {
            OfflineBattles.Begin();
            return;
        }
        UIManager.Inst.ShowWindow(Windows.Main);
        if (QNLauncher.Inst?.Config.IsNeedNet == true) UIManager.Inst.CloseWindow(Windows.OtherLogin);
        LobbyMusic.Play();
    }

    public override void BeginExit()
    {
        base.BeginExit();
        // After an offline start this screen hasn't shown the window, hence the check.
        if (UIManager.Inst.GetWindow(Windows.Main) is { IsLoad: true } window) window.Close();
    }
}
