/*
 * Sets up box and sphere colliders on nodes, registers them with CPhysics.Init and checks where
 * rays from the origin meet them. The colliders sit in static state, so Dispose clears them before
 * the base class tidies up.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.BattleView;

public sealed class SceneCollidersTests : EngineTest
{
    private static readonly SRay _ahead = new(SVector3.zero, SVector3.forward);

    [Fact]
    public void RaysMeetWhatStandsInTheScene()
    {
        Node root = new("SceneRoot");
        Node wall = new("wall", root) { LocalPosition = new Vector3(0, 0, 5), LocalScale = new Vector3(4, 2, 1) };
        wall.Add<BoxObject>();
        Node ball = new("ball", root) { LocalPosition = new Vector3(0, 0, -5), LocalScale = new Vector3(1, 2, 1) };
        ball.Add<SphereObject>();
        CPhysics.Init();
        Assert.True(CPhysics.Raycast(_ahead, out CRaycastHit hit));
        // The wall's centre is 5 m ahead and it is 1 m thick, so its near face lies at 4.5 m, or
        // 4500 in logic units.
        Assert.Equal((4500, new SVector3(0, 0, 4500)), (hit.distance, hit.point));
        Assert.True(CPhysics.Raycast(new SRay(SVector3.zero, SVector3.back), out hit));
        // The ball's largest scale, 2, sets its radius to 1 m: 5 m less 1 m gives 4000.
        Assert.Equal(4000, hit.distance);
        // Init isn't called again, so a switched-off node must drop out by its state alone.
        wall.Active = false;
        Assert.False(CPhysics.Raycast(_ahead));
    }

    public override void Dispose()
    {
        CPhysics.Clear();
        base.Dispose();
    }
}
