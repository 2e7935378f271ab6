using CsMsg;
using Valley.Foundation;
using Valley.Net;

namespace Valley.Client;

public sealed partial class NetManager
{
    public const int KickedPlayer = 1102, ReconnectFail = 1103;

    /// <summary>Texts.</summary>
    public const int ReconnectQuestion = 92100126, Trying = 92100127;

    private const int BackAgain = 92100128;
    private const int MostTries = 7;
    private const float SecondsBetweenTries = 2;

    /// <summary>Failed tries since the last success or the last question.</summary>
    private int _reconnectCount;

    /// <summary>He had left his battle before he asked to be let in again.</summary>
    private bool _hadLeft;

    /// <summary>Told the number of each try that has failed.</summary>
    public Action<int>? InBattleOnEveryReConnect { get; set; }

    public Action<BattleReentry>? InBattleOnCompleteReConnect { get; set; }

    /// <summary>One try; further ones follow until it works or the player has to be asked.</summary>
    public void ReConnectInBattle() => Reconnect(SendBattleTcpReConnectMsg, "Tcp端口重新连接成功", ReConnectInBattle,
        count => InBattleOnEveryReConnect?.Invoke(count),
        () =>
        {
            // He may have left the battle meanwhile, or it still loads and can ask nobody.
            if (_state != GameState.InBattle) AskToReconnect();
            else if (InBattleOnCompleteReConnect is { } battle) battle(BattleReentry.GivenUp);
            else ReConnectInBattle();
        });

    /// <summary>Whoever does not want to wait for the server gets back to the login.</summary>
    private void AskToReconnect() => Popups.Insist(ReconnectQuestion, IfStillLost(ReConnectInLobby), IfStillLost(() => NetLogoOut2Confirm()));

    /// <summary>
    /// Lobby and battle try each by itself. When one of them has come back, the other's next try would cut the new line, and so
    /// would the player's answer to a question that still stands there.
    /// </summary>
    private static Action IfStillLost(Action act) => () =>
    {
        if (M_Network.Inst?.GetTcpNetState() != SocketOpenOrClose.open) act();
    };

    private void ReConnectInLobby()
    {
        Reconnect(SendReConnectMsg, "Tcp网关连接成功", ReConnectInLobby,
            count => Popups.Toast(AnalysisInTranslate.GetTableInTranslate2(Trying, [count.ToString()]), InterfaceSound.Notice),
            () =>
            {
                BDebug.Log("重连超过7次", LogType.UI);
                AskToReconnect();
            });
    }

    private void Reconnect(Action enter, string success, Action again, Action<int> failed, Action givenUp)
    {
        LocalSettingData last = GameDataManager.Inst.LocalSetting.DataObj;
        M_Network.Inst?.TcpReConnect(last.LastAddr ?? "", last.LastPort, state =>
        {
            if (state == SocketOpenOrClose.open)
            {
                BDebug.Log(success, "red", LogType.UI);
                _reconnectCount = 0;
                Hub.RegisterRoute();
                enter();
                return;
            }
            // A logout in the meantime has ended it.
            if (_state == GameState.None) return;
            if (++_reconnectCount > MostTries)
            {
                _reconnectCount = 0;
                givenUp();
                return;
            }
            IEnumeratorTool.WaitingForExec(SecondsBetweenTries, IfStillLost(again));
            failed(_reconnectCount);
        });
    }

    private void SendReConnectMsg() => ReEnter(reply =>
    {
        if (reply.Code != 0)
        {
            OnKicked = true;
            Popups.Say(reply.Code, () => NetLogoOut2Confirm());
            return;
        }
        Hub.NetSetBaseInfo(reply);
        UIManager.Inst.RenewWindows();
        Popups.Toast(BackAgain, InterfaceSound.Notice);
    });

    private void SendBattleTcpReConnectMsg() => ReEnter(reply =>
    {
        if (reply.Code == 0)
        {
            Hub.NetSetBaseInfo(reply);
            if (_state == GameState.InHall) UIManager.Inst.RenewWindows();
            InBattleOnCompleteReConnect?.Invoke(BattleReentry.Entered);
            return;
        }
        BDebug.LogError($"当前错误码,{reply.Code}", LogType.UI);
        // Nothing can be asked of this link any more: the way out leads to the login.
        OnKicked = true;
        Hub.battleWay.EndWith(AnalysisInTranslate.GetTableInTranslate(reply.Code));
        if (reply.Code != KickedPlayer) InBattleOnCompleteReConnect?.Invoke(BattleReentry.Refused);
    });

    private void ReEnter(Action<s2c_connector_main_enter> reply)
    {
        _hadLeft = Hub.battleWay.HasLeft;
        c2s_connector_main_reconnectEnter request = new() { Uid = Hub.mUserInfo.Uid, Token = Hub.mUserInfo.Token };
        Gateway.Request(request, reply, noAnswer: () => M_Network.Inst?.TcpGiveUp());
    }
}
