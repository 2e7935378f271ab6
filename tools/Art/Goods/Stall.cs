using Valley.BattleView;

namespace Valley.Art;

/// <summary>The stall of the lucky market, with the one who keeps it.</summary>
public static class Stall
{
    private const float Width = 2.3f, Height = 0.78f;

    public static ShapeBuilder Make()
    {
        ShapeBuilder b = new ShapeBuilder(6).Shade(0, 0.5f, 0.72f);
        b.Paint(Palette.Wood).At(0, Height / 2, 0).Box(Width, Height, 0.9f, 0.03f);
        // The cloth of the awning hangs down in front.
        uint[] cloth = [0xff6f5c, 0xfff0d8];
        const int stripes = 9;
        for (int i = 0; i < stripes; i++)
            b.Paint(cloth[i % 2]).At((i - (stripes - 1) / 2f) * Width / stripes, Height - 0.22f, 0.46f)
                .Plate(0.05f, 0, (-0.125f, 0.22f), (-0.125f, -0.14f), (0, -0.24f), (0.125f, -0.14f), (0.125f, 0.22f));
        b.Paint(0xc98a4e).At(0, Height + 0.04f, 0.04f).Box(Width + 0.16f, 0.1f, 1.08f, 0.03f);
        b.At(0.05f, 0.1f, -0.9f).Turn(0, 6, 0).Add(Squirrels.Walnuts(), SideColors.Neutral, "idle", 0.2f);
        Lay(b, -0.86f, 0.3f, 0.52f, "item_clover");
        Lay(b, 0.9f, 0.26f, 0.56f, "item_cloud");
        Lay(b, 0.44f, 0.44f, 0.3f, "item_gold_2");
        return b;
    }

    private static void Lay(ShapeBuilder b, float x, float z, float size, string goods)
    {
        Figure thing = Figure.Still(Goods.All.First(one => one.Name == goods).Make());
        b.At(x, Height + 0.09f, z).Stretch(size).Add(thing, SideColors.Neutral);
    }
}
