using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Parts the life bars of heroes, turrets and guards that stand in a crowd, so that each can be read. The player's own stays at his head,
/// the others make room above and below it.
/// </summary>
public sealed class BarRoom
{
    private const EUnitType Crowd = EUnitType.EHero | EUnitType.EGuard | EUnitType.EArtificialGun;
    private const float Width = 150, Height = 50, HeightAtOwn = 66;

    /// <summary>The share of the way that a bar goes in a second.</summary>
    private const float Haste = 10;

    private readonly List<UnitBattleView> _heroes = [];
    private readonly List<float> _places = [];

    /// <summary>Once a frame.</summary>
    public void Part(List<UnitBattleView> units)
    {
        _heroes.Clear();
        foreach (UnitBattleView unit in units)
            if (unit is { IsBarShown: true, Entity: { } entity } && (entity.UnitType & Crowd) != 0) _heroes.Add(unit);
        // Half of what they have moved counts: two who pass one another don't change places again and again.
        _heroes.Sort(static (one, other) => (one.Head.Y + one.BarLift / 2).CompareTo(other.Head.Y + other.BarLift / 2));
        _places.Clear();
        foreach (UnitBattleView hero in _heroes) _places.Add(hero.Head.Y);
        int middle = Math.Max(0, _heroes.FindIndex(static hero => hero.IsMainHero));
        for (int i = middle + 1; i < _heroes.Count; i++) MakeRoom(i, middle, up: true);
        for (int i = middle - 1; i >= 0; i--) MakeRoom(i, middle, up: false);
        float share = Math.Min(1, Haste * Clock.Delta);
        for (int i = 0; i < _heroes.Count; i++) _heroes[i].BarLift += (_places[i] - _heroes[i].Head.Y - _heroes[i].BarLift) * share;
    }

    /// <summary>Beyond all that are nearer to the middle.</summary>
    private void MakeRoom(int hero, int middle, bool up)
    {
        int step = up ? 1 : -1;
        for (int i = middle; i != hero; i += step)
        {
            if (Math.Abs(_heroes[i].Head.X - _heroes[hero].Head.X) >= Width) continue;
            float least = _places[i] + step * (_heroes[i].IsMainHero ? HeightAtOwn : Height);
            _places[hero] = up ? Math.Max(_places[hero], least) : Math.Min(_places[hero], least);
        }
    }
}
