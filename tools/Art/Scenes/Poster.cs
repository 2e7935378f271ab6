using System.Numerics;
using Valley.BattleView;

namespace Valley.Art;

/// <summary>Invites to an event: its place by more light, and who waits there. The headline lies over the lowest third.</summary>
/// <param name="Name">Its picture is "event_" and this.</param>
/// <param name="Daylight">Enough that one sees it from afar, and little enough that it stays the same hour.</param>
/// <param name="Make">Those who wait, around the origin. They look ahead, towards -z.</param>
public sealed record Poster(string Name, Place Place, Vector3 Daylight, Func<ShapeBuilder> Make)
{
    public static IReadOnlyList<Poster> All { get; } =
    [
        new("lucky_wheel", new WheelField(), new Vector3(0.74f, 0.62f, 0.95f), LuckyWheel), new("daily_luck", new WishingHill(), new Vector3(0.8f, 0.9f, 0.92f), DailyLuck),
        new("valley_fund", new CrystalMine(), new Vector3(0.74f, 0.84f, 1), ValleyFund), new("lucky_market", new MarketLane(), new Vector3(0.95f, 0.8f, 0.8f), LuckyMarket),
    ];

    /// <summary>The king of the toads before his wheel.</summary>
    private static ShapeBuilder LuckyWheel()
    {
        ShapeBuilder b = new(81);
        using (b.At(0, 2.2f, 2.4f).Turn(-90, 0, 0).Group()) Wheel(b);
        Put(b, Stands.Dais(), 0, 0, -0.3f, 1.35f);
        b.At(0, 0.64f, -0.3f).Turn(0, 176, 0).Stretch(1.7f).Add(Keepsakes.ToadKing(), SideColors.Neutral, "idle", 0.2f);
        Put(b, Chests.All[3].Make(true), 4, 0, 0, 1.6f);
        Put(b, Goods.Gift(0x4a8af0, 0xfff0d0), -3.1f, 0, -0.5f, 1.1f);
        Put(b, Goods.Gift(), -4.4f, 0, 0.2f, 1.5f);
        return b;
    }

    /// <summary>It lies on the ground, its middle at the origin.</summary>
    private static void Wheel(ShapeBuilder b)
    {
        const int fields = 12;
        const float radius = 2.1f, rim = radius + 0.12f, half = MathF.PI / fields;
        uint[] colors = [0x7a46e0, 0xc9a4ff, 0xf0509a, 0xffe0a0];
        for (int i = 0; i < fields; i++)
        {
            float angle = i * half * 2;
            b.Paint(colors[i % colors.Length], 0.2f).Triangle(Vector3.Zero, On(angle - half, radius), On(angle + half, radius));
            b.Paint(0xfff2c0, 1.6f).At(On(angle + half, rim) + new Vector3(0, 0.15f, 0)).Ball(0.09f, 1);
            using ShapeBuilder.GroupEnd _ = b.At(On(angle, radius * 0.76f) + new Vector3(0, 0.12f, 0)).Group();
            if (i % 2 == 0) Treasure.Coin(b, 0.26f, 0.1f);
            else Treasure.Gem(b, 0.24f);
        }
        b.Paint(Palette.Gold, 0.15f).Ring(rim, 0.16f, 48);

        static Vector3 On(float angle, float far) => new(MathF.Sin(angle) * far, 0, MathF.Cos(angle) * far);
    }

    /// <summary>Charms rise out of the well.</summary>
    private static ShapeBuilder DailyLuck()
    {
        ShapeBuilder b = new(82);
        Put(b, WishingWell.Make(), 0, 0, 1, 1.05f);
        const int charms = 8;
        for (int i = 0; i < charms; i++)
        {
            (float sin, float cos) = MathF.SinCos((i / (charms - 1f) - 0.5f) * 2.8f);
            Put(b, Charms.All[i](), sin * 5, 0.95f + cos * 2.1f, 0.6f, 0.95f);
        }
        b.At(-2.5f, 0, -0.6f).Turn(0, 158, 0).Stretch(1.35f).Add(Jumpers.Popover(), SideColors.Neutral, "idle", 0.3f);
        b.At(2.5f, 0, -0.6f).Turn(0, 204, 0).Stretch(1.35f).Add(Foxes.RedFox(), SideColors.Neutral, "idle", 0.3f);
        return b;
    }

    /// <summary>A cart full of diamonds comes out of the mountain.</summary>
    private static ShapeBuilder ValleyFund()
    {
        ShapeBuilder b = new(83);
        Put(b, Fund.Make(), 0, 0, -0.4f, 1.6f);
        Put(b, Goods.Find("item_diamonds_4"), -4.2f, 0, 1, 1.9f);
        Put(b, Goods.Find("item_diamonds_6"), 4.1f, 0, 1, 2.2f);
        return b;
    }

    /// <summary>The squirrel sells, and others have come to buy.</summary>
    private static ShapeBuilder LuckyMarket()
    {
        ShapeBuilder b = new(84);
        Put(b, Stall.Make(), 0, 0, 0.9f, 1.1f);
        Put(b, Goods.Gift(0x8a5ae0, 0xffd23c), 3.9f, 0, 0.6f, 1.4f);
        b.At(-2.7f, 0, -0.6f).Turn(0, 150, 0).Stretch(1.3f).Add(Pugs.Dumpling(), SideColors.Neutral, "idle", 0.3f);
        b.At(2.5f, 0, -0.7f).Turn(0, 205, 0).Stretch(1.3f).Add(Rodents.Popcorn(), SideColors.Neutral, "greet", 0.15f);
        return b;
    }

    private static void Put(ShapeBuilder b, ShapeBuilder thing, float x, float y, float z, float size) =>
        b.At(x, y, z).Turn(0, 180 + x * 5, 0).Stretch(size).Add(Figure.Still(thing), SideColors.Neutral);
}
