using Valley.Battle;

namespace Valley.Client;

/// <summary>
/// Leads a hero round what stands in his way: a thumb doesn't know every stone. The battle only gets another direction
/// than the one that was asked for. Before a wall without an end he stands still.
/// </summary>
internal sealed class WayAround
{
    /// <summary>Millimetres.</summary>
    private const int LookAhead = 700, Widest = 8000, Step = 500, Beyond = 1500;

    /// <summary>Degrees.</summary>
    private const int Turn = 15, Sideways = 90, OutOfANook = 135;

    /// <summary>For how many looks the ground has to be free until he may pass the next thing on its other side.</summary>
    private const int Forgets = 20;

    private int _side, _free;
    private bool _hasTurnedBack;

    /// <param name="angle">Degrees, from the direction in which the hero was born.</param>
    public int Find(HeroEntity hero, int angle)
    {
        if (IsFree(hero, hero.LogicPos, angle, LookAhead))
        {
            if (++_free > Forgets) (_side, _hasTurnedBack) = (0, false);
            return angle;
        }
        _free = 0;
        int turn = FindTurn(hero, angle);
        if (turn == 0 && _side != 0 && !_hasTurnedBack)
        {
            // This side was a dead end; the other one is tried as well, but only once.
            (_side, _hasTurnedBack) = (-_side, true);
            turn = FindTurn(hero, angle);
        }
        if (turn != 0) _side = Math.Sign(turn);
        return angle + turn;
    }

    /// <summary>The smallest that gets him on, on the side that he has chosen; 0 when there is none.</summary>
    private int FindTurn(HeroEntity hero, int angle)
    {
        for (int turn = Turn; turn <= OutOfANook; turn += Turn)
        {
            if (_side >= 0 && Leads(hero, angle, turn)) return turn;
            if (_side <= 0 && Leads(hero, angle, -turn)) return -turn;
        }
        return 0;
    }

    private static bool Leads(HeroEntity hero, int angle, int turn) =>
        IsFree(hero, hero.LogicPos, angle + turn, LookAhead) && (Math.Abs(turn) < Sideways || HasEnd(hero, angle, turn));

    /// <summary>Whether the way ahead opens soon for whoever goes sideways, and leads past what he had to go back.</summary>
    private static bool HasEnd(HeroEntity hero, int angle, int turn)
    {
        for (int way = Step; way <= Widest && IsFree(hero, hero.LogicPos, angle + turn, way); way += Step)
            if (IsFree(hero, Ahead(hero, hero.LogicPos, angle + turn, way), angle, Beyond - way * CMath.Cos(turn) / 1000)) return true;
        return false;
    }

    private static bool IsFree(HeroEntity hero, SVector3 from, int angle, int way) =>
        BattleScene.instance.PathFinding.GetBarrier(from, Ahead(hero, from, angle, way), (byte)ObstacleType.All) is null;

    private static SVector3 Ahead(HeroEntity hero, SVector3 from, int angle, int way) =>
        from + (SQuaternion.AngleAxis(angle, SVector3.up) * hero.BornForward).normalizedXz * way / 1000;
}
