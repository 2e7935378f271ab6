using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Parts the life bars of a crowd, so that each can be read, and keeps them clear of all that covers the field. The player's own stays
/// at his head, the others make room above and below it.
/// </summary>
internal sealed class BarRoom(FreeField field)
{
    private const float EaseTime = 0.054f;

    /// <summary>A bar that has to go farther in one picture doesn't glide over what it avoids.</summary>
    private const float Hop = 30;

    /// <summary>Between bars above one another.</summary>
    private const float Gap = 6;

    /// <summary>Farther from its head nobody knows whose bar it is.</summary>
    private static readonly Vector2 _reach = new(110, 140);

    private readonly List<Bar> _bars = [];
    private readonly List<Area> _taken = [], _faces = [];

    /// <summary>Over the player's own bar, and over those of others as well: in a crowd he looks for it most. Numbers begin beside it.</summary>
    private Area _arrow;

    /// <summary>What the bars cover of the field.</summary>
    public List<Area> Taken => _taken;

    /// <summary>How much of an area the display, the edge of the screen and the bars hide, in square units.</summary>
    public float HiddenOf(Area area)
    {
        float hidden = field.HiddenOf(area) + FreeField.Shared(_arrow, area);
        foreach (Area bar in _taken) hidden += FreeField.Shared(bar, area);
        return hidden;
    }

    /// <returns>The way to where the edge of the screen doesn't cut it.</returns>
    public Vector2 WayInside(Area area) => field.WayInside(area);

    /// <summary>Words on the field that the arrow over the player's bar must not cross.</summary>
    public Area? Notice { private get; set; }

    /// <summary>Once a frame.</summary>
    public void Part(List<UnitBattleView> units)
    {
        FindHomes(units);
        // Half of what they have moved counts: two who pass one another don't change places again and again.
        _bars.Sort(static (one, other) => (one.Home.Y + one.Of.Lift / 2).CompareTo(other.Home.Y + other.Of.Lift / 2));
        int middle = Math.Max(0, _bars.FindIndex(static bar => bar.Of.IsOwn));
        _arrow = _bars.Count > 0 && _bars[middle].Of.IsOwn ? _bars[middle].Of.Arrow : default;
        for (int i = middle + 1; i < _bars.Count; i++) MakeRoom(i, middle, up: true);
        for (int i = middle - 1; i >= 0; i--) MakeRoom(i, middle, up: false);
        for (int i = 0; i < _bars.Count; i++)
            if (i != middle) LeaveFaces(i);
        TakePlaces();
        for (int i = 0; i < _bars.Count; i++) Move(_bars[i], _bars[middle]);
        if (_bars.Count > 0) _bars[middle].Of.HasArrow = Notice is not { } notice || !notice.Overlaps(_arrow);
    }

    /// <summary>
    /// Whoever is under the map or at the edge has his bar beside it, and none when that is too far away. A building's is seen on it or
    /// not at all: beside the map it would seem to belong to something else.
    /// </summary>
    private void FindHomes(List<UnitBattleView> units)
    {
        _bars.Clear();
        _faces.Clear();
        foreach (UnitBattleView unit in units)
        {
            if (unit.Face is { } face) _faces.Add(face);
            if (!unit.WantsBar) continue;
            Area atHead = unit.Bar.Find(Vector2.Zero);
            if (field.FindWayOut(atHead, ReachOf(unit.Bar)) is { } way) _bars.Add(new Bar(unit.Bar, way, atHead.Moved(way), 0));
            else unit.Bar.IsCovered = true;
        }
    }

    /// <summary>Beyond all that are nearer to the middle.</summary>
    private void MakeRoom(int index, int middle, bool up)
    {
        Bar bar = _bars[index];
        for (int i = middle; i != index; i += up ? 1 : -1)
        {
            Area other = _bars[i].Place;
            if (!AreBeside(other, bar.Home)) continue;
            bar = bar with { Lift = up ? Math.Max(bar.Lift, other.Max.Y + Gap - bar.Home.Y) : Math.Min(bar.Lift, other.Y - Gap - bar.Home.Max.Y) };
        }
        _bars[index] = bar;
    }

    /// <summary>In a knot a bar may lie over the face of somebody else: then it goes up to the next place that is free of faces and bars.</summary>
    private void LeaveFaces(int index)
    {
        Bar bar = _bars[index];
        if (!FreeField.IsOver(_faces, bar.Place)) return;
        for (bool isMoved = true; isMoved;)
        {
            isMoved = false;
            foreach (Area face in _faces) isMoved |= Pass(ref bar, face);
            for (int i = 0; i < _bars.Count; i++)
                if (i != index) isMoved |= Pass(ref bar, _bars[i].Place);
        }
        if (bar.Lift <= _reach.Y) _bars[index] = bar;
    }

    private static bool Pass(ref Bar bar, Area other)
    {
        if (!other.Overlaps(bar.Place)) return false;
        bar = bar with { Lift = other.Max.Y + Gap - bar.Home.Y };
        return true;
    }

    private static Vector2 ReachOf(HeadBar bar) => bar.IsOfBuilding ? Vector2.Zero : _reach;

    /// <summary>Whom the others have pushed under the display looks for the nearest place that is left.</summary>
    private void TakePlaces()
    {
        _taken.Clear();
        foreach (Bar bar in _bars)
            if (field.IsFree(bar.Place)) _taken.Add(bar.Place);
        for (int i = 0; i < _bars.Count; i++)
        {
            Bar bar = _bars[i];
            if (field.IsFree(bar.Place)) continue;
            Area atHead = bar.Of.Find(Vector2.Zero);
            if (field.FindWayOut(atHead, ReachOf(bar.Of), _taken) is not { } way) continue;
            _bars[i] = bar with { Way = way, Home = atHead.Moved(way), Lift = 0 };
            _taken.Add(_bars[i].Place);
        }
    }

    private void Move(Bar bar, Bar own)
    {
        HeadBar shown = bar.Of;
        if (Vector2.Distance(shown.Way, bar.Way) > Hop || IsAcross(bar, own)) shown.HopTo(bar.Lift);
        else shown.Lift += (bar.Lift - shown.Lift) * Clock.Ease(EaseTime);
        shown.Way = bar.Way;
        shown.IsCovered = !field.IsFree(shown.Find(bar.Way + new Vector2(0, shown.Lift)));
    }

    /// <summary>Whether the way to its new place leads behind the player's own bar.</summary>
    private static bool IsAcross(Bar bar, Bar own)
    {
        float above = bar.Home.Y - own.Home.Y;
        return own.Of.IsOwn && AreBeside(bar.Home, own.Home) && (above + bar.Of.Lift) * (above + bar.Lift) < 0;
    }

    private static bool AreBeside(Area one, Area other) => one.X < other.Max.X && other.X < one.Max.X;

    /// <param name="Way">From its head to where the field is free.</param>
    /// <param name="Home">What it covers there when nobody stands beside the unit.</param>
    /// <param name="Lift">How far above that it makes room for others.</param>
    private readonly record struct Bar(HeadBar Of, Vector2 Way, Area Home, float Lift)
    {
        public Area Place => Home.Moved(new Vector2(0, Lift));
    }
}
