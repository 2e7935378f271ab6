using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>What one fights on.</summary>
public sealed partial class ArenaMap
{
    private const int Rays = 16;
    private const float DiscRadius = 4, CrownRadius = 4.8f, LongRay = 9.4f, ShortRay = 6.9f;

    private static readonly uint[] _tallGrass = [0x4a8a66, 0x2c6154, 0x3a7559, 0x2c6154, 0x5c9468, 0x3a7559, 0x78986a];

    /// <summary>Slate, warm around the golden sun; towards either end it takes a breath of its side's colour.</summary>
    private static Vector3 SlateAt(Vector2 p)
    {
        Vector3 slate = Vector3.Lerp(Mix(p, 0x434a62, 0x4d536b, 5), Palette.Rgb(0x7e5d58), 0.75f * Noise.Smooth((11.5f - p.Length()) / 8));
        return Vector3.Lerp(slate, SideAt(p.X) * 0.5f, 0.36f * Noise.Smooth((MathF.Abs(p.X) - 8) / 10));
    }

    /// <summary>The way to the nearest place where tall grass has broken the floor, below 0 within.</summary>
    private float Garden(Vector2 p)
    {
        float nearest = float.MaxValue;
        foreach (MapSite bush in _bushes)
            foreach (int s in Palette.Both)
                nearest = MathF.Min(nearest, Outline.Box(p, bush.Place.X * s, bush.Place.Y * s, bush.Size.X / 2 + 0.5f, bush.Size.Y / 2 + 0.3f, 1));
        return nearest - 1.3f * (Noise.At(p, 1.7f, 8) - 0.35f);
    }

    private void LayFloor()
    {
        Scenery.FloorOfPoint(_pieces, Stone, 0xb07c40);
        LaySlabs();
        LaySun();
    }

    /// <summary>Large slabs, whose joints run along the rays.</summary>
    private void LaySlabs()
    {
        const float width = 1.9f, joint = 0.035f;
        for (float inner = CrownRadius; inner < CourtWidth; inner += width)
        {
            int count = inner < 7 ? Rays * 2 : inner < 13 ? Rays * 3 : Rays * 4;
            float outer = inner + width - joint * 2;
            for (int i = 0; i < count; i++)
            {
                float gap = joint / inner, from = (i - 0.5f) / count * MathF.Tau + gap, to = (i + 0.5f) / count * MathF.Tau - gap;
                Vector2 middle = OnRing((inner + outer) / 2, (from + to) / 2);
                if (Garden(middle) < 0.1f) continue;
                ShapeBuilder b = _pieces.At(middle).Paint(SlateAt(middle) * Between(0.95f, 1.04f));
                List<Vector2> slab = CutToCourt([OnRing(inner, from), OnRing(outer, from), OnRing(outer, to), OnRing(inner, to)]);
                for (int k = 2; k < slab.Count; k++) b.Triangle(Raise(slab[0], 0.03f), Raise(slab[k - 1], 0.03f), Raise(slab[k], 0.03f));
            }
        }
    }

    /// <summary>What is left of a slab within the line of light.</summary>
    private static List<Vector2> CutToCourt(List<Vector2> slab)
    {
        const float inset = 0.55f, slope = 0.7071f;
        foreach ((float x, float z, float reach) in (ReadOnlySpan<(float, float, float)>)
            [(1, 0, CourtWidth), (-1, 0, CourtWidth), (0, 1, CourtHeight), (0, -1, CourtHeight),
             (slope, slope, CourtDiagonal * slope), (-slope, slope, CourtDiagonal * slope), (slope, -slope, CourtDiagonal * slope), (-slope, -slope, CourtDiagonal * slope)])
        {
            List<Vector2> rest = [];
            for (int i = 0; i < slab.Count; i++)
            {
                (Vector2 a, Vector2 b) = (slab[i], slab[(i + 1) % slab.Count]);
                float left = Vector2.Dot(a, new Vector2(x, z)) - reach + inset, right = Vector2.Dot(b, new Vector2(x, z)) - reach + inset;
                if (left <= 0) rest.Add(a);
                if (left * right < 0) rest.Add(Vector2.Lerp(a, b, left / (left - right)));
            }
            slab = rest;
        }
        return slab;
    }

