/*
 * Two tables tie picture names to the code that makes them: things give a single shape, people
 * give figures to be shown together. The entries hold functions, so a shape or figure is built
 * when its entry is called, not when the table is set up. Some makers are borrowed from other
 * classes, and the rest are below, where each fills a fresh builder through Standing. Changing a
 * borrowed shape therefore changes the picture here too.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>What players are asked to do, each as the thing or the people it is about, by the name of its picture.</summary>
public static class Deeds
{
    /// <summary>Things stand alone and fill their picture.</summary>
    public static readonly (string Name, Func<ShapeBuilder> Make)[] Things =
    [
        ("calendar", Calendar), ("swords", Swords), ("trophy", () => Standing(b => Indoors.Cup(b, Vector3.Zero, 1))), ("crown", () => Standing(b => Signs.Crown(b.At(0, 0.3f, 0), 0.6f))),
        ("skull", Skull), ("tower", Keepsakes.Tower), ("flame", Fires.Campfire), ("leaf", Emblems.Leaf), ("cloud", Emblems.Swords), ("shop", Stall.Make),
        ("chest", () => Chests.All[0].Make(true)), ("pass", () => Good("item_ribbon")), ("flag", Flag), ("pouch", () => Good("item_pouch_hero")),
    ];

    /// <summary>People stand beside each other, the first one before the others.</summary>
    public static readonly (string Name, Func<Figure>[] Who)[] People =
    [
        ("friends", [Vanguards.Knight, Marksmen.Ranger]), ("team", [Guardians.Bull, Mages.Wizard, Assassins.Cat]), ("pet", [Foxes.RedFox]),
    ];

    /// <summary>
    /// The builder is passed to make and the same one is returned. It opens no group itself, so
    /// each shape lifts itself off the ground. Groups opened inside make have ended by the time it
    /// returns.
    /// </summary>
    private static ShapeBuilder Standing(Action<ShapeBuilder> make)
    {
        ShapeBuilder b = new(4);
        make(b);
        return b;
    }

    /// <summary>
    /// The name must match an entry of Goods.All exactly. First throws if there is none, and only
    /// when the picture is made, since the entries call this late.
    /// </summary>
    private static ShapeBuilder Good(string name) => Goods.All.First(good => good.Name == name).Make();

    private static ShapeBuilder Calendar() => Standing(b =>
    {
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.55f, 0).Turn(-8, -16, 0).Group();
        b.Paint(Palette.White).Box(0.94f, 0.96f, 0.12f, 0.04f);
        b.Paint(0xe0484e).At(0, 0.4f, 0.01f).Box(0.98f, 0.26f, 0.15f, 0.04f);
        foreach (int side in Palette.Both) b.Paint(Palette.Steel).At(0.26f * side, 0.54f, 0.04f).Box(0.07f, 0.2f, 0.16f, 0.02f);
        // Twelve days in four columns and three rows; i / 4 is whole division and gives the row.
        // Day 6 is column 2, row 1, so it lies at x 0.105, y -0.08 and is the golden one.
        for (int i = 0; i < 12; i++)
            b.Paint(i == 6 ? Palette.Gold : 0x9fb4e8u).At((i % 4 - 1.5f) * 0.21f, 0.13f - i / 4 * 0.21f, 0.07f).Box(0.15f, 0.15f, 0.04f, 0.01f);
    });

    private static ShapeBuilder Swords() => Standing(b =>
    {
        // The sign of side leans the swords opposite ways and also sets them at different depths,
        // so that one passes before the other where they cross.
        foreach (int side in Palette.Both)
        {
            using ShapeBuilder.GroupEnd _ = b.At(0, 0.6f, 0.06f * side).Turn(0, 0, 42 * side).Group();
            b.Paint(0xdfe8ff, 0.1f).Plate(0.08f, 0.7f, (-0.1f, -0.3f), (0.1f, -0.3f), (0.12f, 0.62f), (0, 0.82f), (-0.12f, 0.62f));
            // Each At counts from the group, not from the shape before it, so the ball is at -0.7
            // and the grip below fills the space up to the guard.
            b.Paint(Palette.Gold).At(0, -0.34f, 0).Box(0.46f, 0.1f, 0.16f, 0.03f).At(0, -0.7f, 0).Ball(0.09f, 1);
            b.Paint(side < 0 ? 0x3468c8u : 0xc8383cu).At(0, -0.52f, 0).Lathe(6, (0.055f, -0.14f), (0.055f, 0.14f));
        }
    });

    private static ShapeBuilder Skull() => Standing(b =>
    {
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.6f, 0).Turn(0, -14, 0).Group();
        b.Paint(0xf2ead8).At(0, 0.08f, 0).Box(0.94f, 0.74f, 0.8f, 0.18f).At(0, -0.36f, 0.08f).Box(0.56f, 0.3f, 0.56f, 0.06f);
        // The paint stays until the next Paint, so eyes, nose and teeth all share it. Their depths
        // follow the front faces: 0.4 for the head, 0.36 for the jaw (0.08 + 0.28).
        b.Paint(Palette.Ink);
        foreach (int side in Palette.Both) b.At(0.22f * side, 0.02f, 0.4f).Turn(0, 0, 8 * side).Box(0.25f, 0.25f, 0.06f, 0.03f);
        b.At(0, -0.2f, 0.4f).Box(0.1f, 0.12f, 0.05f, 0.01f);
        for (int i = -1; i <= 1; i++) b.At(0.15f * i, -0.42f, 0.36f).Box(0.03f, 0.16f, 0.03f, 0);
    });

    private static ShapeBuilder Flag() => Standing(b =>
    {
        b.Paint(0x9aa6c8).Lathe(10, (0, 0), (0.36f, 0), (0.32f, 0.12f), (0, 0.12f));
        b.Paint(Palette.Wood).Lathe(6, (0.045f, 0), (0.045f, 1.42f));
        b.Paint(Palette.Gold).At(0, 1.46f, 0).Ball(0.08f, 1);
        // The corner at 0.58 lies between two at 0.78 and cuts the notch. The cloth ends at 1.36,
        // just under the top of the pole at 1.42.
        b.Paint(0x3f8af0).At(0.02f, 1.02f, 0).Plate(0.05f, 0, (0, -0.28f), (0.78f, -0.2f), (0.58f, 0.06f), (0.78f, 0.32f), (0, 0.34f));
    });
}
