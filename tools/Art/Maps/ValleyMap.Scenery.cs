/*
 * Places trees, stones, grass and furniture, and holds the helpers Between, OnGround and Plant on
 * which the other placing methods build. The strewing passes throw random places at the ground and
 * keep those whose signed ways to lane, plaza, stream or shore suit them, where below 0 means
 * inside. Sites from the plan are put down at Place and again mirrored through the origin. The
 * passes share _random, so their order affects the result, and _terrain and _pieces must exist
 * before they run.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Art;

/// <summary>What grows and stands on the island.</summary>
public sealed partial class ValleyMap
{
    private float Between(float low, float high) => low + (high - low) * _random.NextSingle();

    /// <summary>
    /// A place on the map is (x, z): its Y becomes Z here, and the terrain gives the height.
    /// </summary>
    private Vector3 OnGround(Vector2 p) => new(p.X, _terrain.HeightAt(p), p.Y);

    private void Plant(Vector2 p, float size)
    {
        ShapeBuilder b = _pieces.At(p);
        _pieces.Darken(p, size * 1.9f);
        // Grows from cold to warm along x, with up to 0.5 of chance either way. At x = 0 about one
        // tree in twenty is a spruce; at x = 40 none is, and about seven in ten pass the 0.8 for
        // autumn leaves, of which blossom, tested first, takes a fifth.
        float warm = p.X / 40 + Between(-0.5f, 0.5f);
        if (warm < -0.45f)
        {
            Scenery.Spruce(b, OnGround(p), size * 1.1f);
            return;
        }
        uint[] leaves = warm >= 0.3f && _random.Next(5) == 0 ? Scenery.Blossom : warm > 0.8f ? Scenery.Autumn : Scenery.Meadow;
        Scenery.RoundTree(b, OnGround(p), size, leaves);
    }

    /// <summary>A dense row where the walkable land ends, looser woods behind it, and cliffs in the sea.</summary>
    private void CloseBorder()
    {
        const float step = 1.5f;
        for (float x = -HalfWidth; x <= HalfWidth; x += step)
            foreach (int s in Palette.Both) Close(new Vector2(x, (HalfHeight + Between(0, 0.7f)) * s));
        for (float z = -HalfHeight; z <= HalfHeight; z += step)
            foreach (int s in Palette.Both) Close(new Vector2((HalfWidth + Between(0, 0.7f)) * s, z));
        // Offsets of up to 0.4 of the size keep trunks within the inner four fifths of the site.
        // Each half draws its own, so the woods are mirrored as areas, not tree by tree.
        foreach (MapSite woods in _plan.All(GroundCover.Woods))
            for (int i = 0; i < 24; i++)
                foreach (int s in Palette.Both)
                    Plant((woods.Place + new Vector2(Between(-0.4f, 0.4f), Between(-0.4f, 0.4f)) * woods.Size) * s, Between(1, 1.3f));
        for (int i = 0; i < 3800; i++)
        {
            Vector2 p = new(Between(-83, 83), Between(-62, 62));
            // A failed try is dropped, not repeated, so 3800 is only the upper limit. The tests
            // keep a strip along shore and stream clear.
            if (Rim(p) < 1.2f || Shore(p) > -5.5f || Stream(p) < 1.5f) continue;
            if (i % 4 != 0) Plant(p, Between(0.9f, 1.4f));
            else Scenery.Rock(_pieces.At(p), OnGround(p), Between(1, 2.4f));
        }
        for (int i = 0; i < 60; i++)
        {
            Vector2 p = new(Between(-89, 89), Between(-68, 68));
            if (Shore(p) is > -1 and < 8) Scenery.Rock(_pieces.At(p), new Vector3(p.X, -0.5f, p.Y), Between(1.2f, 3), 0x8f97a6);
        }
    }

    private void Close(Vector2 p)
    {
        // Beside the stream it is always a rock, elsewhere three times in five. The rock sits at
        // height 0, whatever the terrain says.
        if (Stream(p) < 1.5f || _random.Next(5) < 3) Scenery.Rock(_pieces.At(p), OnGround(p) with { Y = 0 }, Between(1.5f, 2.1f));
        else Plant(p, Between(0.9f, 1.3f));
    }

    /// <summary>Slabs, flowers, grass and pebbles.</summary>
    private void Strew()
    {
        for (int i = 0; i < 17300; i++)
        {
            Vector2 p = new(Between(-HalfWidth, HalfWidth), Between(-HalfHeight, HalfHeight));
            ShapeBuilder b = _pieces.At(p);
            float lane = RoadEdge(p), plaza = Plazas(p), stream = Stream(p);
            // The way to the nearest trodden ground. The order of the tests below matters: a place
            // 0.2 beside a lane, far from plaza, base and water, could suit both of the first two
            // and goes to the rim. A place deep in a lane, far from the stream, suits none and
            // stays bare.
            float hard = MathF.Min(MathF.Min(lane, plaza), OfBothHalves(p, Born));
            if (lane is > -0.7f and < 0.4f && plaza > 0.3f && stream > 1) GrowOverRim(b, p, i);
            else if (hard > 0.15f && stream > 1 && OfBothHalves(p, Trail) > 0.2f) StrewMeadow(b, p, i, hard);
            else if (stream is > 0.1f and < 0.8f) Scenery.Rock(b, OnGround(p), Between(0.3f, 0.8f), 0xb4bac4);
            else if (stream < -0.3f && i % 3 == 0) Scenery.Slab(b, OnGround(p), b.Between(0.2f, 0.5f), Palette.Rgb(b.Pick(0xdde4c8u, 0xa9bca4u, 0x6e9a90u)));
        }
    }

    /// <summary>Where nobody treads the grass takes the lane back. It stays low: heroes walk here.</summary>
    private void GrowOverRim(ShapeBuilder b, Vector2 p, int i)
    {
        float dense = Noise.At(p, 2.7f, 13);
        if (dense > 0.5f) Scenery.Clump(b, OnGround(p), Between(0.3f, 0.42f), b.Pick(0x94d04cu, 0x84c648u, 0xa8d854u));
        else if (dense < 0.2f && i % 3 == 0) Scenery.Rock(b, OnGround(p) - new Vector3(0, 0.05f, 0), Between(0.18f, 0.34f), 0xb9b4a8);
    }

    private void StrewMeadow(ShapeBuilder b, Vector2 p, int i, float hard)
    {
        // This stone does not end the method, so a plant can still share its place; the plants
        // below exclude one another.
        if (i % 40 == 0 && hard > 1.5f) Scenery.Rock(b, OnGround(p) - new Vector3(0, 0.06f, 0), Between(0.2f, 0.42f), 0xb4bac4);
        bool isWarm = p.X > Between(-12, 12);
        if (i % 17 == 0 && Noise.At(p, 5, 3) > 0.35f)
        {
            Scenery.Herb(b, OnGround(p), isWarm ? b.Pick(0x7ca040u, 0x90a844u) : b.Pick(0x4a9444u, 0x5ca24au));
            return;
        }
        if (hard > 1 && Noise.At(p, 3.6f, 91) > 0.7f)
        {
            if (i % 3 != 0) Scenery.Clump(b, OnGround(p), Between(0.2f, 0.34f), isWarm ? b.Pick(0xb8d05cu, 0xa4c450u) : b.Pick(0x98d460u, 0x7cc454u));
            return;
        }
        // Grass is thicker beside trodden ground and patchier farther out: a noise of 0.3 passes
        // at hard = 0.5 but not at hard = 2.
        if (Noise.At(p, 4, 7) < (hard < 1 ? 0.15f : 0.46f)) return;
        if (i % 4 == 0 && Noise.At(p, 6, 1) > 0.5f)
            Scenery.Flower(b, OnGround(p), isWarm ? b.Pick(0xffffffu, 0xffd24au, 0xffa04au) : b.Pick(0xffffffu, 0xb9a8ffu, 0x9fe8ffu));
        else Scenery.Tuft(b, OnGround(p), isWarm ? 0xc4d860u : 0xa8dc60u, isWarm ? 0x8cb044u : 0x5ca848u);
    }

    /// <summary>What is left of an old pavement: patches with gaps between them, denser towards the towers.</summary>
    private void PaveLanes()
    {
        List<Vector2> laid = [];
        for (int i = 0; i < 15200; i++)
        {
            Vector2 p = new(Between(-46, 46), Between(-21, 21));
            float plaza = Plazas(p);
            // The noise needed falls from 0.54 far from a plaza towards 0.29 close to one, so more
            // stones pass there. IsNear comes last because it searches all stones laid so far; its
            // 0.86 is more than twice the largest stone size, 0.4.
            if (RoadEdge(p) > -0.6f || plaza < 0.75f || Noise.At(p, 3.6f, 3) < 0.54f - 0.25f * Noise.Smooth(1 - plaza / 7) || IsNear(laid, p, 0.86f)) continue;
            laid.Add(p);
            ShapeBuilder b = _pieces.At(p);
            Scenery.Flagstone(b, p, Between(0.27f, 0.4f), Palette.Rgb(b.Pick(0xd6ba88u, 0xcaac78u, 0xc4aa84u)));
        }
    }

    /// <summary>Low stones along the lanes, fallen here and there. Nobody stumbles over them.</summary>
    private void EdgeLanes()
    {
        foreach (int half in Palette.Both)
        {
            Edge(_sideLane, 2.9f, half);
            Edge(_middleLane, 3.3f, half);
        }
    }

    private void Edge(Vector2[] lane, float halfWidth, int half)
    {
        for (int i = 0; i + 1 < lane.Length; i++)
        {
            // Two equal points in a row give a direction that is not a number, but also a length
            // of 0, so the loop lays nothing there.
            Vector2 along = Vector2.Normalize(lane[i + 1] - lane[i]), across = new(-along.Y, along.X);
            float length = Vector2.Distance(lane[i], lane[i + 1]);
            for (float way = 0; way < length; way += 0.86f)
                foreach (int s in Palette.Both)
                {
                    // The middle lane is its own mirror image: each half lays one of its sides.
                    if (lane == _middleLane && s != half) continue;
                    Vector2 p = (lane[i] + along * way + across * (halfWidth + 0.1f) * s) * half;
                    // The angle runs from z towards x, because the long side of a stone lies in z.
                    // The mirrored half needs no other angle: half a turn leaves the stone along
                    // the same line.
                    LayKerb(p, MathF.Atan2(along.X, along.Y) * Angles.ToDegrees);
                }
        }
    }

    private void LayKerb(Vector2 p, float angle)
    {
        float lane = Lanes(p);
        // A stone that lands well inside another stretch of lane, at -2 say, fails the test on
        // lane, which keeps junctions open.
        if (Noise.At(p, 5, 12) < 0.58f || MathF.Abs(lane) > 0.9f || Plazas(p) < 1 || Stream(p) < 1.4f || OfBothHalves(p, Trail) < 0.6f || Woods(p) < 0.6f) return;
        ShapeBuilder b = _pieces.At(p);
        if (_random.Next(3) == 0)
        {
            Scenery.Tuft(b, OnGround(p), 0xb4c860, 0x8aa84c);
            return;
        }
        b.Shade(-0.1f, 0.3f, 0.7f).Paint(Palette.Rgb(b.Pick(0x9a9f95u, 0x8d9388u, 0xa8a796u, 0x869078u)))
            .At(p.X + Between(-0.12f, 0.12f), Between(0.01f, 0.07f), p.Y + Between(-0.12f, 0.12f)).Turn(Between(-8, 8), angle + Between(-16, 16), Between(-8, 8))
            .Box(Between(0.3f, 0.42f), 0.24f, Between(0.42f, 0.84f), 0, 0.8f, 0.86f).NoShade();
    }

    private void LayStones()
    {
        // Laid once, for the point lies at the origin and is its own mirror image.
        LayPoint();
        foreach (int s in Palette.Both)
        {
            foreach (MapSite site in _bases) PaveYard(site.Place * s, s);
            foreach (MapSite site in _plan.All(ETileType.EDefTower)) PavePad(site.Place * s, s);
            foreach (MapSite site in _plan.All(ETileType.EAtkTower)) PaveGear(site.Place * s);
            foreach (MapSite kerb in _plan.All(GroundCover.Kerb)) LayDam(kerb.Place * s);
        }
    }

    /// <summary>A wall that the water has worn: some of its blocks are boulders by now. Each fills the place that the map file blocks.</summary>
    private void LayDam(Vector2 p)
    {
        ShapeBuilder b = _pieces.At(p);
        if (_random.Next(5) < 2)
        {
            Scenery.Rock(b, new Vector3(p.X, 0, p.Y), Between(1.05f, 1.25f));
            return;
        }
        b.Shade(-0.2f, 0.6f, 0.7f).Paint(Palette.Rgb(b.Pick(0x98a0adu, 0x8c949fu, 0x8b9a88u)))
            .At(p.X, Between(0.06f, 0.18f), p.Y + Between(-0.08f, 0.08f)).Turn(Between(-5, 5), Between(-11, 11), Between(-5, 5))
            .Box(Between(0.86f, 0.97f), 0.82f, 0.76f, 0.12f, 0.86f, 0.84f).NoShade();
    }

    /// <summary>
    /// The parameter is both sign and factor, so it must be 1 or -1: it picks side colour and
    /// spring, mirrors the places and turns the base by 90 or -90 degrees.
    /// </summary>
    private void Furnish(int half)
    {
        Color side = half > 0 ? SideColors.Blue : SideColors.Red;
        // Everybody sees his own side on this half.
        Spring spring = half > 0 ? Spring.Healing : Spring.Burning;
        foreach (MapSite site in _plan.All(GroundCover.Lantern))
            Scenery.Lantern(_pieces.At(site.Place * half), site.Place.X * half, site.Place.Y * half, side);
        foreach (MapSite site in _plan.All(ETileType.EGrass))
            Scenery.Bush(_pieces.At(site.Place * half), site.Place.X * half, site.Place.Y * half, site.Size.X, site.Size.Y);
        Put(_plan.All(ETileType.EPortal), Places.Portal());
        Put(_plan.All(ETileType.EDrawingBorn), DrawingFloor.Make());
        Put(_plan.All(ETileType.ESpikeTrap), Places.Trap());
        Put(_plan.All(ETileType.EProp), Places.ItemSpawner());
        Put(_plan.All(GroundCover.Fountain), Places.Fountain(spring));
        Put(_plan.All(ETileType.EAtkTower), Places.Hatch());
        Put(_plan.All(ETileType.EBorn), BornArea.Make(spring), 90 * half);

        void Put(IEnumerable<MapSite> sites, Figure figure, float angle = 0)
        {
            foreach (MapSite site in sites)
            {
                Vector2 at = site.Place * half;
                _pieces.At(at).At(at.X, 0, at.Y).Turn(0, angle, 0).Add(figure, side);
            }
        }
    }

    /// <summary>
    /// Signed way to the bases as the plan lists them; callers reach the other half through -p or
    /// OfBothHalves. Boxes are widened by 0.2 on each side, so a size of 6 reaches 3.2 from the
    /// middle. Without a base the result is float.MaxValue, which counts as far away.
    /// </summary>
    private float Born(Vector2 p)
    {
        float nearest = float.MaxValue;
        foreach (MapSite site in _plan.All(ETileType.EBorn))
            nearest = MathF.Min(nearest, Outline.Box(p, site.Place.X, site.Place.Y, site.Size.X / 2 + 0.2f, site.Size.Y / 2 + 0.2f));
        return nearest;
    }
}
