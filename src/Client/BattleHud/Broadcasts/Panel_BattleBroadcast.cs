/*
 * Joins the two halves of the panel, kills and orders, which wait in queues of their own and are
 * shown by one shared frame update. The constructor finds the nodes, and OnInit prepares the pools
 * before it subscribes to the signals whose handlers draw from them. OnDestroy takes back the
 * subscriptions first, then empties queues and pools.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Tells of kills and of what the team asks for. Orders come first; kills wait for them.</summary>
[PanelTag(PanelId.Broadcasts, "MobaBattle/Windows/Panel_BroadcastTip")]
public sealed partial class Panel_BattleBroadcast : BasePanel
{
    private readonly BattleListeners _listeners = new();

    public Panel_BattleBroadcast(Node root) : base(root)
    {
        _broadcastRoot = root.Need("KillBroadcastItem");
        _broadcastRoot.Active = false;
        FindCommunication(root);
    }

    protected override void OnInit()
    {
        InitAnswerButton();
        CObjectPool<OneKillOtherData>.instance.Init(MostKills);
        CObjectPool<CommunicationBroadcastData>.instance.Init(MostOrders);
        MobaGameSys.instance.MobaLauncher.OnFrameUpdate += OnFrameUpdate;
        _listeners.Add(BattleScene.instance.SignalSet.OneKillOtherSignal, OneKillOther);
        // Only the orders of one's own camp are heard; without such a camp the panel still tells
        // of kills.
        if (BattleScene.instance.GetBattleCamp(Sides.Own) is { } camp) _listeners.Add(camp.SignalSet.OnCampOrderSignal, OnCampOrder);
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }

    protected override void OnDestroy()
    {
        MobaGameSys.instance.MobaLauncher.OnFrameUpdate -= OnFrameUpdate;
        _listeners.Clear();
        // A running timer would otherwise call HideBanner on a panel that is gone.
        _banner?.Kill();
        _kills.Clear();
        _orders.Clear();
        CObjectPool<OneKillOtherData>.instance.Clear();
        CObjectPool<CommunicationBroadcastData>.instance.Clear();
    }

    /// <summary>Orders first: a kill must not slip in before the one that has just hidden a banner.</summary>
    private void OnFrameUpdate()
    {
        UpdateCommunication();
        UpdateKills();
        (PanelManager.Inst.GetPanel(PanelId.Score) as Panel_Mode3v3)?.MakeRoom(_isBroadcasting || _isOrderShown);
    }
}
