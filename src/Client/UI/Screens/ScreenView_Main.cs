/*
 * Shows the lobby's main window with its music, or starts offline battles when that window isn't
 * loaded.
 */
namespace Valley.Client;

[ScreenView((int)ScreenViewTag.Main)]
public sealed class ScreenView_Main : IScreenView
{
    public int Name { get; set; }

    public bool IsLoad { get; private set; }

    public void BeginInit()
    {
        IsLoad = true;
        if (UIManager.Inst.GetWindow((int)Windows.Main) is not { IsLoad: true })
        {
            // Nothing else is shown on this path, yet IsLoad stays true until BeginExit.
            OfflineBattles.Begin();
            return;
        }
        UIManager.Inst.ShowWindow((int)Windows.Main, UILayer.Bottom);
        if (QNLauncher.Inst?.Config.IsNeedNet == true) UIManager.Inst.CloseWindow(Windows.OtherLogin);
        LobbyMusic.Play();
    }

    public void BeginExit()
    {
        IsLoad = false;
        UIManager.Inst.CloseWindow(Windows.Main);
    }
}
