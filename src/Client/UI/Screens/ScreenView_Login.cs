/*
 * Opens the login window on the bottom layer with the lobby music, and closes the window when the
 * screen is left.
 */
namespace Valley.Client;

[ScreenView((int)ScreenViewTag.Login)]
public sealed class ScreenView_Login : IScreenView
{
    public int Name { get; set; }

    public bool IsLoad { get; private set; }

    public void BeginInit()
    {
        IsLoad = true;
        UIManager.Inst.ShowWindow((int)Windows.OtherLogin, UILayer.Bottom);
        LobbyMusic.Play();
    }

    public void BeginExit()
    {
        IsLoad = false;
        UIManager.Inst.CloseWindow(Windows.OtherLogin);
    }
}
