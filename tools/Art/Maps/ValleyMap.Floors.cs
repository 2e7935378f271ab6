using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>What round floors are made of: few large stones, and a rim into which the meadow grows.</summary>
public sealed partial class ValleyMap
{
    private const float Floor = 0.025f, Joint = 0.045f;

    private static readonly uint[] _limestone = [0x9c9178, 0x92886f, 0xa39980, 0x8d8672];

    /// <summary>The piece of ground at a place of a round floor, which is told from the middle of that floor.</summary>
    private ShapeBuilder Of(Vector2 middle, float radius, float angle, out ShapeBuilder.GroupEnd group)
    {
        Vector3 p = Sectors.On(radius, angle, 0);
        ShapeBuilder b = _pieces.At(middle.X + p.X, middle.Y + p.Z);
        group = b.At(middle.X, 0, middle.Y).Group();
        return b;
    }

    /// <summary>One ring of slabs. Some have cracked.</summary>
    private void LayRing(Vector2 middle, float from, float to, int count, uint[] stones)
    {
        float way = MathF.Tau / count, turn = Between(0, way);
        for (int i = 0; i < count; i++)
        {
            float gap = Joint / to, start = turn + i * way + gap, end = start + way - gap * 2;
            ShapeBuilder b = Of(middle, (from + to) / 2, (start + end) / 2, out ShapeBuilder.GroupEnd group);
            using (group)
            {
                Vector3 color = Palette.Rgb(stones[i % stones.Length]) * Between(0.97f, 1.03f);
                if (_random.Next(4) > 0)
                {
                    b.Paint(color);
                    Sectors.Lay(b, from, to, start, end, Floor);
                    continue;
                }
                float near = float.Lerp(start, end, Between(0.3f, 0.7f)), far = float.Lerp(start, end, Between(0.3f, 0.7f)), crack = gap * 0.8f;
                b.Paint(color).Quad(Sectors.On(from, start, Floor), Sectors.On(to, start, Floor), Sectors.On(to, far - crack, Floor), Sectors.On(from, near - crack, Floor));
                b.Paint(color * 0.93f).Quad(Sectors.On(from, near + crack, Floor), Sectors.On(to, far + crack, Floor), Sectors.On(to, end, Floor), Sectors.On(from, end, Floor));
            }
        }
    }

    /// <summary>Kerbstones, some of them sunk or lost: there the meadow comes in.</summary>
    private void LayRim(Vector2 middle, float radius, uint[] stones)
    {
        const float length = 1.15f, width = 0.6f;
        int count = (int)(MathF.Tau * radius / length);
        for (int i = 0; i < count; i++)
        {
            float angle = (i + Between(-0.06f, 0.06f)) * MathF.Tau / count;
            Vector3 at = Sectors.On(radius - width / 2, angle, 0);
            Vector2 p = middle + new Vector2(at.X, at.Z);
            if (OfBothHalves(p, Born) < 0.4f) continue;
            if (Noise.At(p, 2.4f, 41) < 0.3f)
            {
                Overgrow(middle + new Vector2(at.X, at.Z) * Between(0.94f, 1), Between(0.75f, 1.25f));
                continue;
            }
            ShapeBuilder b = _pieces.At(p);
            b.Shade(-0.05f, 0.2f, 0.78f).Paint(Palette.Rgb(b.Pick(stones)) * Between(0.94f, 1.04f)).At(p.X, Between(0.01f, 0.04f), p.Y)
                .Turn(Between(-2, 2), angle * Angles.ToDegrees + Between(-4, 4), Between(-2, 2)).Box(length * Between(0.86f, 0.94f), 0.16f, width * Between(0.9f, 1.1f), 0, 0.94f, 0.9f).NoShade();
        }
    }

    /// <summary>A place where slabs are lost: grass in the colour of the meadow around it, with what grows there.</summary>
    private void Overgrow(Vector2 p, float size)
    {
        Scenery.Slab(_pieces.At(p), OnGround(p) + new Vector3(0, 0.012f, 0), size, Grass(p));
        for (int i = 0; i < 3; i++)
        {
            Vector2 at = p + Around(i * 2.4f + p.X) * size * 0.45f;
            if (i == 0 && _random.Next(2) == 0) Scenery.Flower(_pieces.At(at), OnGround(at), _pieces.At(at).Pick(0xffffffu, 0xffd24au));
            else Scenery.Tuft(_pieces.At(at), OnGround(at), 0xa4c868, 0x6f9c50);
        }
    }
}
