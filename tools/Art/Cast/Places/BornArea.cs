/*
 * Builds the flat court as one still figure, with x along its long side and z along its short one.
 * Make lays the joint bed first, then verge, slabs and border, lets the Spring fill the pool, and
 * finally sets posts and banners. The Spring supplies colours and pool, while the builder's
 * Between and Pick vary sizes, places and shades. Posts and banners change the builder's shading
 * for themselves and put back the values Make began with. Overgrow serves both slabs and kerbs
 * wherever a stone is missing.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>
/// Where the heroes of a side come from: a court around the spring that heals them and burns everybody else. It is flat, for it is
/// walked on; +z looks towards the enemy, and only behind its back edge something stands.
/// </summary>
public static class BornArea
{
    /// <summary>
    /// Width runs along x from -8 to 8, Length along z from -4 to 4. Top is the height of the
    /// paving; the joint bed ends at 0.08, so slabs at 0.09 cover it and the gaps between them show
    /// it.
    /// </summary>
    private const float Width = 16, Length = 8, Top = 0.09f;

    public static Figure Make(Spring spring)
    {
        ShapeBuilder b = new ShapeBuilder(9).Shade(0, 0.2f, 0.66f);
        b.Paint(spring.Joint).At(0, 0.03f, 0).Box(Width - 0.5f, 0.1f, Length - 0.5f, 0.03f);
        GrowVerge(b, spring);
        LayFlags(b, spring);
        LayBorder(b, spring);
        // The group raises the origin to the paving, so FillPool can measure its heights from
        // there.
        using (b.At(0, Top, 0).Group()) spring.FillPool(b);
        foreach (int s in Palette.Both)
            foreach (int e in Palette.Both) RaisePost(b, s * (Width / 2 - 0.4f), e * (Length / 2 - 0.4f));
        // All banners stand at z = -3.55, along the back edge, and the middle between -2.6 and 2.6
        // stays open.
        foreach (float x in (float[])[-5.2f, -2.6f, 2.6f, 5.2f]) RaiseBanner(b, x, 0.45f - Length / 2);
        return Figure.Still(b, 1);
    }

    /// <summary>Rows of unlike slabs. Where one is lost, grass grows.</summary>
    private static void LayFlags(ShapeBuilder b, Spring spring)
    {
        const float row = 0.94f, gap = 0.035f, side = Width / 2 - 0.95f, end = Length / 2 - 0.95f;
        // Rows run from -3.05 in steps of 0.94. The 0.1 taken off the limit keeps a sliver of a
        // row from starting at the edge; the last one starts at 2.59 and is cut to fit.
        for (float z = -end; z < end - 0.1f; z += row)
            for (float x = -side, width; x < side - 0.1f; x += width)
            {
                // The loop steps by this width, so it has to be set before any continue.
                width = b.Between(0.8f, 1.7f);
                // A rest too narrow for a slab of its own goes to this one, and a slab that would
                // stick out is cut. At x = 5 a width of 1.5 leaves 0.55, so it becomes 2.05; at x
                // = 6.4 a width of 1.2 becomes 0.65. Either way the row ends exactly at the side.
                if (side - x - width < 0.6f) width = side - x;
                Vector2 middle = new(x + width / 2, z + row / 2);
                // Leaves room for the pool. The slab's middle decides, not its corners, so slabs
                // may reach a little under the pool's rim.
                if (middle.Length() < Spring.Radius - 0.3f) continue;
                if (Noise.At(middle, 1.7f, 3) < 0.15f)
                {
                    Overgrow(b, spring, new Vector3(middle.X, Top - 0.01f, middle.Y), width, row);
                    continue;
                }
                // Cuts the last row at the end of the paving: min(3.53, 3.05) - 0.035 = 3.015. The
                // small random height keeps neighbouring slabs from looking like one sheet.
                float far = MathF.Min(z + row, end) - gap, high = Top + b.Between(0, 0.012f);
                Vector3 a = new(x + gap, high, z + gap), c = new(x + width - gap, high, far);
                Vector3 color = Palette.Rgb(b.Pick(spring.Stones)) * b.Between(0.93f, 1.04f);
                // One of the six choices gives a cracked slab, the others a whole one. The corners
                // run so that the quad faces upwards; Crack keeps the same order.
                if (b.Pick(0, 1, 2, 3, 4, 5) > 0) b.Paint(color).Quad(a, a with { Z = c.Z }, c, c with { Z = a.Z });
                else Crack(b, a, c, color);
            }
    }

    /// <summary>
    /// Fills the place of a missing stone with a moss patch sized by its shorter side, then two
    /// bits of stone and two tufts scattered over it.
    /// </summary>
    private static void Overgrow(ShapeBuilder b, Spring spring, Vector3 middle, float width, float length)
    {
        Scenery.Slab(b, middle, MathF.Min(width, length) * 1.25f, Palette.Rgb(spring.Moss));
        for (int i = 0; i < 4; i++)
        {
            Vector3 at = middle + new Vector3(b.Between(-0.45f, 0.45f) * width, 0.01f, b.Between(-0.4f, 0.4f) * length);
            if (i < 2) Scenery.Slab(b, at, b.Between(0.35f, 0.55f), Palette.Rgb(b.Pick(spring.Stones)) * 0.95f);
            else Scenery.Tuft(b, at, spring.Tuft, spring.ShadedTuft);
        }
    }

    /// <summary>
    /// Splits the slab from its near to its far edge. Both ends of the crack are drawn separately
    /// between 30 and 70 percent of the width, so it runs askew but stays clear of the corners. The
    /// halves stop 0.02 before and 0.03 after it, which leaves a gap of 0.05; the second is a
    /// little darker to set it off.
    /// </summary>
    private static void Crack(ShapeBuilder b, Vector3 a, Vector3 c, Vector3 color)
    {
        float near = float.Lerp(a.X, c.X, b.Between(0.3f, 0.7f)), far = float.Lerp(a.X, c.X, b.Between(0.3f, 0.7f));
        b.Paint(color).Quad(a, a with { Z = c.Z }, c with { X = far - 0.02f }, a with { X = near - 0.02f });
        b.Paint(color * 0.94f).Quad(a with { X = near + 0.03f }, c with { X = far + 0.03f }, c, c with { Z = a.Z });
    }

    /// <summary>A line of the side's colour between two rows of small stones, and a channel of the spring along it.</summary>
    private static void LayBorder(ShapeBuilder b, Spring spring)
    {
        foreach (int s in Palette.Both)
        {
            b.PaintSide(1, 0.4f).At(s * (Width / 2 - 0.8f), Top, 0).Box(0.13f, 0.05f, Length - 1.5f, 0.02f);
            b.PaintSide(1, 0.4f).At(0, Top, s * (Length / 2 - 0.8f)).Box(Width - 1.5f, 0.05f, 0.13f, 0.02f);
            b.Paint(spring.Water, 0.5f).At(s * (Width / 2 - 1.1f), Top + 0.01f, 0).Box(0.34f, 0.04f, Length - 1.9f, 0);
            b.Paint(spring.Water, 0.5f).At(0, Top + 0.01f, s * (Length / 2 - 1.1f)).Box(Width - 1.9f, 0.04f, 0.34f, 0);
            for (float x = 0.4f - Width / 2; x < Width / 2; x += 0.8f) Kerb(x, s * (Length / 2 - 0.37f), 0.72f, 0.62f);
            // The kerbs along x already fill the corners, so these run only from -2.8 to 2.8;
            // another at 3.6 would stand in a corner stone.
            for (float z = 1.2f - Length / 2; z < Length / 2 - 0.8f; z += 0.8f) Kerb(s * (Width / 2 - 0.37f), z, 0.62f, 0.72f);
        }

        void Kerb(float x, float z, float width, float length)
        {
            if (b.Pick(0, 1, 2, 3, 4, 5) == 0)
            {
                Overgrow(b, spring, new Vector3(x, Top, z), width, length);
                return;
            }
            b.Paint(Palette.Rgb(b.Pick(spring.Kerbs)) * b.Between(0.94f, 1.04f))
                .At(x + b.Between(-0.09f, 0.09f), 0.05f, z + b.Between(-0.09f, 0.09f)).Turn(b.Between(-4, 4), b.Between(-7, 7), b.Between(-4, 4))
                .Box(width * b.Between(0.9f, 1.08f), b.Between(0.18f, 0.32f), length * b.Between(0.9f, 1.08f), 0, 0.92f, 0.92f);
        }
    }

    /// <summary>Earth that the rain has washed against the kerb, and what grows on it: without it the court ends like a sheet of paper.</summary>
    private static void GrowVerge(ShapeBuilder b, Spring spring)
    {
        // Each sign covers one long and one short edge. At the front, s > 0, the patches are
        // further apart and about half the size.
        foreach (int s in Palette.Both)
        {
            // Ahead lies the pavement of the base: less grows there.
            for (float x = -Width / 2; x <= Width / 2; x += s > 0 ? 0.85f : 0.55f) Grow(x, s * Length / 2, s > 0 ? 0.55f : 1);
            for (float z = -Length / 2; z <= Length / 2; z += 0.55f) Grow(s * Width / 2, z, 1);
        }

        void Grow(float x, float z, float size)
        {
            Vector3 at = new(x + b.Between(-0.2f, 0.2f), 0.015f, z + b.Between(-0.2f, 0.2f));
            Scenery.Slab(b, at, b.Between(0.6f, 1.15f) * size, Palette.Rgb(b.Pick(spring.Earth)));
            Vector3 beside = at + new Vector3(b.Between(-0.35f, 0.35f), 0.02f, b.Between(-0.35f, 0.35f));
            // Choice 0 puts a stone beside the earth, 1 to 3 a tuft, and 4 leaves the earth bare.
            switch (b.Pick(0, 1, 2, 3, 4))
            {
                case 0: b.Paint(b.Pick(0x9a9c9eu, 0x8d9088u)).At(beside).Turn(0, b.Between(0, 90), 0).Stretch(1, 0.6f, 1).Ball(b.Between(0.1f, 0.22f), 0, 0.25f); break;
                case 1 or 2 or 3: Scenery.Tuft(b, beside, spring.Tuft, spring.ShadedTuft); break;
            }
        }
    }

    private static void RaisePost(ShapeBuilder b, float x, float z)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, 0.05f, z).Group();
        // Shading belongs to the builder and is not left to the group's end here, so the last line
        // sets it back. Those values must match the ones in Make, or later shapes are shaded
        // differently.
        b.Shade(0, 0.6f, 0.62f);
        b.Paint(Palette.DarkStone).Lathe(8, (0.46f, 0), (0.4f, 0.14f), (0.26f, 0.2f));
        b.Paint(Palette.Stone).Lathe(8, (0.26f, 0.2f), (0.2f, 0.72f), (0.32f, 0.84f));
        b.Paint(Palette.Gold).Lathe(8, (0.32f, 0.84f), (0.32f, 0.92f), (0.16f, 0.96f));
        b.PaintSide(1.1f, 1.5f).At(0, 1.2f, 0).Lathe(5, (0, -0.26f), (0.17f, 0), (0, 0.34f));
        b.Shade(0, 0.2f, 0.66f);
    }

    /// <summary>Hangs across the view, which looks along the short side of the court.</summary>
    private static void RaiseBanner(ShapeBuilder b, float x, float z)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, 0.05f, z).Turn(0, 90, 0).Group();
        b.Shade(0, 1.2f, 0.66f);
        b.Paint(Palette.DarkStone).Lathe(6, (0.28f, 0), (0.2f, 0.16f), (0, 0.18f));
        b.Paint(Palette.DarkWood).Lathe(5, (0.06f, 0), (0.05f, 2.3f));
        // The second At counts from the group's origin again, not from the knob: the bar hangs at
        // 2.1, just above the cloth, whose upper edge is at 1.5 + 0.56 = 2.06.
        b.Paint(Palette.Gold).At(0, 2.3f, 0).Lathe(5, (0, -0.06f), (0.11f, 0.05f), (0, 0.24f)).At(0.36f, 2.1f, 0).Box(0.8f, 0.07f, 0.07f, 0);
        // The lower edge rises to -0.3 between points at -0.5 and -0.62, which gives the cloth two
        // uneven tails.
        b.PaintSide().At(0.4f, 1.5f, 0).Plate(0.04f, 0, (-0.3f, 0.56f), (-0.3f, -0.5f), (-0.02f, -0.3f), (0.3f, -0.62f), (0.3f, 0.56f));
        b.Paint(Palette.Gold).At(0.4f, 1.62f, 0).Turn(0, 0, 45).Box(0.22f, 0.22f, 0.06f, 0);
        b.Shade(0, 0.2f, 0.66f);
    }
}
