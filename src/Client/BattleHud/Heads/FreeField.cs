using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Where on the screen the battlefield is seen, and the shortest way there from under the display. Counted from the lower left.</summary>
internal sealed class FreeField
{
    /// <summary>From the edge of the screen.</summary>
    private const float Margin = 6;

    private const float Gap = 2;

    private readonly List<Area> _covers = [];
    private readonly List<float> _aside = [], _up = [];
    private Vector2 _size;

    /// <summary>Once a picture, before anything is asked.</summary>
    public void Look(Vector2 canvas, List<UnitBattleView> units)
    {
        _size = canvas;
        _covers.Clear();
        foreach (FieldCover cover in FieldCover.Active)
        {
            if (!cover.IsSeen) continue;
            Area area = cover.Find(canvas);
            _covers.Add(area);
            if (cover.Clearest < 1) cover.Clear(IsFighterIn(units, area));
        }
    }

    private static bool IsFighterIn(List<UnitBattleView> units, Area area)
    {
        foreach (UnitBattleView unit in units)
            if (unit.IsFighterIn(area)) return true;
        return false;
    }

    public bool IsFree(Area area) =>
        area.X >= 0 && area.Y >= 0 && area.Max.X <= _size.X && area.Max.Y <= _size.Y && !IsOver(_covers, area);

    public static bool IsOver(List<Area> covers, Area area)
    {
        foreach (Area cover in covers)
            if (cover.Overlaps(area)) return true;
        return false;
    }

    public float HiddenOf(Area area)
    {
        float hidden = area.Width * area.Height - Shared(area, new Area(Vector2.Zero, _size));
        foreach (Area cover in _covers) hidden += Shared(cover, area);
        return hidden;
    }

    public static float Shared(Area one, Area other)
    {
        Vector2 size = one.Intersect(other).Size;
        return size.X * size.Y;
    }

    /// <returns>The way to where the edge of the screen doesn't cut it.</returns>
    public Vector2 WayInside(Area area)
    {
        Vector2 margin = new(Margin);
        return Vector2.Clamp(area.Min, margin, Vector2.Max(margin, _size - area.Size - margin)) - area.Min;
    }

    /// <param name="reach">How far it may go aside, and how far up or down.</param>
    /// <param name="taken">What else it must not touch.</param>
    /// <returns>None when all of the neighbourhood is covered.</returns>
    public Vector2? FindWayOut(Area area, Vector2 reach, List<Area>? taken = null)
    {
        Vector2 inside = WayInside(area);
        _aside.Clear();
        _up.Clear();
        _aside.Add(inside.X);
        _up.Add(inside.Y);
        Area neighbourhood = new(area.Min - reach, area.Size + 2 * reach);
        AddEdges(_covers, area, neighbourhood);
        if (taken is not null) AddEdges(taken, area, neighbourhood);
        // The nearest free place touches something on each axis on which it has moved.
        Vector2? best = null;
        foreach (float x in _aside)
        {
            foreach (float y in _up)
            {
                Vector2 way = new(x, y);
                if (MathF.Abs(x) > reach.X || MathF.Abs(y) > reach.Y || best?.LengthSquared() <= way.LengthSquared()) continue;
                Area there = area.Moved(way);
                if (IsFree(there) && (taken is null || !IsOver(taken, there))) best = way;
                if (best == inside) return best;
            }
        }
        return best;
    }

    private void AddEdges(List<Area> covers, Area area, Area neighbourhood)
    {
        foreach (Area cover in covers)
        {
            if (!cover.Overlaps(neighbourhood)) continue;
            _aside.Add(cover.X - area.Max.X - Gap);
            _aside.Add(cover.Max.X - area.X + Gap);
            _up.Add(cover.Y - area.Max.Y - Gap);
            _up.Add(cover.Max.Y - area.Y + Gap);
        }
    }
}
