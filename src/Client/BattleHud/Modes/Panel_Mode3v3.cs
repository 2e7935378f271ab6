/*
 * Ties the capture point, the bases and the buildings to the life cycle of the panel. The
 * constructor only finds nodes under the root, OnInit reads the battle and subscribes, and
 * OnDestroy drops the listeners and the machine.
 */
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>How the battle stands: the life of both main bases, and what happens at the capture point between them.</summary>
[PanelTag(PanelId.Score, "MobaBattle/Windows/Panel_Mode3v3")]
public sealed partial class Panel_Mode3v3 : BasePanel
{
    private readonly BattleListeners _listeners = new();

    public Panel_Mode3v3(Node root) : base(root)
    {
        _ownBase = new LifeBar(root.Need<Slider>("BlueScoring"));
        _otherBase = new LifeBar(root.Need<Slider>("RedScoring"));
        FindMachine(root);
        FindBroadcast(root);
    }

    protected override void OnInit()
    {
        InitMachineBroadcast();
        ShowClosed();
        _areaMachine = BattleScene.instance.FindMachine();
        // Must follow ShowClosed, which switches this node on. Without a capture point only the
        // buildings are listened to.
        if (_areaMachine is null) _machine.Active = false;
        else InitMachine(_areaMachine);
        ListenToBuildings();
    }

    protected override void OnShow() => ShowMainBaseHpBar();

    protected override void OnHide() => HideMainBaseHpBar();

    protected override void OnDestroy()
    {
        HideMainBaseHpBar();
        _listeners.Clear();
        _areaMachine = null;
        ClearBroadcast();
    }
}
