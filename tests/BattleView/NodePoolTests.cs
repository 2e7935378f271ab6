/*
 * Takes nodes from a SceneObjectPool, gives them back and destroys some in between, to check the
 * order of reuse and that no destroyed node is handed out.
 */
using System.Numerics;
using Valley.BattleView;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.BattleView;

public sealed class NodePoolTests : EngineTest
{
    [Fact]
    public void The_oldest_parked_object_serves_first_and_lost_ones_are_replaced()
    {
        Node template = new("effect");
        SceneObjectPool pool = new();
        pool.Init(template, 2);
        Node first = pool.GetObject()!, second = pool.GetObject()!, third = pool.GetObject()!;
        // Two nodes were parked in advance and come out inactive. The third is made on demand and
        // is active like its template.
        Assert.Equal((false, false, true), (first.Active, second.Active, third.Active));
        Assert.Equal("EffectPool", first.Parent!.Name);

        second.Position = new Vector3(3, 0, 4);
        pool.RecycleObject(second);
        pool.RecycleObject(first);
        Assert.Equal(new Vector3(3, 0, 4), second.Position);
        // The second was parked first and would be next, so the pool has to pass over it and serve
        // the first.
        second.DestroyNow();
        Assert.Same(first, pool.GetObject());

        third.DestroyNow();
        pool.RecycleObject(third);
        Assert.False(pool.GetObject()!.IsDestroyed);
    }
}
