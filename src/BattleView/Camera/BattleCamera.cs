using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Takes the battle's camera where the battle wants it.</summary>
public sealed class BattleCamera : IBattleCamera
{
    private const string LookedAtPlace = "GameEndCameraPoint";
    private const float ToMetres = 0.001f;

    private static ChaseCamera Rig => MobaGameSys.instance.ChaseCamera;

    public void SetForward(SVector3 forward) => Rig.SetForward(forward.ToViewVector(ToMetres));

    public void Follow(BaseEntity? unit, SVector3 pos, int moveTime) =>
        Rig.SetFollower(unit?.View.transform ?? MarkPlace(pos), moveTime * ToMetres);

    public void StartRoam()
    {
        Rig.Init();
        Rig.StartRoam();
    }

    public void StopRoam() => Rig.StopRoam();

    private static Node MarkPlace(SVector3 pos)
    {
        Node map = MobaGameSys.instance.MapRoot;
        Node mark = map.Find(LookedAtPlace) ?? new Node(LookedAtPlace, map);
        mark.Position = pos.ToViewVector(ToMetres);
        return mark;
    }
}
