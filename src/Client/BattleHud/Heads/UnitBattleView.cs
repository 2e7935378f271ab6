using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// What floats over one unit's head: life, shield, level, name, the way through a portal, numbers and emotes. It only
/// reads the unit.
/// </summary>
public sealed partial class UnitBattleView
{
    private const string HeadPath = "MobaBattle/Windows/HeadPoint";

    private const EUnitType Buildings = EUnitType.ETower | EUnitType.EBase | EUnitType.EAtkTower;

    /// <summary>What a building's bar leaves free above it, for numbers, map and score, and how far below the middle of its foot it comes for that.</summary>
    private const float RoomAbove = 310, BelowFoot = 100;

    private const float AppearTime = 0.12f, GoTime = 0.05f;

    /// <summary>Of a hero, from his head.</summary>
    private static readonly Area _body = new(-35, -130, 70, 120), _face = new(-26, -64, 52, 50);

    private readonly Node _headUI, _numbers;
    private readonly CanvasGroup _canvasBloodBar;
    private readonly Rect _uiRoot;
    private readonly Camera? _sceneCamera;
    private readonly Node _headPoint;

    /// <summary>Of buildings only: who stands there doesn't see their heads.</summary>
    private readonly Node? _foot;
    private BaseEntity? _entity;
    private readonly Vector2 _barPlace;
    private readonly BarRoom _room;
    private bool _isBloodBarShown, _isBloodShown = true, _isFollowing;
    private Vector3 _cameraPos, _offsetPos;
    private Quaternion _cameraTurn;

    /// <param name="room">Where the bars of all units are.</param>
    internal UnitBattleView(BaseEntity unit, BarRoom room)
    {
        _room = room;
        _entity = unit;
        MobaGameSys battle = MobaGameSys.instance;
        _uiRoot = battle.CanvasRoot.Rect!;
        _sceneCamera = battle.ChaseCamera.mainCamera;
        _headPoint = unit.View.GetTransformByHangPoint(EHangPoint.EHeadPoint) ?? battle.ModelRoot;
        if ((unit.UnitType & Buildings) != 0) _foot = unit.View.transform;
        _headUI = BResources.Load<Template>(HeadPath)?.Copy(PanelManager.Inst.GetPanel(PanelId.LifeBars)?.Root)
            ?? throw new InvalidDataException($"There is no template \"{HeadPath}\".");
        _numbers = _headUI.Parent!.Need("Numbers");
        // The player's own stays in front of all others, and all in front of the numbers.
        if (!IsMainHero) _headUI.SiblingIndex = 1;
        _canvasBloodBar = _headUI.Need<CanvasGroup>("BloodBar");
        _canvasBloodBar.Alpha = 0;
        FindBars();
        _barPlace = _canvasBloodBar.Rect.AnchoredPosition;
        FindPortal();
        Subscribe(unit.SignalSet);
        UpdateBloodUI();
        UpdateLevel();
        ShowNickName();
    }

    /// <summary>Whether there is something worth showing and the head is in view.</summary>
    public bool WantsBar { get; private set; }

    public bool IsBuilding => _foot is not null;

    /// <summary>What the face of a living hero covers of the canvas.</summary>
    public Area? Face => WantsBar && _entity?.UnitType == EUnitType.EHero ? _face.Moved(_headUI.Rect!.AnchoredPosition) : null;

    /// <summary>It goes out where something hides a part of it.</summary>
    public bool IsBarCovered { get; set; }

    /// <summary>From the head to where the field is free.</summary>
    public Vector2 BarWay
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            PlaceBar();
        }
    }

    /// <summary>How far above that place it makes room for others.</summary>
    public float BarLift
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            PlaceBar();
        }
    }

    /// <summary>The bar goes out and comes up again in its new place.</summary>
    public void HopTo(float lift)
    {
        BarLift = lift;
        _canvasBloodBar.Alpha = 0;
    }

    /// <summary>From the next picture on, while there is something worth showing and the head is in view.</summary>
    public void ShowBloodBar()
    {
        if (_entity is null) return;
        _isBloodBarShown = _entity is { IsDie: false, IsModelShown: true };
        Place();
        if (_isFollowing) return;
        _isFollowing = true;
        MobaGameSys.instance.MobaLauncher.OnLateFrameUpdate += UpdateHeroStatusPosition;
    }

    public void HideBloodBar()
    {
        _isBloodBarShown = WantsBar = false;
        _canvasBloodBar.Alpha = 0;
        if (!_isFollowing) return;
        _isFollowing = false;
        MobaGameSys.instance.MobaLauncher.OnLateFrameUpdate -= UpdateHeroStatusPosition;
    }

    public bool CheckInView()
    {
        if (_sceneCamera is null) return false;
        Vector3 head = _sceneCamera.WorldToViewport(_headPoint.Position);
        float lowest = _foot is null ? head.Y : _sceneCamera.WorldToViewport(_foot.Position).Y;
        return lowest <= 1 && head is { X: >= 0 and <= 1, Y: >= 0, Z: > 0 };
    }

    /// <summary>Whether a living hero is seen within a part of the canvas.</summary>
    public bool IsHeroIn(Area area) => _isBloodBarShown && _entity?.UnitType == EUnitType.EHero && _body.Moved(_headUI.Rect!.AnchoredPosition).Overlaps(area);

    public void Clear()
    {
        HideBloodBar();
        _blows.Forget();
        _listeners.Clear();
        _entity = null;
    }

    /// <summary>After the camera has moved, so that heads and world move in the same picture.</summary>
    private void UpdateHeroStatusPosition()
    {
        if (!_isBloodBarShown || _sceneCamera is null) return;
        Node camera = _sceneCamera.Node;
        if (_headPoint.Position != _offsetPos || camera.Position != _cameraPos || camera.Rotation != _cameraTurn) Place();
        WantsBar = _isBloodShown && CheckInView();
        float step = IsBarCovered ? -Clock.Delta / GoTime : Clock.Delta / AppearTime, alpha = WantsBar ? Math.Clamp(_canvasBloodBar.Alpha + step, 0, 1) : 0;
        if (_canvasBloodBar.Alpha != alpha) _canvasBloodBar.Alpha = alpha;
    }

    private void PlaceBar() => _canvasBloodBar.Rect.AnchoredPosition = _barPlace + BarWay + new Vector2(0, BarLift);

    private void Place()
    {
        if (_sceneCamera is null) return;
        (_offsetPos, _cameraPos, _cameraTurn) = (_headPoint.Position, _sceneCamera.Node.Position, _sceneCamera.Node.Rotation);
        Vector2 at = PlaceOf(_offsetPos);
        if (_foot is not null) at.Y = Math.Min(at.Y, Math.Max(_uiRoot.Height - RoomAbove, PlaceOf(_foot.Position).Y - BelowFoot));
        _headUI.Rect!.AnchoredPosition = at;
    }

    private Vector2 PlaceOf(Vector3 point)
    {
        Vector3 seen = _sceneCamera!.WorldToViewport(point);
        return new Vector2(seen.X, seen.Y) * _uiRoot.Size;
    }
}
