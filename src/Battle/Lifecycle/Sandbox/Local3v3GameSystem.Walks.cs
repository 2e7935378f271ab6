/*
 * Steers the test heroes by sending operations through LocalPlayers instead of setting their
 * positions. The settings are asked again with every picture, so walking and attacking can be
 * switched during the battle.
 */
namespace Valley.Battle;

/// <summary>What the test heroes do, picture by picture. It goes the way of every player's operations.</summary>
public sealed partial class Local3v3GameSystem
{
    /// <summary>
    /// Each patrol remembers its direction between pictures. PlaceHeroes also uses its start.
    /// </summary>
    private readonly Patrol[] _patrols =
    [
        new(PatrolUid1, new SVector3(62000, 0, 27200), new SVector3(55200, 0, 41900)),
        new(PatrolUid2, new SVector3(49950, 0, -31430), new SVector3(67660, 0, -31430)),
        new(PatrolUid3, new SVector3(-49200, 0, -12700), new SVector3(-54160, 0, -220)),
    ];

    /// <summary>
    /// The two belong to opposite camps, and the angle that leads to smaller x has the opposite
    /// sign for each.
    /// </summary>
    private readonly Shuttle[] _shuttles = [new(1003, -90), new(1004, 90)];

    public override void OnFrameUpdate()
    {
        foreach (Shuttle shuttle in _shuttles) WalkOrStop(shuttle.Uid, shuttle.Walk);
        foreach (Patrol patrol in _patrols) WalkOrStop(patrol.Uid, patrol.Walk);
        if (!Sandbox.IsTestAttack) return;
        LocalPlayers.Operate(1001, InputType.Attack);
        LocalPlayers.Operate(1002, InputType.Attack);
    }

    private static void WalkOrStop(int uid, Action<HeroEntity> walk)
    {
        if (Hero(uid) is not { } hero) return;
        if (!Sandbox.IsTestMoveWood)
        {
            // Sent only while he is still moving, so a standing hero gets no needless operation.
            if (hero.GetCurrentState() == EFsmStateType.Move) LocalPlayers.Operate(uid, InputType.MoveEnd);
        }
        else if (!hero.IsDie)
        {
            walk(hero);
        }
    }
}
