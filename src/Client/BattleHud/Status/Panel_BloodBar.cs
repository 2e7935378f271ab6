/*
 * Keeps one UnitBattleView per unit of the battle and lays them all out after each late frame.
 * OnInit builds views for the units already there and listens for later ones; OnShow and OnHide
 * switch the bars and the per-frame work on and off. The views share one BarRoom, which works on
 * the same FreeField as the point sign.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Holds the head displays of all units.</summary>
[PanelTag(PanelId.LifeBars, "MobaBattle/Windows/Panel_BloodBar")]
public sealed class Panel_BloodBar : BasePanel
{
    private readonly List<UnitBattleView> _unitBattleViews = [];
    private readonly FreeField _field = new();
    private readonly BarRoom _room;
    private readonly PointSign _point;
    private readonly Rect _numbers;

    public Panel_BloodBar(Node root) : base(root)
    {
        _room = new BarRoom(_field);
        _point = new PointSign(root.Need<Rect>("Point"), _field);
        _numbers = root.Need<Rect>("Numbers");
    }

    protected override void OnInit()
    {
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys) _unitBattleViews.Add(new UnitBattleView(unit, _room));
        BattleScene.instance.SignalSet.AddEntitySignal.AddListener(OnAddEntity);
    }

    protected override void OnShow()
    {
        _unitBattleViews.ForEach(static view => view.ShowBloodBar());
        MobaGameSys.instance.MobaLauncher.OnLateFrameUpdate += OnLateFrameUpdate;
    }

    protected override void OnHide()
    {
        MobaGameSys.instance.MobaLauncher.OnLateFrameUpdate -= OnLateFrameUpdate;
        _unitBattleViews.ForEach(static view => view.HideBloodBar());
    }

    protected override void OnDestroy()
    {
        // The signal set may already be gone when the panel is destroyed, hence the null check.
        BattleScene.instance.SignalSet?.AddEntitySignal.RemoveListener(OnAddEntity);
        _unitBattleViews.ForEach(static view => view.Clear());
        _unitBattleViews.Clear();
    }

    private void OnLateFrameUpdate()
    {
        // The order counts: positions first, then the field looks at the views, then the room
        // parts the bars, and the point sign comes last because it needs what the room has taken.
        foreach (UnitBattleView unit in _unitBattleViews) unit.UpdateHeroStatusPosition();
        PlaceNumbers();
        _field.Look(Root!.Rect!.Size, _unitBattleViews);
        bool isCrowd = Crowd.IsHere;
        foreach (UnitBattleView unit in _unitBattleViews) unit.Bar.Life.HasPoints = !isCrowd;
        // Read before the sign's own update below, so the room works with the words as they stand
        // at this moment.
        _room.Notice = _point.Words;
        _room.Part(_unitBattleViews);
        _point.Update(_room.Taken);
    }

    /// <summary>They stay where the blow fell: on the heads they would run into one another.</summary>
    private void PlaceNumbers()
    {
        MobaGameSys battle = MobaGameSys.instance;
        // Without a main camera the numbers keep their last place.
        if (battle.ChaseCamera.mainCamera is not { } camera) return;
        // Moving the whole layer with the projected map origin keeps the numbers on the ground as
        // the camera moves. A viewport point of (0.5, 0.25) on a canvas of 1000 by 800 puts the
        // layer at (500, 200).
        Vector3 middleOfMap = camera.WorldToViewport(Vector3.Zero);
        _numbers.AnchoredPosition = new Vector2(middleOfMap.X, middleOfMap.Y) * battle.CanvasRoot.Rect!.Size;
    }

    private void OnAddEntity(BaseEntity unit)
    {
        UnitBattleView view = new(unit, _room);
        _unitBattleViews.Add(view);
        // OnShow reaches just the views that exist when it runs, so a later unit's bar is shown
        // here.
        view.ShowBloodBar();
    }
}
