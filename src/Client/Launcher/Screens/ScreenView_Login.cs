/*
 * Shows the login window and plays the lobby's music; leaving closes the window but doesn't stop
 * the music.
 */
namespace Valley.Client;

[ScreenView((int)ScreenViewTag.Login)]
public sealed class ScreenView_Login : AScreenView
{
    public override void BeginInit()
    {
        base.BeginInit();
        UIManager.Inst.ShowWindow(Windows.OtherLogin);
        LobbyMusic.Play();
    }

    public override void BeginExit()
    {
        base.BeginExit();
        UIManager.Inst.CloseWindow(Windows.OtherLogin);
    }
}
