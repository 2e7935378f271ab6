using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// What one comes across on the wide meadows: floors of lost houses, their foundations, rings of flowers. All of it is flat, for heroes
/// walk over it.
/// </summary>
public sealed partial class ValleyMap
{
    private static readonly uint[] _oldStone = [0xa5a896, 0x999d8e, 0xb2b09a];

    private void AdornMeadows()
    {
        const float step = 1.7f, room = 2.3f, toSite = 4.6f, apart = 9;
        string[] kinds = ["EWild", "EProp", "EPortal", "EGrass", "EDrawingBorn", "ESpikeTrap"];
        List<Vector2> sites = [.. kinds.SelectMany(_plan.All).SelectMany(site => (Vector2[])[site.Place, -site.Place])], done = [];
        for (float x = 5 - HalfWidth; x < HalfWidth - 5; x += step)
            for (float z = 5 - HalfHeight; z < HalfHeight - 5; z += step)
            {
                Vector2 p = new(x + Between(-0.6f, 0.6f), z + Between(-0.6f, 0.6f));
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
        switch (number % 3)
        {
            case 0: GrowRing(p); break;
            case 1: Scenery.Pave(_pieces, p.X, p.Y, 0.4f, 2.4f, 0.66f, _oldStone, place => Noise.At(place, 1.4f, 3) > 0.36f); break;
            default: LeaveFoundation(p); break;
        }
    }

    /// <summary>Flowers of one colour around a few of another.</summary>
    private void GrowRing(Vector2 p)
    {
        (uint outer, uint inner) = _pieces.At(p).Pick((0xffffffu, 0xffd24au), (0xff9ec4u, 0xffffffu), (0xb9a8ffu, 0xffe58au));
        for (int i = 0; i < 54; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            bool isInner = i % 4 == 0;
            Vector2 at = p + new Vector2(cos, sin) * (isInner ? Between(0, 0.8f) : Between(1.5f, 2.1f));
            Scenery.Flower(_pieces.At(at), OnGround(at), isInner ? inner : outer);
        }
    }

    /// <summary>The lowest stones of four walls, some of them lost, and slabs inside.</summary>
    private void LeaveFoundation(Vector2 p)
    {
        float angle = Between(-20, 20);
        Matrix3x2 turned = Matrix3x2.CreateRotation(-angle / Angles.ToDegrees);
        for (float way = -1.8f; way <= 1.8f; way += 0.72f)
            foreach (int s in Palette.Both)
            {
                Lay(new Vector2(way, 1.5f * s), 90);
                Lay(new Vector2(2.1f * s, way * 0.72f), 0);
            }
        for (int i = 0; i < 7; i++)
        {
            Vector2 at = p + new Vector2(Between(-1.5f, 1.5f), Between(-1, 1));
            Scenery.Slab(_pieces.At(at), OnGround(at), Between(0.5f, 0.8f), Palette.Rgb(_pieces.At(at).Pick(_oldStone)));
        }

        void Lay(Vector2 place, float along)
        {
            if (_random.Next(4) == 0) return;
            Vector2 at = p + Vector2.Transform(place, turned);
            _pieces.At(at).Shade(-0.1f, 0.3f, 0.72f).Paint(_pieces.At(at).Pick(_oldStone)).At(at.X, 0.06f, at.Y)
                .Turn(Between(-3, 3), angle + along + Between(-6, 6), Between(-3, 3)).Box(0.38f, 0.22f, Between(0.58f, 0.7f), 0, 0.88f, 0.92f).NoShade();
        }
    }
}
