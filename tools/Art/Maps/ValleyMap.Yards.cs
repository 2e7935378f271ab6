using System.Numerics;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Art;

/// <summary>The floors around what a side has built. Everybody fights and walks here: all of them are flat.</summary>
public sealed partial class ValleyMap
{
    private const float YardFrom = 3.9f, YardTo = 8.6f, PadTo = 2.95f;

    /// <summary>Cool stones in the woods of one side, warm ones in the autumn of the other.</summary>
    private static uint FieldOf(int half) => half > 0 ? 0x6b7681u : 0x85796bu;

    private static Vector3 Tint(uint stone, int half, float share)
    {
        Color side = half > 0 ? SideColors.Blue : SideColors.Red;
        return Vector3.Lerp(Palette.Rgb(stone), new Vector3(side.R, side.G, side.B), share);
    }

    /// <summary>Shields around the base, within a band in the colour of its side.</summary>
    private void PaveYard(Vector2 middle, int half)
    {
        const int shields = 12;
        const float fieldTo = 6.75f, bandTo = 7.2f, way = MathF.Tau / shields;
        uint field = FieldOf(half);
        for (int i = 0; i < shields; i++)
        {
            float angle = i * way;
            ShapeBuilder b = Of(middle, 6, angle, out ShapeBuilder.GroupEnd group);
            using ShapeBuilder.GroupEnd _ = group;
            b.Paint(Palette.Rgb(field) * (i % 2 == 0 ? 1 : 0.9f));
            Sectors.Lay(b, YardFrom, fieldTo, angle - way / 2, angle + way / 2, Floor);
            b.Paint(Palette.Rgb(field) * 0.68f);
            Sectors.Lay(b, fieldTo, bandTo, angle - way / 2, angle + way / 2, Floor);
            b.Paint(Tint(field, half, 0.72f), 0.2f);
            Sectors.Lay(b, fieldTo + 0.12f, bandTo - 0.12f, angle - way / 2 + 0.04f, angle + way / 2 - 0.04f, Floor + 0.012f);
            bool isLarge = i % 2 == 0;
            LayShield(b, angle, YardFrom, isLarge ? 6.65f : 6.1f, isLarge ? 0.2f : 0.13f, isLarge ? Tint(field, half, 0.42f) : Palette.Rgb(0xb09a6c));
        }
        LayRing(middle, bandTo + Joint, 8, 16, _limestone);
        LayRim(middle, YardTo, _kerb);
    }

    /// <summary>A long plate that looks away from the middle, with a light half and a shaded one.</summary>
    private static void LayShield(ShapeBuilder b, float angle, float from, float to, float wide, Vector3 color)
    {
        const float high = Floor + 0.014f;
        float shoulder = float.Lerp(from, to, 0.62f);
        Vector3 near = Sectors.On(from, angle, high), far = Sectors.On(to, angle, high);
        b.Paint(color).Triangle(near, Sectors.On(shoulder, angle - wide, high), far);
        b.Paint(color * 0.82f).Triangle(near, far, Sectors.On(shoulder, angle + wide, high));
    }

    /// <summary>Eight slabs around a tower, a gem of its side between any two of them.</summary>
    private void PavePad(Vector2 middle, int half)
    {
        const int slabs = 8;
        const float from = 1.4f, to = 2.4f, way = MathF.Tau / slabs;
        uint field = FieldOf(half);
        for (int i = 0; i < slabs; i++)
        {
            ShapeBuilder b = Of(middle, 2, i * way, out ShapeBuilder.GroupEnd group);
            using ShapeBuilder.GroupEnd _ = group;
            b.Paint(Palette.Rgb(field) * (i % 2 == 0 ? 1 : 0.92f));
            Sectors.Lay(b, from, to, i * way + 0.02f, (i + 1) * way - 0.02f, Floor);
            LayShield(b, i * way, 1.75f, 2.36f, 0.12f, Tint(field, half, 0.6f));
        }
        LayRim(middle, PadTo, _kerb);
    }

    /// <summary>Around the shafts of the point's own towers lies a wheel of the same machine. Grass grows between its teeth.</summary>
    private void PaveGear(Vector2 middle)
    {
        const int teeth = 12;
        const float wheelTo = 2.3f, way = MathF.Tau / teeth;
        for (int i = 0; i < teeth; i++)
        {
            float angle = i * way;
            ShapeBuilder b = Of(middle, 2, angle, out ShapeBuilder.GroupEnd group);
            using ShapeBuilder.GroupEnd _ = group;
            Vector3 tooth = Sectors.On(PadTo - 0.3f, angle + way / 2, 0);
            b.Paint(Grass(middle + new Vector2(tooth.X, tooth.Z)));
            Sectors.Lay(b, wheelTo, PadTo + 0.1f, angle, angle + way, Floor - 0.01f);
            b.Paint(i % 2 == 0 ? 0x7d7059u : 0x746852u);
            Sectors.Lay(b, 1.4f, wheelTo, angle, angle + way, Floor);
            b.Paint(0x8f7d5c);
            b.Quad(Sectors.On(wheelTo, angle + 0.08f, Floor), Sectors.On(2.85f, angle + 0.13f, Floor), Sectors.On(2.85f, angle + way - 0.13f, Floor), Sectors.On(wheelTo, angle + way - 0.08f, Floor));
            b.Paint(0x4f4a42);
            Sectors.Lay(b, 1.78f, 1.92f, angle + 0.05f, angle + way - 0.05f, Floor + 0.012f);
        }
    }
}
