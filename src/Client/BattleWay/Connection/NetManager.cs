using CsMsg;
using Valley.Foundation;
using Valley.Net;

namespace Valley.Client;

/// <summary>
/// Knows where the player is and so what a lost link means to him: it reconnects, leads him back into his match or his
/// battle, and takes him out when the server has sent him away.
/// </summary>
public sealed partial class NetManager : LobbyManager
{
    private GameState _state;

    public NetManager()
    {
        Hub.LinkChanged.AddListener(NetStateChange);
        Hub.settingMgr.LogoutChosen.AddListener(() => LogOut2Chanel());
        Hub.Kicked.AddListener(NetKickedClinet);
        Hub.PlayerEntered.AddListener(LeadBack);
    }

    public LobbySignal<GameState> StateChanged { get; } = new();

    /// <summary>The server has sent the player away, who has been told: whatever ends next leads to the login.</summary>
    public bool OnKicked { get; private set; }

    public GameState GameNowState
    {
        get => _state;
        set
        {
            if (_state == value) return;
            _state = value;
            StateChanged.Dispatch(value);
        }
    }

    public void NetStateChange(SocketOpenOrClose state)
    {
        switch (state)
        {
            case SocketOpenOrClose.open:
                UIWidgetManager.Inst.FindWidget(WidgetEnum.NetworkStatusBad)?.Hide();
                break;
            case SocketOpenOrClose.close when OnKicked:
                break;
            case SocketOpenOrClose.close when _state is GameState.InHall or GameState.InMatch:
                BDebug.Log(_state == GameState.InHall ? "小断线重连,大厅重连" : "小断线重连,匹配中重连", LogType.UI);
                Widget(WidgetEnum.NetworkStatusBad)?.Show(null);
                AskToReconnect();
                break;
            case SocketOpenOrClose.close when _state == GameState.InBattle:
                ReConnectInBattle();
                break;
            case SocketOpenOrClose.logout:
                NetLogout2GameLogout();
                break;
        }
    }

    public void NetKickedClinet(s2c_onKicked push)
    {
        BDebug.LogError("服务器踢掉玩家", LogType.UI);
        OnKicked = true;
        string reason = AnalysisInTranslate.GetTableInTranslate(push.Code);
        if (_state == GameState.InBattle) Hub.battleWay.EndWith(reason);
        else Popups.Say(reason, () => NetLogoOut2Confirm());
    }

    private static WidgetWindow? Widget(WidgetEnum id) => UIWidgetManager.Inst.GetWidgetWindow(id);
}

public sealed partial class UserNetData
{
    public NetManager netManager => Get<NetManager>();
}
