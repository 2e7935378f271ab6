/*
 * Scatters small finds over the open grass. AdornMeadows walks a jittered grid, keeps the places
 * that lie far enough from paths, woods, water, sites and earlier finds, and hands each to Adorn
 * with a running number that decides its kind. The methods after Adorn build one find around its
 * middle, through _pieces and with draws from _random.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// What one comes across on the wide meadows: floors of lost houses, flowers, mushrooms, molehills. All of it is flat, for heroes
/// walk over it.
/// </summary>
public sealed partial class ValleyMap
{
    private static readonly uint[] _oldStone = [0x989c88, 0x8b917f, 0xa4a48c];

    private void AdornMeadows()
    {
        const float step = 1.7f, room = 2.1f, toSite = 4.6f, apart = 7.5f;
        ETileType[] kinds = [ETileType.EWild, ETileType.EProp, ETileType.EPortal, ETileType.EGrass, ETileType.EDrawingBorn, ETileType.ESpikeTrap];
        // Each site counts twice, at its place and mirrored through the origin, because the plan
        // is applied to both halves of the map.
        List<Vector2> sites = [.. kinds.SelectMany(kind => _plan.All(kind)).SelectMany(site => (Vector2[])[site.Place, -site.Place])], done = [];
        for (float x = 5 - HalfWidth; x < HalfWidth - 5; x += step)
            for (float z = 5 - HalfHeight; z < HalfHeight - 5; z += step)
            {
                Vector2 p = new(x + Between(-0.6f, 0.6f), z + Between(-0.6f, 0.6f));
                // Finds end up at least 7.5 apart, and those met first in the scan keep later ones
                // away. A rejected place uses up no number, and numbers start at 1.
                if (RoomAt(p) < room || IsNear(sites, p, toSite) || IsNear(done, p, apart)) continue;
                done.Add(p);
                Adorn(p, done.Count);
            }
    }

    private static bool IsNear(List<Vector2> places, Vector2 p, float distance) => places.Exists(place => Vector2.Distance(place, p) < distance);

    /// <summary>The way to whatever is no meadow.</summary>
    private float RoomAt(Vector2 p) => new[] { Lanes(p), Plazas(p), Woods(p), Stream(p), OfBothHalves(p, Trail), OfBothHalves(p, Born) }.Min();

    private void Adorn(Vector2 p, int number)
    {
        // Six finds in a row hold two flower beds and one of each other kind; number 11 leaves 5
        // and so makes a foundation.
        switch (number % 6)
        {
            case 0 or 3: SowFlowers(p); break;
            case 1: Scenery.Pave(_pieces, p.X, p.Y, 0.4f, 2.4f, 0.66f, _oldStone, place => Noise.At(place, 1.4f, 3) > 0.45f); break;
            case 2: DigMolehills(p); break;
            case 4: GrowMushrooms(p); break;
            default: LeaveFoundation(p); break;
        }
    }

    /// <summary>Where the wind has sown: dense in the middle, one colour that turns into another.</summary>
    private void SowFlowers(Vector2 p)
    {
        (uint one, uint other) = _pieces.At(p).Pick((0xffffffu, 0xffd24au), (0xff9ec4u, 0xffffffu), (0xb9a8ffu, 0xffe58au), (0xff8a6au, 0xffd24au));
        Matrix3x2 turned = Matrix3x2.CreateRotation(Between(0, 3));
        for (int i = 0; i < 58; i++)
        {
            // Drawn evenly along the radius, without a square root, which crowds the plants
            // towards the middle. It also sets the colour: below 0.2 a flower is always other,
            // above 0.8 always one, and in between they mix.
            float far = Between(0, 1);
            Vector2 at = p + Vector2.Transform(Around(i * 2.4f) * new Vector2(2.6f, 1.5f) * far, turned);
            if (i % 5 == 0) Scenery.Tuft(_pieces.At(at), OnGround(at), 0xa8d468, 0x6aa850);
            else Scenery.Flower(_pieces.At(at), OnGround(at), far + Between(-0.3f, 0.3f) > 0.5f ? one : other);
        }
    }

    private void DigMolehills(Vector2 p)
    {
        for (int i = 0; i < 4; i++)
        {
            Vector2 at = p + Around(i * 2.4f) * (i * 0.5f);
            ShapeBuilder b = _pieces.At(at);
            float size = Between(0.75f, 1.1f);
            // The outline begins slightly below the ground, so that no gap shows at the foot. The
            // tufts stand at 0.62 of size, outside its widest radius of 0.52.
            b.Shade(0, 0.2f, 0.8f).Paint(b.Pick(0x8a6a44u, 0x7c5e3eu)).At(OnGround(at)).Turn(0, i * 50, 0).Stretch(size).Lathe(7, (0.52f, -0.02f), (0.34f, 0.14f), (0.12f, 0.24f), (0, 0.25f)).NoShade();
            for (int tuft = 0; tuft < 3; tuft++) Scenery.Tuft(b, OnGround(at + Around(tuft * 2 + i) * 0.62f * size), 0xa4d070, 0x5c9c50);
        }
    }

    /// <summary>A few in a crooked row, the largest first.</summary>
    private void GrowMushrooms(Vector2 p)
    {
        float start = Between(0, 6);
        for (int i = 0; i < 6; i++)
        {
            Vector2 at = p + Around(start + i * 0.5f) * (0.5f + i * 0.16f);
            Props.Mushroom(_pieces.At(at), OnGround(at), 0.85f - i * 0.08f);
            for (int tuft = 0; tuft < 2; tuft++) Scenery.Tuft(_pieces.At(at), OnGround(at + Around(i + tuft * 3) * 0.3f), 0xa4d070, 0x5c9c50);
        }
    }

    /// <summary>The lowest stones of four walls, some of them lost, and slabs inside.</summary>
    private void LeaveFoundation(Vector2 p)
    {
        float angle = Between(-20, 20);
        // CreateRotation wants radians and turns the opposite way to Turn, which gets degrees: 20
        // degrees become about -0.35. Unless both agree, the stones no longer line up with their
        // walls.
        Matrix3x2 turned = Matrix3x2.CreateRotation(-angle / Angles.ToDegrees);
        for (float way = -1.8f; way <= 1.8f; way += 0.72f)
            foreach (int s in Palette.Both)
            {
                Lay(new Vector2(way, 1.5f * s), 90);
                Lay(new Vector2(2.1f * s, way * 0.72f), 0);
            }
        for (int i = 0; i < 7; i++)
        {
            // These offsets are not turned with the walls, yet the middles of the slabs stay
            // within them: seen from walls turned by 20 degrees, the corner (1.5, 1) lies at most
            // at 1.75 and 1.45, short of 2.1 and 1.5.
            Vector2 at = p + new Vector2(Between(-1.5f, 1.5f), Between(-1, 1));
            Scenery.Slab(_pieces.At(at), OnGround(at), Between(0.5f, 0.8f), Palette.Rgb(_pieces.At(at).Pick(_oldStone)));
        }

        void Lay(Vector2 place, float along)
        {
            if (_random.Next(3) == 0) return;
            Vector2 at = p + Vector2.Transform(place, turned);
            _pieces.At(at).Shade(-0.1f, 0.3f, 0.72f).Paint(_pieces.At(at).Pick(_oldStone)).At(at.X + Between(-0.14f, 0.14f), Between(-0.02f, 0.06f), at.Y + Between(-0.14f, 0.14f))
                .Turn(Between(-9, 9), angle + along + Between(-20, 20), Between(-9, 9)).Box(Between(0.3f, 0.46f), 0.24f, Between(0.36f, 0.74f), 0, 0.76f, 0.84f).NoShade();
            if (_random.Next(3) == 0) Scenery.Tuft(_pieces.At(at), OnGround(at + new Vector2(0.25f, 0.2f)), 0xa4d070, 0x5c9c50);
        }
    }
}
