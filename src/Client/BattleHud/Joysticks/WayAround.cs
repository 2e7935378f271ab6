using Valley.Battle;

namespace Valley.Client;

/// <summary>
/// Leads a hero round what stands in his way: a thumb doesn't know every stone. The battle only gets another direction
/// than the one that was asked for.
/// </summary>
internal sealed class WayAround
{
    /// <summary>Millimetres and degrees.</summary>
    private const int LookAhead = 700, Turn = 15, MostTurn = 90;

    /// <summary>For how many looks the ground has to be free until he may pass the next thing on its other side.</summary>
    private const int Forgets = 20;

    private int _side, _free;

    /// <param name="angle">Degrees, from the direction in which the hero was born.</param>
    public int Find(HeroEntity hero, int angle)
    {
        if (IsFree(hero, angle))
        {
            if (++_free > Forgets) _side = 0;
            return angle;
        }
        _free = 0;
        for (int turn = Turn; turn <= MostTurn; turn += Turn)
        {
            if (_side >= 0 && IsFree(hero, angle + turn)) return angle + turn * (_side = 1);
            if (_side <= 0 && IsFree(hero, angle - turn)) return angle + turn * (_side = -1);
        }
        return angle;
    }

    private static bool IsFree(HeroEntity hero, int angle)
    {
        SVector3 way = (SQuaternion.AngleAxis(angle, SVector3.up) * hero.BornForward).normalizedXz;
        return BattleScene.instance.PathFinding.GetBarrier(hero.LogicPos, hero.LogicPos + way * LookAhead / 1000, (byte)ObstacleType.All) is null;
    }
}
