using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Parts the life bars of a crowd, so that each can be read. The player's own stays at his head, the others make room above and below it.
/// </summary>
public sealed class BarRoom
{
    private const float HalfWidth = 85, Height = 50, HeightAtOwn = 66, HeightOfArrow = 130;

    /// <summary>The share of the way that a bar goes in a second.</summary>
    private const float Haste = 10;

    private readonly List<UnitBattleView> _units = [];
    private readonly List<float> _places = [];

    /// <summary>Once a frame.</summary>
    public void Part(List<UnitBattleView> units)
    {
        _units.Clear();
        foreach (UnitBattleView unit in units)
            if (unit.IsBarShown) _units.Add(unit);
        // Half of what they have moved counts: two who pass one another don't change places again and again.
        _units.Sort(static (one, other) => (one.Head.Y + one.BarLift / 2).CompareTo(other.Head.Y + other.BarLift / 2));
        _places.Clear();
        foreach (UnitBattleView unit in _units) _places.Add(unit.Head.Y);
        int middle = Math.Max(0, _units.FindIndex(static unit => unit.IsMainHero));
        for (int i = middle + 1; i < _units.Count; i++) MakeRoom(i, middle, up: true);
        for (int i = middle - 1; i >= 0; i--) MakeRoom(i, middle, up: false);
        float share = Math.Min(1, Haste * Clock.Delta);
        bool isFree = true;
        for (int i = 0; i < _units.Count; i++)
        {
            UnitBattleView unit = _units[i];
            float lift = _places[i] - unit.Head.Y;
            if (IsAcross(unit, _units[middle], lift)) unit.HopTo(lift);
            else unit.BarLift += (lift - unit.BarLift) * share;
            isFree &= i <= middle || !AreBeside(unit, _units[middle]) || _places[i] > _places[middle] + HeightOfArrow;
        }
        if (_units.Count > 0) _units[middle].HasArrow = isFree;
    }

    /// <summary>Whether the way to its new place leads behind the player's own bar.</summary>
    private static bool IsAcross(UnitBattleView unit, UnitBattleView own, float lift)
    {
        float above = unit.Head.Y - own.Head.Y;
        return own.IsMainHero && AreBeside(unit, own) && (above + unit.BarLift) * (above + lift) < 0;
    }

    private static bool AreBeside(UnitBattleView one, UnitBattleView other) =>
        Math.Abs(one.Head.X - other.Head.X) < HalfWidth * (one.BarScale + other.BarScale);

    /// <summary>Beyond all that are nearer to the middle.</summary>
    private void MakeRoom(int unit, int middle, bool up)
    {
        int step = up ? 1 : -1;
        for (int i = middle; i != unit; i += step)
        {
            if (!AreBeside(_units[i], _units[unit])) continue;
            float least = _places[i] + step * (_units[i].IsMainHero ? HeightAtOwn : Height);
            _places[unit] = up ? Math.Max(_places[unit], least) : Math.Min(_places[unit], least);
        }
    }
}
