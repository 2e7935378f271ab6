namespace Valley.Client;

/// <summary>A window of a room: while it is open it has the main scene's place.</summary>
/// <param name="showsMoney">The player sees in a corner what he has to spend.</param>
public abstract class LobbyWindow(string path, bool showsMoney = false) : AWindow(path)
{
    public override void Open(WindowData? data)
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        if (showsMoney) Hub.uIWidgetGolDatedMgr.Show();
        else Hub.uIWidgetGolDatedMgr.Hide();
        base.Open(data);
    }
}
