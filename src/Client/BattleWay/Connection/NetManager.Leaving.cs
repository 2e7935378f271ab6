using Valley.Foundation;
using Valley.Net;

namespace Valley.Client;

public sealed partial class NetManager
{
    /// <summary>Told when the player is back at the login, and whether his last account only has to be confirmed there.</summary>
    public LobbySignal<bool> LoggedOut { get; } = new();

    /// <summary>Told when he is back from a battle without the server.</summary>
    public LobbySignal LessonOver { get; } = new();

    /// <summary>Back to the choice of how to log in.</summary>
    public void LogOut2Chanel(Action? callback = null) => GameNetLogoOut(toConfirm: false, callback);

    /// <summary>Back to the page on which the last account only has to be confirmed.</summary>
    public void NetLogoOut2Confirm(Action? callback = null) => GameNetLogoOut(toConfirm: true, callback);

    /// <summary>As <see cref="NetLogoOut2Confirm"/>, but nobody is taken out of a battle.</summary>
    public void NetLogout2GameLogout()
    {
        if (_state is GameState.InHall or GameState.InMatch) NetLogoOut2Confirm();
    }

    /// <summary>After a battle that has ended by its rules.</summary>
    public void BackToHall()
    {
        if (!OnKicked && M_Network.Inst?.GetTcpNetState() == SocketOpenOrClose.open) Widget(WidgetEnum.BattleOver)?.Show(null);
        else LogOut2Chanel();
    }

    /// <summary>After a battle that could not go on.</summary>
    public void AbnormalBackToHall()
    {
        BDebug.Log("异常退出", LogType.UI);
        Hub.battleOverMgr.ReqPlayLeave();
        if (OnKicked)
        {
            NetLogoOut2Confirm();
            return;
        }
        OpenMain();
        // A link that was lost during the battle is now the lobby's matter.
        if (M_Network.Inst is { } network) network.TcpNetworkNewStateChange?.Invoke(network.GetTcpNetState());
    }

    /// <summary>
    /// After a battle without the server. Whoever has lost his link meanwhile finds the question here, and nothing may cover it: no
    /// other one could be answered.
    /// </summary>
    public void NoviceGuideBackToHall()
    {
        // Else its money bar would stay above as well, and lead away from the newcomer's name.
        UIManager.Inst.CloseWindow(Windows.Main);
        UIWidgetManager.Inst.StayAbove(() =>
        {
            OpenMain();
            LessonOver.Dispatch();
        });
    }

    /// <summary>It may have been open behind the battle; opened anew it shows what that has changed.</summary>
    private static void OpenMain()
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        UIManager.Inst.ShowWindow(Windows.Main);
        LobbyMusic.Play();
    }

    private void GameNetLogoOut(bool toConfirm, Action? callback)
    {
        GameNowState = GameState.None;
        OnKicked = false;
        // So that the closing link is not taken for a lost one.
        M_Network.Inst?.TcpNetworkNewStateChange = null;
        Hub.ResetData();
        M_Network.Inst?.TcpDisConnect();
        UIManager.Inst.CloseAllWindows();
        UIWidgetManager.Inst.CloseAllWidgetWindows();
        IEnumeratorTool.StopAllRoutines();
        ScreenViewManager.Inst.MainLayer.BeginAnew(ScreenViewTag.Login);
        LoggedOut.Dispatch(toConfirm);
        callback?.Invoke();
    }
}
