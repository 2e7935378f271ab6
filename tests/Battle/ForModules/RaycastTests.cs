/*
 * Casts rays at box and sphere colliders and looks up obstacles by point, comparing hits,
 * distances and counts with values worked out by hand. CPhysics.Init puts the colliders into
 * static state that Raycast and RaycastAll then read. xUnit calls Dispose after each test, which
 * clears that state, and the test without a tree depends on it being empty.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public sealed class RaycastTests : IDisposable
{
    private static readonly SRay _ahead = new(new(0, 0, -5000), SVector3.forward);

    [Fact]
    public void WithoutATreeNothingIsHit()
    {
        Assert.False(CPhysics.Raycast(_ahead, out CRaycastHit hit));
        Assert.Equal(default, hit);
    }

    [Fact]
    public void ARayFindsTheFaceOfATurnedBox()
    {
        CBox box = new();
        // The size's x runs along the given direction and its z across it. Half of 2000 puts the
        // near face at z = -1000, 4000 from a start at z = -5000, and half of 4000 puts the side
        // face at x = 2000.
        box.UpdateCollider(new(0, 500, 0), new(2000, 1000, 4000), new(0, 0, -1000), SVector3.up);
        CPhysics.Init([box]);
        Assert.True(CPhysics.Raycast(new(new(0, 500, -5000), SVector3.forward), out CRaycastHit hit));
        Assert.Equal(new CRaycastHit(box, 4000, new(0, 500, -1000), new(0, 0, -1000)), hit);
        // This ray starts inside the box and still gets a hit, on the face through which it
        // leaves.
        Assert.True(CPhysics.Raycast(new(new(0, 500, 0), SVector3.right), out hit));
        Assert.Equal((2000, SVector3.right), (hit.distance, hit.normal));
        // The box ends at a height of 500 + 500 = 1000, so a ray at 1100 passes over it.
        Assert.False(CPhysics.Raycast(new(new(0, 1100, -5000), SVector3.forward)));
        Assert.False(CPhysics.Raycast(new(new(0, 500, -5000), SVector3.forward), nMaxDistance: 3999));
        // A limit above MAX_LENGHT yields no hit, although the box is well within reach.
        Assert.False(CPhysics.Raycast(new(new(0, 500, -5000), SVector3.forward), nMaxDistance: CPhysics.MAX_LENGHT + 1));
    }

    [Fact]
    public void EveryColliderOnTheWayIsFoundByLayerWhereverTheTreeKeepsIt()
    {
        // With a radius of 500, spheres 0, 300 and 200 off the ray's line are hit, and the one
        // 20000 to the side is not.
        CSphere[] spheres = [Sphere(0, 0, 1), Sphere(300, 30000, 2), Sphere(-200, 60000, 1), Sphere(20000, 30000, 1)];
        CPhysics.Init(spheres);
        CRaycastHit[] hits = new CRaycastHit[5];
        Assert.Equal(3, CPhysics.RaycastAll(_ahead, hits));
        // Compared as sets, because the order of the hits is not part of what is checked.
        Assert.Equal(spheres[..3].ToHashSet(), hits[..3].Select(hit => (CSphere)hit.collider!).ToHashSet());
        Assert.Equal(1, CPhysics.RaycastAll(_ahead, hits, layerMask: 1 << 2));
        // The span's length caps the count: three spheres lie on the way, but only two fit.
        Assert.Equal(2, CPhysics.RaycastAll(_ahead, hits.AsSpan(0, 2)));
        // Switching a sphere off works without another Init.
        spheres[0].IsActive = false;
        Assert.Equal(2, CPhysics.RaycastAll(_ahead, hits));
    }

    [Fact]
    public void AnObstacleIsFoundInTheQuarterThatHoldsThePoint()
    {
        Map map = new();
        map.LoadMapFile(new MapData { CellSize = 1, RowCount = 40, ColumnCount = 40 });
        ObstacleManager obstacles = new();
        obstacles.Init(map);
        Obstacle middle = new(default);
        // The bound of 4000 encloses the two of 1000, which decide the result. They cover x from
        // -1500 to -500 and from 500 to 1500, so (1500, 0, -400) collides, while (0, 0, 100) lies
        // in the gap and does not.
        middle.Init(1, ECamp.ENeutral, SVector3.zero, SVector3.forward, [Bound(0, 0, 4000), Bound(-1000, 0, 1000), Bound(1000, 0, 1000)]);
        obstacles.AddObstacle(middle);
        Assert.True(obstacles.IsCollide(new(1500, 0, -400), out Obstacle? found));
        Assert.Same(middle, found);
        Assert.False(obstacles.IsCollide(new(0, 0, 100), out _));
        obstacles.Clear();
        Assert.False(obstacles.IsCollide(new(1500, 0, -400), out _));
    }

    public void Dispose() => CPhysics.Clear();

    private static CSphere Sphere(int x, int z, int layer)
    {
        CSphere sphere = new() { Layer = layer };
        sphere.UpdateCollider(new(x, 0, z), 500);
        return sphere;
    }

    private static TerrainSpositionInfo Bound(int x, int z, int size) =>
        new() { ScenterPosX = x, ScenterPosZ = z, Swidth = size, Sheight = size };
}
