using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>The paved yard around a main base. Everybody fights and walks here: all of it is flat.</summary>
public sealed partial class ValleyMap
{
    private const float YardFrom = 3.9f, YardTo = 8.5f;

    private void PaveYard(Vector2 middle, uint[] stones, Color side)
    {
        Color stone = Color.FromRgb(stones[1]);
        uint[] dark = [.. stones.Select(one => Color.Lerp(Color.FromRgb(one), Color.Black, 0.22f).ToRgb())],
            inlay = [Color.Lerp(stone, side, 0.42f).ToRgb(), Color.Lerp(stone, side, 0.3f).ToRgb()];
        Scenery.Pave(_pieces, middle.X, middle.Y, YardFrom, 5.1f, 0.62f, stones, IsWhole);
        Scenery.Pave(_pieces, middle.X, middle.Y, 5.1f, 5.5f, 0.42f, inlay, IsWhole);
        Scenery.Pave(_pieces, middle.X, middle.Y, 5.5f, 7.9f, 0.8f, stones, IsWhole);
        Scenery.Pave(_pieces, middle.X, middle.Y, 7.9f, YardTo, 0.6f, dark, IsWhole);
        for (int i = 0; i < 8; i++) LayMedallion(middle + Around((i + 0.5f) * MathF.Tau / 8) * 6.7f, 90 - (i + 0.5f) * 45, dark[0], inlay[0], i % 2 == 0);
        Wear(middle, YardFrom, YardTo);
    }

    /// <summary>Few slabs are lost, and grass grows there.</summary>
    private static bool IsWhole(Vector2 p) => Noise.At(p, 1.3f, 41) > 0.16f;

    /// <summary>Grass in the joints, and what the wind has blown here.</summary>
    private void Wear(Vector2 middle, float from, float to)
    {
        for (int i = 0; i < 150; i++)
        {
            Vector2 p = middle + Around(Between(0, MathF.Tau)) * MathF.Sqrt(Between(from * from, to * to));
            if (OfBothHalves(p, Born) < 0) continue;
            if (!IsWhole(p) || (i % 4 == 0 && Vector2.Distance(p, middle) > to - 0.8f)) Scenery.Tuft(_pieces.At(p), OnGround(p), 0xa4bc68, 0x7e9c54);
            else if (i % 3 == 0) DropLeaf(p);
        }
    }

    /// <summary>A round plate with a star in it.</summary>
    private void LayMedallion(Vector2 p, float angle, uint rim, uint star, bool isLarge)
    {
        if (OfBothHalves(p, Born) < 0.8f) return;
        float size = isLarge ? 0.78f : 0.5f;
        using ShapeBuilder.GroupEnd _ = _pieces.At(p).At(p.X, 0.035f, p.Y).Turn(0, angle, 0).Stretch(size, 1, size).Group();
        ShapeBuilder b = _pieces.At(p);
        b.Paint(rim).Lathe(12, (1, 0), (0.84f, 0.012f));
        b.Paint(0xc9bc98).Lathe(12, (0.84f, 0.012f), (0, 0.012f));
        b.Paint(star).At(0, 0.02f, 0).Turn(-90, 0, 0).Star(4, 0.78f, 0.24f, 0.01f, 0.9f);
    }

    private void DropLeaf(Vector2 p)
    {
        ShapeBuilder b = _pieces.At(p);
        b.Paint(p.X > 0 ? b.Pick(0xe89a3cu, 0xd87838u, 0xf0c05cu) : b.Pick(0x5f9a68u, 0x86a860u, 0xb0a468u));
        b.At(p.X, 0.07f, p.Y).Turn(-90 + b.Between(-9, 9), b.Between(0, 360), 0).Plate(0.01f, 1, (0, -0.16f), (0.08f, 0), (0, 0.16f), (-0.08f, 0));
    }
}
