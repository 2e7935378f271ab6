/*
 * Lays the floor of the arena and the grass that breaks through it. The methods ask _pieces for a
 * builder at a place and draw into it in world coordinates. LayFloor lays the slabs and then the
 * sun; Garden tells both where the floor is broken, and PlantGarden uses the same measure for its
 * fringe, so stone and grass meet along one ragged line. Heights decide what covers what: slabs
 * lie at 0.03, rays at 0.06. Points on the floor are Vector2, whose Y is the z of the world.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>What one fights on.</summary>
public sealed partial class ArenaMap
{
    /// <summary>
    /// The slab counts are multiples of this, and slabs and rays both start centred on angle 0. The
    /// middle line of a ray thus falls on the middle of a slab in every ring.
    /// </summary>
    private const int Rays = 16;
    private const float CrownWidth = 0.8f, LongRay = 9.4f, ShortRay = 6.9f;

    /// <summary>The plate is as large as the ground on which the point is taken: whoever stands on it wants to count.</summary>
    private readonly float _discRadius, _crownRadius;

    private static readonly uint[] _tallGrass = [0x2a5a50, 0x336a56, 0x41805f, 0x5a9a6a];

    /// <summary>Slate, warm around the golden sun; towards either end it takes a breath of its side's colour.</summary>
    private static Vector3 SlateAt(Vector2 p)
    {
        // Before smoothing, the warm share grows from 0 at 11.5 from the centre to 1 at 3.5. The
        // colour of the side grows in the same way from 8 to 18 along x.
        Vector3 slate = Vector3.Lerp(Mix(p, 0x434a62, 0x4d536b, 5), Palette.Rgb(0x7e5d58), 0.75f * Noise.Smooth((11.5f - p.Length()) / 8));
        return Vector3.Lerp(slate, SideAt(p.X) * 0.5f, 0.36f * Noise.Smooth((MathF.Abs(p.X) - 8) / 10));
    }

    /// <summary>The way to the nearest place where tall grass has broken the floor, below 0 within.</summary>
    private float Garden(Vector2 p)
    {
        // Each bush counts twice, at its place and at the point opposite through the centre.
        // Without bushes the value stays huge and nothing is garden. Noise above 0.35 widens the
        // broken area, noise below it narrows it.
        float nearest = float.MaxValue;
        foreach (MapSite bush in _bushes)
            foreach (int s in Palette.Both)
                nearest = MathF.Min(nearest, Outline.Box(p, bush.Place.X * s, bush.Place.Y * s, bush.Size.X / 2 + 0.5f, bush.Size.Y / 2 + 0.3f, 1));
        return nearest - 1.3f * (Noise.At(p, 1.7f, 8) - 0.35f);
    }

    private void LayFloor()
    {
        LaySlabs();
        LaySun();
    }

    /// <summary>Large slabs, whose joints run along the rays.</summary>
    private void LaySlabs()
    {
        const float width = 1.9f, joint = 0.035f;
        for (float inner = _crownRadius; inner < CourtWidth; inner += width)
        {
            // More slabs in outer rings keep them from growing too wide: an inner edge just short
            // of 7 gives 44 / 32, about 1.4, and one just short of 13 gives 82 / 48, about 1.7.
            int count = inner < 7 ? Rays * 2 : inner < 13 ? Rays * 3 : Rays * 4;
            float outer = inner + width - joint * 2;
            for (int i = 0; i < count; i++)
            {
                // Dividing by the radius turns the joint into an angle: 0.035 at radius 7 is
                // 0.005. The crown radius must therefore be above 0.
                float gap = joint / inner, from = (i - 0.5f) / count * MathF.Tau + gap, to = (i + 0.5f) / count * MathF.Tau - gap;
                Vector2 middle = OnRing((inner + outer) / 2, (from + to) / 2);
                // The middle decides for the whole slab, so slabs are left out but not cut along
                // the garden.
                if (Garden(middle) < 0.1f) continue;
                ShapeBuilder b = _pieces.At(middle).Paint(SlateAt(middle) * Between(0.95f, 1.04f));
                List<Vector2> slab = CutToCourt([OnRing(inner, from), OnRing(outer, from), OnRing(outer, to), OnRing(inner, to)]);
                // A fan from the first corner fits because a convex slab stays convex when cut by
                // straight lines. With fewer than three corners left, nothing is laid.
                for (int k = 2; k < slab.Count; k++) b.Triangle(Raise(slab[0], 0.03f), Raise(slab[k - 1], 0.03f), Raise(slab[k], 0.03f));
            }
        }
    }

    /// <summary>What is left of a slab within the line of light.</summary>
    private static List<Vector2> CutToCourt(List<Vector2> slab)
    {
        const float inset = 0.55f, slope = 0.7071f;
        // Each entry is a unit direction and the distance of a court edge along it. The slanted
        // edges have x + z = CourtDiagonal, which is CourtDiagonal * 0.7071 from the centre. The
        // slab is cut by one edge after another, each time using what the last cut left.
        foreach ((float x, float z, float reach) in (ReadOnlySpan<(float, float, float)>)
            [(1, 0, CourtWidth), (-1, 0, CourtWidth), (0, 1, CourtHeight), (0, -1, CourtHeight),
             (slope, slope, CourtDiagonal * slope), (-slope, slope, CourtDiagonal * slope), (slope, -slope, CourtDiagonal * slope), (-slope, -slope, CourtDiagonal * slope)])
        {
            List<Vector2> rest = [];
            for (int i = 0; i < slab.Count; i++)
            {
                (Vector2 a, Vector2 b) = (slab[i], slab[(i + 1) % slab.Count]);
                // Negative means inside. Corners inside or on the line are kept, and a new one is
                // added where an edge crosses: with -1 and 3 the cut is at -1 / -4 = 0.25 of the
                // way. As the signs differ there, the divisor cannot be 0, and a corner exactly on
                // the line is not added twice.
                float left = Vector2.Dot(a, new Vector2(x, z)) - reach + inset, right = Vector2.Dot(b, new Vector2(x, z)) - reach + inset;
                if (left <= 0) rest.Add(a);
                if (left * right < 0) rest.Add(Vector2.Lerp(a, b, left / (left - right)));
            }
            slab = rest;
        }
        return slab;
    }

    /// <summary>A crown of light and golden rays around the capture point, on whose dark plate most blows fall.</summary>
    private void LaySun()
    {
        ShapeBuilder b = _pieces.At(0, 0);
        b.Paint(0x7c5238).At(0, 0.05f, 0).Lathe(48, (_discRadius + 0.55f, 0), (_discRadius + 0.5f, 0.03f), (_discRadius + 0.05f, 0.03f), (_discRadius, 0));
        for (int i = 0; i < Rays * 2; i++)
        {
            b.Paint(_amber, 0.9f);
            // The pieces are spaced PI / Rays apart and fill 0.84 of that, which leaves dark gaps
            // between them.
            Sectors.Lay(b, _discRadius + 0.17f, _discRadius + 0.38f, (i - 0.42f) * MathF.PI / Rays, (i + 0.42f) * MathF.PI / Rays, 0.09f);
        }
        for (int i = 0; i < Rays; i++)
        {
            float angle = i * MathF.Tau / Rays, half = MathF.PI / Rays * 0.82f;
            // Long rays are tested at the tip of a short one too, so grass further out does not
            // remove them. They start 0.1 inside the crown radius.
            if (Garden(OnRing(ShortRay, angle)) > 0) LayRay(angle, half, _crownRadius - 0.1f, i % 2 == 0 ? LongRay : ShortRay, 0xa87640, 0x7c5238);
        }
    }

    /// <summary>Folded along its middle, so that one half lies in the light; it fades towards its tip.</summary>
    private void LayRay(float angle, float halfAngle, float from, float to, uint light, uint dark)
    {
        const float height = 0.06f, faded = 0.55f;
        ShapeBuilder b = _pieces.At(OnRing((from + to) / 2, angle));
        // The points share one height, so the fold comes from the two colours alone. Both
        // triangles run around in the same direction; swapping two corners would turn one of them
        // over.
        Vector3 tip = Raise(OnRing(to, angle), height), foot = Raise(OnRing(from, angle), height);
        b.Paint(light).Triangle((foot, 1), (Raise(OnRing(from, angle - halfAngle), height), 1), (tip, faded));
        b.Paint(dark).Triangle((foot, 1), (tip, faded), (Raise(OnRing(from, angle + halfAngle), height), 1));
    }

    /// <summary>The sign of the side, in light.</summary>
    private void LayBornArea(int s)
    {
        const float middle = 14.5f;
        Vector3 side = SideAt(s);
        ShapeBuilder b = _pieces.At(middle * s, 0);
        // Disc, ring and marks lie at 0.045, 0.05 and 0.06, so that none shares a plane with
        // another.
        b.Paint(Vector3.Lerp(side, Palette.Rgb(0x565b74), 0.88f) * 0.95f).At(middle * s, 0.045f, 0).Lathe(32, (2.9f, 0), (0, 0));
        b.Paint(side, 0.7f).At(middle * s, 0.05f, 0).Lathe(40, (2.9f, 0), (2.85f, 0.02f), (2.75f, 0.02f), (2.7f, 0));
        for (int i = 0; i < 4; i++)
            b.Paint(side * 0.75f, 0.1f).At(middle * s, 0.06f, 0).Turn(0, i * 90, 0).At(0, 0, 1.75f).Turn(-90, 0, 0).Plate(0.02f, 0, (0, -0.6f), (0.4f, 0), (0, 0.6f), (-0.4f, 0));
    }

    /// <summary>Tall grass grows where one can hide, and runs out into low grass. Fireflies have found it.</summary>
    private void PlantGarden(Vector2 middle, Vector2 size)
    {
        const float step = 0.26f, fringe = 2;
        ShapeBuilder b = _pieces.At(middle).Sway(0.6f);
        // The grid covers the bush and a fringe of 2 around it; each tuft is shifted by up to one
        // step so that no rows show.
        for (float x = -size.X / 2 - fringe; x < size.X / 2 + fringe; x += step)
            for (float z = -size.Y / 2 - fringe; z < size.Y / 2 + fringe; z += step)
            {
                Vector2 p = middle + new Vector2(x + Between(0, step), z + Between(0, step));
                float outside = Outline.Box(p, middle.X, middle.Y, size.X / 2, size.Y / 2, 1.1f), clump = Noise.At(p, 1.1f, 17);
                // Nothing grows closer than 0.5 to the edge of the court. Within the bush the
                // grass has no gaps, outside it needs broken floor.
                if (Court(p) > -0.5f || (outside > 0 && Garden(p) > 0.05f)) continue;
                float height = outside < 0 ? 0.95f + 0.75f * clump + Between(0, 0.45f) : MathF.Max(0.3f, 0.9f - outside * 0.6f) * Between(0.7f, 1.1f);
                // With a clump below 1 the index stays below 2.5 + 1.5 = 4, the number of colours
                // in _tallGrass. Change the factors when colours are added or removed.
                b.Shade(0, 0.9f, 0.5f).Paint(_tallGrass[(int)(clump * 2.5f + Between(0, 1.5f))]).At(p.X, 0, p.Y).Turn(Between(-30, 30), Between(0, 360), Between(-30, 30)).Stretch(1, 1, 0.5f)
                    .Lathe(4, (0.08f, 0), (0.15f, height * 0.4f), (0, height));
            }
        b.NoShade();
        for (int i = 0; i < 9; i++)
            b.Paint(0xffd070, 1.8f).At(middle.X + Between(-0.55f, 0.55f) * size.X, Between(1.3f, 2), middle.Y + Between(-0.5f, 0.5f) * size.Y).Lathe(4, (0, -0.07f), (0.07f, 0), (0, 0.07f));
        b.NoSway();
    }

    /// <summary>
    /// Angle 0 points along z and a quarter turn along x, hence sine for X and cosine for Y.
    /// </summary>
    private static Vector2 OnRing(float radius, float angle) => new(MathF.Sin(angle) * radius, MathF.Cos(angle) * radius);

    private static Vector3 Raise(Vector2 p, float height) => new(p.X, height, p.Y);
}
