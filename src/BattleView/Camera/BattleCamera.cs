/*
 * Passes the battle's camera orders to the ChaseCamera, which does the moving, and converts
 * positions to metres and times to seconds.
 */
using Valley.Battle;
using Valley.Engine;
using static Valley.BattleView.ViewVectors;

namespace Valley.BattleView;

/// <summary>Takes the battle's camera where the battle wants it.</summary>
public sealed class BattleCamera : IBattleCamera
{
    private const string LookedAtPlace = "GameEndCameraPoint";

    private static ChaseCamera Rig => MobaGameSys.instance.ChaseCamera;

    public void SetForward(SVector3 forward) => Rig.SetForward(forward.InMetres);

    /// <summary>
    /// Without a unit a marker at pos is followed instead. A moveTime of 1500 becomes 1.5 seconds.
    /// </summary>
    public void Follow(BaseEntity? unit, SVector3 pos, int moveTime) =>
        Rig.SetFollower(unit?.View.transform ?? MarkPlace(pos), moveTime * Thousandth);

    public void StartRoam()
    {
        // Init finds the rig that StartRoam then sets to the middle of the map.
        Rig.Init();
        Rig.StartRoam();
    }

    public void StopRoam() => Rig.StopRoam();

    private static Node MarkPlace(SVector3 pos)
    {
        Node map = MobaGameSys.instance.MapRoot;
        // One marker is reused, so a new place moves it for whoever still follows it.
        Node mark = map.Find(LookedAtPlace) ?? new Node(LookedAtPlace, map);
        mark.Position = pos.InMetres;
        return mark;
    }
}
