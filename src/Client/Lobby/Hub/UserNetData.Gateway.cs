using CsMsg;
using Valley.Foundation;
using Valley.Net;

namespace Valley.Client;

public sealed partial class UserNetData
{
    /// <summary>Every room has taken what is its own. Comes again after a lost link.</summary>
    public LobbySignal<s2c_connector_main_enter> PlayerEntered { get; } = new();

    public LobbySignal MoneyChanged { get; } = new();

    public LobbySignal<SocketOpenOrClose> LinkChanged { get; } = new();

    public LobbySignal<s2c_onKicked> Kicked { get; } = new();

    public LobbySignal<s2c_onGameStart> BattleStarted { get; } = new();

    public LobbySignal<s2c_onInvestScoreAdd> InvestScoreAdded { get; } = new();

    /// <summary>News that run over the main scene.</summary>
    public LobbySignal<(string Chinese, string English)> Announced { get; } = new();

    /// <summary>Hands the answer to an entry or a re-entry to everyone. It may come more than once.</summary>
    public void NetSetBaseInfo(s2c_connector_main_enter? reply)
    {
        if (reply is null || !ErrCodeMgr.CodeIsTrue(reply.Code)) return;
        reply.Role ??= new roleInfo();
        mUserInfo.Net2UserInfo(reply.Role);
        mUserInfo.SetD_ServieTime(reply.Time);
        TellAll(manager => manager.Enter(reply));
        PlayerEntered.Dispatch(reply);
    }

    public void InitNetData() => TellAll(manager => manager.AskAfterLogin());

    [Push("网络消息金币:")]
    private void OnMoneyChanged(s2c_onMoneyChanged money)
    {
        switch (money.Type)
        {
            case s2c_onMoneyChanged.Types.E_moneyType.Diamond: mUserInfo.Diamond = money.Num; break;
            case s2c_onMoneyChanged.Types.E_moneyType.Gold: mUserInfo.Gold = money.Num; break;
            case s2c_onMoneyChanged.Types.E_moneyType.None: break;
            default: BDebug.Log("异常", "red", LogType.UI); break;
        }
        MoneyChanged.Dispatch();
    }

    /// <summary>The message stays out of the log: it holds what opens the battle.</summary>
    [Push]
    private void OnGameStart(s2c_onGameStart start)
    {
        BDebug.Log("Tcp开始战斗通知", LogType.UI);
        BattleStarted.Dispatch(start);
    }

    [Push]
    private void OnInvestScoreAdd(s2c_onInvestScoreAdd added) => InvestScoreAdded.Dispatch(added);

    [Push]
    private void OnBroadcast(s2c_onBroadcast news) =>
        Announced.Dispatch((news.ContentLan?.Chinese ?? "", news.ContentLan?.English ?? ""));

    [Push]
    private void OnKicked(s2c_onKicked kick) => Kicked.Dispatch(kick);
}