    /// <summary>The dark sun: most blows fall on its disc. The point itself covers it until somebody fights there.</summary>
    private void LaySun()
    {
        ShapeBuilder b = _pieces.At(0, 0);
        b.Paint(0x393a57).At(0, 0.05f, 0).Lathe(32, (DiscRadius, 0), (1.1f, 0));
        b.Paint(0x7c5238).At(0, 0.05f, 0).Lathe(48, (DiscRadius + 0.55f, 0), (DiscRadius + 0.5f, 0.03f), (DiscRadius + 0.05f, 0.03f), (DiscRadius, 0));
        for (int i = 0; i < Rays * 2; i++)
        {
            float from = (i - 0.42f) * MathF.PI / Rays, to = (i + 0.42f) * MathF.PI / Rays, inner = DiscRadius + 0.17f, outer = DiscRadius + 0.38f;
            b.Paint(_amber, 0.9f).Quad(Raise(OnRing(inner, from), 0.09f), Raise(OnRing(outer, from), 0.09f), Raise(OnRing(outer, to), 0.09f), Raise(OnRing(inner, to), 0.09f));
        }
        for (int i = 0; i < Rays; i++)
        {
            float angle = i * MathF.Tau / Rays, half = MathF.PI / Rays * 0.82f;
            LayRay(angle, half * 0.8f, 1.4f, 3.5f, 0x42456a, 0x3b3d5e);
            if (Garden(OnRing(ShortRay, angle)) < 0) continue;
            LayRay(angle, half, CrownRadius - 0.1f, i % 2 == 0 ? LongRay : ShortRay, 0xa87640, 0x7c5238);
        }
    }

    /// <summary>Folded along its middle, so that one half lies in the light; it fades towards its tip.</summary>
    private void LayRay(float angle, float halfAngle, float from, float to, uint light, uint dark)
    {
        const float height = 0.06f, faded = 0.55f;
        ShapeBuilder b = _pieces.At(OnRing((from + to) / 2, angle));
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
        b.Paint(Vector3.Lerp(side, Palette.Rgb(0x565b74), 0.88f) * 0.95f).At(middle * s, 0.045f, 0).Lathe(32, (2.9f, 0), (0, 0));
        b.Paint(side, 0.7f).At(middle * s, 0.05f, 0).Lathe(40, (2.9f, 0), (2.85f, 0.02f), (2.75f, 0.02f), (2.7f, 0));
        for (int i = 0; i < 4; i++)
            b.Paint(side * 0.75f, 0.1f).At(middle * s, 0.06f, 0).Turn(0, i * 90, 0).At(0, 0, 1.75f).Turn(-90, 0, 0).Plate(0.02f, 0, (0, -0.6f), (0.4f, 0), (0, 0.6f), (-0.4f, 0));
    }

    /// <summary>Tall grass grows where one can hide, and runs out into low grass and flowers.</summary>
    private void PlantGarden(Vector2 middle, Vector2 size)
    {
        ShapeBuilder b = _pieces.At(middle);
        Scenery.Bush(b, middle.X, middle.Y, size.X, size.Y, _tallGrass);
        for (int i = 0; i < 420; i++)
        {
            Vector2 p = middle + new Vector2(Between(-1, 1) * (size.X / 2 + 1.8f), Between(-1, 1) * (size.Y / 2 + 1.4f));
            float way = Garden(p), outside = Outline.Box(p, middle.X, middle.Y, size.X / 2, size.Y / 2);
            if (way > 0.1f || outside < -0.1f || Court(p) > -0.6f) continue;
            if (i % 17 == 0) Scenery.Flower(b, Raise(p, 0), b.Pick(0xf7a8c4u, 0xfff0d0u, 0xffc36au));
            else
                b.Shade(0, 0.5f, 0.6f).Paint(b.Pick(_tallGrass)).At(p.X, 0, p.Y).Turn(Between(-18, 18), Between(0, 360), Between(-18, 18))
                    .Lathe(3, (0.13f, 0), (0, Between(0.7f, 1) * MathF.Max(0.3f, 0.9f - outside * 0.6f))).NoShade();
        }
    }

    private static Vector2 OnRing(float radius, float angle) => new(MathF.Sin(angle) * radius, MathF.Cos(angle) * radius);

    private static Vector3 Raise(Vector2 p, float height) => new(p.X, height, p.Y);
}
