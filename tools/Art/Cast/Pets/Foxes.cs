/*
 * Builds both foxes from one body plan that takes three colours, so a change of shape in Fox
 * alters both. Fox works through torso, limbs, head and tail, choosing the bone before the shapes
 * it shall carry. The finished builder goes into a Figure with beast pivots and the shared clips,
 * which add a greeting and a win to the common ones.
 */
using System.Numerics;
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Pet 1001, the hunter: long and quick, with a great tail.</summary>
public static class Foxes
{
    /// <summary>Catches its tail, nearly. Joy is a howl.</summary>
    private static readonly Clip[] _clips =
    [
        .. BeastClips.All,
        BeastClips.Greet(1.5f, Key(0.2f, 0, 0, Root(0, 60), Torso(0, 20), Head(0, 44), Back(10, -40)),
            Key(0.75f, 0.05f, 0, Root(0, 330), Torso(0, 20), Head(0, 44), Back(10, -40)),
            Key(0.999f, 0, 0, Root(0, 360))),
        BeastClips.Win(1.4f, Key(0, 0, 0, Head(-10), Back(10, 20)),
            Key(0.4f, 0.04f, 0, Root(-16), Head(-44), LeftArm(-14, 0, 0), RightArm(-14, 0, 0), LeftLeg(16), RightLeg(16), Back(30, -20))),
    ];

    public static Figure RedFox() => Fox(0xff9a3c, 0x6b3a22, Palette.White);

    /// <summary>Snow white with ears, paws and tail like icing.</summary>
    public static Figure Frosting() => Fox(0xf7f8ff, 0xffa6c4, 0xffd3e2);

    private static Figure Fox(uint fur, uint dark, uint light)
    {
        ShapeBuilder b = PetParts.Start();
        b.Bone = Bone.Torso;
        b.Paint(fur).At(0, 0.38f, 0).Box(0.3f, 0.3f, 0.62f, 0.09f, 0.9f, 0.95f);
        b.Paint(light).At(0, 0.33f, 0.24f).Box(0.22f, 0.26f, 0.2f, 0.06f);
        // The bone is chosen anew for each leg so that all four can move apart; PetParts.Limb maps
        // the front pair to the arm bones and the rear pair to the leg bones.
        foreach (int s in Palette.Both)
            foreach (bool isFront in (ReadOnlySpan<bool>)[true, false])
            {
                b.Bone = PetParts.Limb(s, isFront);
                b.Paint(dark).At(0.11f * s, 0.13f, isFront ? 0.2f : -0.2f).Box(0.1f, 0.28f, 0.12f, 0.03f);
            }
        b.Bone = Bone.Head;
        b.Paint(fur).At(0, 0.66f, 0.36f).Box(0.46f, 0.36f, 0.36f, 0.1f, 0.8f, 0.85f);
        b.Paint(light).At(0, 0.57f, 0.56f).Box(0.24f, 0.15f, 0.22f, 0.05f, 0.8f, 0.8f);
        b.Paint(Palette.Ink).At(0, 0.62f, 0.68f).Box(0.08f, 0.06f, 0.05f, 0.02f);
        // Eyes are laid on what the head bone carries so far, so this has to stay after the head's
        // boxes and before the bone changes.
        PetParts.Eyes(b, 0.13f, 0.7f, 0.06f);
        foreach (int s in Palette.Both)
        {
            b.Paint(fur).At(0.16f * s, 0.8f, 0.32f).Turn(0, 0, -16 * s).Lathe(4, (0.12f, 0), (0, 0.36f));
            b.Paint(dark).At(0.185f * s, 0.98f, 0.32f).Turn(0, 0, -16 * s).Lathe(4, (0.055f, 0), (0, 0.18f));
        }
        // The bone is still the head here, so the collar turns with the head, not with the torso.
        PetParts.Collar(b, 0.49f, 0.24f, 0.17f);
        b.Bone = Bone.Back;
        // The fur tube ends with the same point and radius, (0, 0.74, -0.66) and 0.17, with which
        // the light tip begins. Change both together or the tail gets a step.
        b.Paint(fur).Tube(6, (0, 0.42f, -0.28f, 0.05f), (0, 0.52f, -0.5f, 0.14f), (0, 0.74f, -0.66f, 0.17f));
        b.Paint(light).Tube(6, (0, 0.74f, -0.66f, 0.17f), (0, 0.92f, -0.68f, 0.1f), (0, 1.06f, -0.6f, 0.01f));
        return new Figure(b, Pivots.Beast(0.13f, 0.26f, 0.34f), _clips, 1.15f, 0.95f)
        {
            FirstHand = (Bone.Head, new Vector3(0, 0.58f, 0.74f)), SecondHand = (Bone.Back, new Vector3(0, 1.04f, -0.6f)),
        };
    }
}
