/*
 * Lists the maps for matched battles with their mode and size; Get throws a Refusal for an unknown
 * id, so callers never see null.
 */
using Valley.Battle;

namespace Valley.Servers;

/// <summary>The maps on which people are matched.</summary>
internal sealed record BattleMap(int Id, EBattleMode Mode, int SeatsOfASide)
{
    private static readonly BattleMap[] _all = [new(1, EBattleMode.ESever3v3, 3), new(2, EBattleMode.EServer1v1, 1)];

    public int Seats => 2 * SeatsOfASide;

    public bool IsDuel => SeatsOfASide == 1;

    public static BattleMap Get(int id) => Array.Find(_all, map => map.Id == id) ?? throw new Refusal(Code.NotPossible);
}
