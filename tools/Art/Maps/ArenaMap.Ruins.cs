/*
 * Builds what surrounds the court: the lit kerb, the ruins and gates at the ends, and the growth
 * beyond. A sign s picks the half, and positions are multiplied by it, so both halves mirror each
 * other through the centre. The exception is BuildRuins, which sets low braziers in place of
 * columns where s is negative. Court and Rim give signed distances that GrowWilds uses to keep
 * each kind of growth in its own band.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>What stands around the court.</summary>
public sealed partial class ArenaMap
{
    private const uint Stone = 0x8c7c88, DarkStone = 0x564c64;

    /// <summary>A kerb, and before it a line of light: amber in the middle, at the ends in the colours of the sides.</summary>
    private void LayEdge()
    {
        // A wished length; the real one is fitted to the edge. An edge of 5 gets round(3.85) = 4
        // stones of 1.25 each.
        const float step = 1.3f;
        (float X, float Z)[] corners =
        [
            (CourtWidth, CourtWidth - CourtDiagonal), (CourtWidth, CourtDiagonal - CourtWidth),
            (CourtDiagonal - CourtHeight, CourtHeight), (CourtHeight - CourtDiagonal, CourtHeight),
        ];
        foreach (int s in Palette.Both)
            for (int i = 0; i < corners.Length; i++)
            {
                // The four corners make half of the octagon. The last edge runs to the opposite of
                // the first corner, where the other half begins, so the two halves close the ring.
                Vector2 from = new Vector2(corners[i].X, corners[i].Z) * s,
                    to = i + 1 < corners.Length ? new Vector2(corners[i + 1].X, corners[i + 1].Z) * s : -new Vector2(corners[0].X, corners[0].Z) * s;
                int count = (int)MathF.Round(Vector2.Distance(from, to) / step);
                for (int k = 0; k < count; k++) LayKerb(Vector2.Lerp(from, to, (k + 0.5f) / count), Vector2.Normalize(to - from), Vector2.Distance(from, to) / count);
            }
    }

    private void LayKerb(Vector2 at, Vector2 along, float length)
    {
        Vector2 inwards = new(-along.Y, along.X);
        // The court lies around the origin, so a direction that agrees with the place itself
        // points outwards and is turned round.
        if (Vector2.Dot(inwards, at) > 0) inwards = -inwards;
        // The box is long in z, so the angle is measured from z towards x: an edge along x gives
        // 90 degrees.
        float turn = MathF.Atan2(along.X, along.Y) / Angles.ToRadians;
        ShapeBuilder b = _pieces.At(at);
        b.Paint(Palette.Rgb(DarkStone) * Between(0.95f, 1.1f)).At(at.X, 0.1f, at.Y).Turn(Between(-2, 2), turn, Between(-2, 2)).Box(0.46f, Between(0.3f, 0.38f), length - 0.08f, 0.05f);
        Vector2 line = at + inwards * 0.42f;
        // The kerb stones are cut short by 0.08 to show joints, while the light is made 0.05
        // longer so that it runs on unbroken. Its colour starts to change at 7 from the middle and
        // is that of the side from 12.
        b.Paint(Vector3.Lerp(_amber, SideAt(at.X), Noise.Smooth((MathF.Abs(at.X) - 7) / 5)), 1.1f).At(line.X, 0.03f, line.Y).Turn(0, turn, 0).Box(0.11f, 0.08f, length + 0.05f, 0);
    }

    private void BuildRuins(int s)
    {
        for (int i = 0; i < 7; i++)
        {
            // The seven places step by 4.6 from -13.8 to 13.8. The smaller of the two limits makes
            // the row follow the straight edge in the middle and the slanted ones outside.
            float x = (i - 3) * 4.6f * s, z = MathF.Min(HalfHeight + 0.3f, CourtDiagonal + 0.5f - MathF.Abs(x)) * s;
            ShapeBuilder b = _pieces.At(x, z);
            // Near the camera nothing may hide the fight.
            if (s < 0) Brazier(b, x, z, 0.5f);
            else if (i % 2 == 0) Scenery.Column(b, x, z, 3.6f, Stone, isBroken(i));
            else Brazier(b, x, z, 1.5f);
        }
        Gate(s);
        foreach (int i in Palette.Both) Crystal(new Vector2((HalfWidth - 0.5f) * s, i * 4.6f), s);

        // Place 4 is even, so it falls to a column; an odd number here would break none.
        static bool isBroken(int i) => i == 4;
    }

    /// <summary>A bowl of fire on a foot.</summary>
    private static void Brazier(ShapeBuilder b, float x, float z, float height)
    {
        b.Shade(0, 1, 0.6f).Paint(Stone).At(x, 0, z).Lathe(6, (0.5f, -0.2f), (0.42f, 0.2f), (0.2f, 0.3f), (0.18f, height), (0, height));
        b.NoShade().Paint(0x9a6a3c).At(x, height, z).Lathe(8, (0.16f, 0), (0.52f, 0.3f), (0.56f, 0.42f), (0.44f, 0.4f), (0, 0.3f));
        b.Sway(height + 0.5f);
        b.Paint(0xff6a20, 1.1f).At(x, height + 0.3f, z).Lathe(6, (0.34f, 0), (0.44f, 0.3f), (0.24f, 0.8f), (0, 1.4f));
        // The inner flame reaches 0.28 + 0.24 = 0.52 towards negative z, the side of the camera,
        // past the 0.44 of the outer flame. Without this shift it would be hidden inside.
        b.Paint(0xffc050, 1.8f).At(x + 0.04f, height + 0.34f, z - 0.28f).Lathe(5, (0.18f, 0), (0.24f, 0.2f), (0, 0.8f));
        b.NoSway();
    }

    /// <summary>The gate through which a fighter comes, behind his born area.</summary>
    private void Gate(int s)
    {
        // The gate stands beyond the half width, its columns 2.6 to either side of the middle
        // line. The lights float above them from 3.4 to 4.7.
        float x = (HalfWidth + 0.9f) * s;
        ShapeBuilder b = _pieces.At(x, 0);
        Vector3 side = SideAt(s);
        foreach (int e in Palette.Both)
        {
            Scenery.Column(b, x, 2.6f * e, 3, Stone);
            // Each fighter sees his own gate from another side.
            foreach (int front in Palette.Both)
                b.Paint(side, 0.2f).At(x, 1.9f, 2.6f * e + 0.42f * front)
                    .Plate(0.06f, 0, (-0.3f, 0.8f), (-0.3f, -0.7f), (0, -1), (0.3f, -0.7f), (0.3f, 0.8f));
            b.Paint(side, 1.5f).At(x, 4, 2.6f * e).Lathe(5, (0, -0.6f), (0.34f, -0.05f), (0, 0.7f));
        }
    }

    private void Crystal(Vector2 at, int s)
    {
        ShapeBuilder b = _pieces.At(at);
        // The shards start 0.4 below the ground, so a tilted one shows no gap at its foot. Every
        // second one is a quarter lighter.
        for (int i = 0; i < 4; i++)
            b.Paint(Vector3.Lerp(SideAt(s), Vector3.One, i % 2 * 0.25f), 0.6f).At(at.X + Between(-0.5f, 0.5f), 0, at.Y + Between(-0.5f, 0.5f))
                .Turn(Between(-24, 24), Between(0, 360), Between(-24, 24)).Lathe(5, (0.36f, -0.4f), (0.42f, 0.9f), (0, Between(1.5f, 2.4f)));
    }

    private void GrowWilds()
    {
        // These are tries and not plants: a point that fits no band below is dropped.
        for (int i = 0; i < 900; i++)
        {
            Vector2 p = new(Between(-30, 30), Between(-24, 24));
            // Both are negative inside. Crags take the strip up to 1.9 beyond the rim; trees and
            // tufts need 1.4 of ground before it. Up to 0.7 outside the court nothing grows, which
            // keeps the kerb clear.
            float rim = Rim(p), court = Court(p);
            ShapeBuilder b = _pieces.At(p);
            // At the far edge they would hide the sky.
            if (rim > 0 && rim < 1.9f && (p.Y < HalfHeight - 1 || i % 6 == 0)) Scenery.Crag(b, OnGround(p) - new Vector3(0, 0.6f, 0), Between(0.8f, 1.6f), i % 3 == 0 ? 0x6c4c72u : 0x56426au);
            else if (rim < -1.4f && court > 1.3f && i % 9 == 0)
                Scenery.RoundTree(b, OnGround(p), Between(0.8f, 1.15f), i % 2 == 0 ? Scenery.Blossom : Scenery.Dusk);
            else if (rim < -1.4f && court > 0.7f) Scenery.Tuft(b, OnGround(p), 0xb0a060, 0x5c7450);
        }
    }
}
