/*
 * Builds a night meadow in three builders: the ground, the clover, and a last one for fireflies
 * and woods. The overrides give view, light and lamps as plain values, and Build makes the shapes
 * anew on each call.
 */
using System.Numerics;
using Valley.BattleView;

namespace Valley.Art;

/// <summary>A hill full of clover, where fireflies dance.</summary>
internal sealed class WishingHill : Place
{
    public override Vector3 LookAt => new(0, 4.2f, 5);

    public override float Lift => -1.3f;

    public override (uint Top, uint Bottom) Sky => (0x0A1A3E, 0x3A8E9E);

    public override uint Evening => 0x33506C;

    public override IReadOnlyList<Lamp> Lamps =>
        [new(new Vector3(1.2f, 2.4f, 6), 8, 0xFFF0A0), new(new Vector3(-8, 1.6f, 5), 4, 0xE8FF9A), new(new Vector3(8.6f, 1.6f, 5), 4, 0xE8FF9A)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(71), clovers = new(72), far = new(73);
        NightGround.Meadow(ground, _ => 1);
        Figure clover = Figure.Still(Charms.All[0]());
        for (int i = 0; i < 130; i++)
        {
            // The spot is drawn first because the meadow's height is asked at the same x and z;
            // otherwise the clover would float or sink.
            float x = clovers.Between(-12, 12), z = clovers.Between(-1, 14);
            clovers.At(x, NightGround.HeightAt(x, z), z).Turn(clovers.Between(-14, 14), 180 + clovers.Between(-50, 50), clovers.Between(-14, 14))
                .Stretch(clovers.Between(0.3f, 0.75f)).Add(clover, SideColors.Neutral);
        }
        // Zero splits leave twenty faces to a ball, so 70 fireflies cost 1,400 triangles.
        for (int i = 0; i < 70; i++) far.Paint(0xf4ff9a, 1.8f).At(far.Between(-11, 11), far.Between(0.6f, 4.5f), far.Between(1, 14)).Ball(far.Between(0.03f, 0.07f), 0);
        NightGround.Woods(far, 17, 28, 44, Scenery.Meadow, Scenery.Dusk);
        return [ground, clovers, far];
    }
}
