using Valley.Battle;

namespace Valley.Client;

/// <summary>
/// Leads a hero round what stands in his way: a thumb doesn't know every stone. The battle only gets another direction
/// than the one that was asked for. Before a wall without an end he stands still.
/// </summary>
internal sealed class WayAround
{
    /// <summary>Millimetres.</summary>
    private const int Near = 700, Widest = 8000, Step = 500, Beyond = 1500;

    /// <summary>Milliseconds of delay that are made up for. On a worse line he would shy away from things that are far from him.</summary>
    private const int MostDelay = 250;

    /// <summary>Degrees.</summary>
    private const int Turn = 15, Sideways = 90, OutOfANook = 135;

    /// <summary>For how many looks the ground has to be free until he may pass the next thing on its other side.</summary>
    private const int Forgets = 20;

    private int _side, _free, _ahead;
    private bool _hasTurnedBack;

    /// <param name="angle">Degrees, from the direction in which the hero was born.</param>
    public int Find(HeroEntity hero, int angle)
    {
        // Over a slow line he goes on until his turn has come back, and would stand at the edge meanwhile.
        _ahead = Near + hero.UnitAttr.GetValue(EAttrType.MoveSpeed) * Math.Min(MobaGameSys.instance.Delay, MostDelay) / 1000;
        if (IsFree(hero, hero.LogicPos, angle, _ahead))
        {
            if (++_free > Forgets) (_side, _hasTurnedBack) = (0, false);
            return angle;
        }
        _free = 0;
        // The longer way round feels as if he stuck at the edge.
        if (_side == 0) _side = FindEnd(hero, angle, -Sideways).CompareTo(FindEnd(hero, angle, Sideways));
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

    private bool Leads(HeroEntity hero, int angle, int turn) =>
        IsFree(hero, hero.LogicPos, angle + turn, _ahead) && (Math.Abs(turn) < Sideways || FindEnd(hero, angle, turn) <= Widest);

    /// <summary>How far one goes sideways until the way ahead opens and leads past what he had to go back; more than the widest when it never does.</summary>
    private static int FindEnd(HeroEntity hero, int angle, int turn)
    {
        for (int way = Step; way <= Widest && IsFree(hero, hero.LogicPos, angle + turn, way); way += Step)
            if (IsFree(hero, Ahead(hero, hero.LogicPos, angle + turn, way), angle, Beyond - way * CMath.Cos(turn) / 1000)) return way;
        return int.MaxValue;
    }

    private static bool IsFree(HeroEntity hero, SVector3 from, int angle, int way) =>
        BattleScene.instance.PathFinding.GetBarrier(from, Ahead(hero, from, angle, way), (byte)ObstacleType.All) is null;

    private static SVector3 Ahead(HeroEntity hero, SVector3 from, int angle, int way) =>
        from + (SQuaternion.AngleAxis(angle, SVector3.up) * hero.BornForward).normalizedXz * way / 1000;
}
