namespace Valley.Client;

/// <summary>The player's money at the upper right. Each window says whether it is seen.</summary>
public sealed partial class GoldDatedMgr : LobbyManager
{
    /// <param name="inset">What the window needs for itself between the money and the edge of the screen.</param>
    public void Show(float inset = 0) => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.Gold)?.Show(inset);

    public void Hide() => UIWidgetManager.Inst.FindWidget(WidgetEnum.Gold)?.Hide();
}

public sealed partial class UserNetData
{
    public GoldDatedMgr uIWidgetGolDatedMgr => Get<GoldDatedMgr>();
}
