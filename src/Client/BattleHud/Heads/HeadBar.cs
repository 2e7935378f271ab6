using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The bar over a head: how large it is, where it stands, and how clearly it is seen.</summary>
internal sealed class HeadBar
{
    /// <summary>In a crowd one looks for oneself first, and a building's bar is no hero's.</summary>
    private const float OwnScale = 1.45f, BuildingScale = 1.7f, DeviceScale = 0.85f;

    /// <summary>A narrow window has a higher canvas, on which a hero is as large as ever: his bar grows with him.</summary>
    private const float UsualHeight = 1080, MostGrowth = 1.2f;

    private const float AppearTime = 0.12f, GoTime = 0.05f;

    /// <summary>Units of the canvas around the middle of a bar, with and without level and name.</summary>
    private static readonly Area _heroBar = new(-72, -17, 144, 56), _plainBar = new(-58, -10, 116, 20);

    /// <summary>What the points of life take up at the right of the bar.</summary>
    private const float PointsWidth = 44;

    /// <summary>Heroes wear crests and hats, which reach higher than their heads.</summary>
    private static readonly Vector2 _crest = new(0, 20);

    private readonly Rect _head;
    private readonly CanvasGroup _look;
    private readonly Rect _arrow;
    private readonly float _scale;
    private readonly Vector2 _place;

    /// <summary>Around the middle of the bar, without and with the points beside it.</summary>
    private readonly Area _area, _areaWithPoints;

    public HeadBar(BaseEntity unit, Node head, BattleListeners listeners)
    {
        _head = head.Rect!;
        _look = head.Need<CanvasGroup>("BloodBar");
        _look.Alpha = 0;
        Node bar = _look.Node, own = bar.Need("Own");
        (IsOwn, IsOfBuilding) = (unit.IsMainHero, unit.IsBuilding);
        own.Active = IsOwn;
        _arrow = own.Need<Rect>("arrow");
        _scale = (IsOwn ? OwnScale : IsOfBuilding ? BuildingScale : unit.IsDevice ? DeviceScale : 1)
            * Math.Clamp(MobaGameSys.instance.CanvasRoot.Rect!.Height / UsualHeight, 1, MostGrowth);
        bar.LocalScale = new Vector3(_scale, _scale, 1);

        Life = new HeadLife(unit, bar, listeners);
        HeadName name = new(unit, bar, listeners);
        bool isHero = unit.UnitType == EUnitType.EHero;
        if (isHero) _look.Rect.AnchoredPosition += _crest;
        // Without a level beside it the bar stands in the middle.
        if (!name.HasLevel) _look.Rect.AnchoredPosition -= new Vector2(Life.Middle * _scale, 0);
        _place = _look.Rect.AnchoredPosition;
        Area nameless = isHero ? _heroBar : _plainBar;
        float beyond = Math.Max(0, name.Width - nameless.Width) / 2;
        _area = new Area(nameless.Min - new Vector2(beyond, 0), nameless.Size + new Vector2(2 * beyond, 0));
        _areaWithPoints = new Area(_area.Min, new Vector2(Math.Max(_area.Width, nameless.Max.X + PointsWidth - _area.X), _area.Height));
    }

    public HeadLife Life { get; }

    public bool IsOwn { get; }

    public bool IsOfBuilding { get; }

    /// <summary>It goes out where something hides a part of it.</summary>
    public bool IsCovered { get; set; }

    /// <summary>From the head to where the field is free.</summary>
    public Vector2 Way
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            Place();
        }
    }

    /// <summary>How far above that place it makes room for others.</summary>
    public float Lift
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            Place();
        }
    }

    /// <summary>What the arrow over the player's own bar covers of the canvas.</summary>
    public Area Arrow => new(_head.AnchoredPosition + _look.Rect.AnchoredPosition + (_arrow.AnchoredPosition - _arrow.Size / 2) * _scale, _arrow.Size * _scale);

    public bool HasArrow { set => _arrow.Node.Active = value; }

    /// <summary>What it covers of the canvas when it goes this way from its head.</summary>
    public Area Find(Vector2 way)
    {
        Area area = Life.HasPoints ? _areaWithPoints : _area;
        return new Area(_head.AnchoredPosition + way + new Vector2(0, _place.Y) + area.Min * _scale, area.Size * _scale);
    }

    /// <summary>It goes out and comes up again in its new place.</summary>
    public void HopTo(float lift)
    {
        Lift = lift;
        GoOut();
    }

    public void GoOut() => _look.Alpha = 0;

    /// <summary>Once a picture.</summary>
    public void Show(bool isWanted)
    {
        float alpha = !isWanted ? 0 : IsCovered ? Clock.Approach(_look.Alpha, 0, GoTime) : Clock.Approach(_look.Alpha, 1, AppearTime);
        if (_look.Alpha != alpha) _look.Alpha = alpha;
    }

    private void Place() => _look.Rect.AnchoredPosition = _place + Way + new Vector2(0, Lift);
}
