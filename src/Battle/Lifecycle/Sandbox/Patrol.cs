namespace Valley.Battle;

/// <summary>A test hero on his way between two places.</summary>
internal sealed class Patrol(int uid, SVector3 start, SVector3 end)
{
    private const long Near = 1000 * 1000;

    private bool _isGoing;

    public int Uid => uid;

    /// <summary>The ways were laid out for a larger map: what lies beyond its rim is walked as far as it goes.</summary>
    public SVector3 Start => BattleScene.instance.BattleMap.Inside(start);

    private SVector3 End => BattleScene.instance.BattleMap.Inside(end);

    /// <summary>The place reached is left again with the next picture.</summary>
    public void Walk(HeroEntity hero)
    {
        SVector3 way = (_isGoing ? End : Start) - hero.LogicPos;
        if (way.sqrMagnitudeXz < Near) _isGoing = !_isGoing;
        else LocalPlayers.Operate(uid, InputType.Move, SVector3.SignedAngle(hero.BornForward, way.normalizedXz, SVector3.up));
    }
}
