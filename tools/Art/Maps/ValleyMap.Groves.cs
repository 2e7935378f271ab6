/*
 * Fills a round spot with trees or with one small scene, which FillGrove chooses by size and
 * number. The scenes share a pattern: Fence or Surround closes the edge, then trees or props fill
 * the middle, put into the builders that _pieces yields by place. Spots and sizes come largely
 * from the shared _random, so a draw added or dropped in one scene changes whatever is drawn after
 * it.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>What fills the places that nobody can enter: woods, and here and there something that people have left.</summary>
public sealed partial class ValleyMap
{
    /// <summary>Larger ones are woods.</summary>
    private const float LargestScene = 3.3f;

    /// <param name="number">Says which of the small scenes it is.</param>
    private void FillGrove(Vector2 middle, float radius, int number)
    {
        // The remainder picks the scene, so number must not be negative: 11 % 8 is 3 and digs a
        // well. GrowCopse stands in the list twice and so gets two of any eight numbers in a row.
        Action<Vector2, float>[] scenes = [GrowCopse, LeaveCart, KeepBees, DigWell, CutWood, GrowCopse, GuardField, RaiseStones];
        if (radius > LargestScene) GrowCopse(middle, radius);
        else scenes[number % scenes.Length](middle, radius);
    }

    /// <summary>
    /// Steps of 2.4 radians, close to the golden angle of 137.5 degrees, keep successive points
    /// from lining up in spokes; hence the i * 2.4f in the loops that call this.
    /// </summary>
    private static Vector2 Around(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));

    /// <summary>Trees among shrubs and a few heaps of boulders.</summary>
    private void GrowCopse(Vector2 middle, float radius)
    {
        Surround(middle, radius, 0.85f, (p, _) =>
        {
            if (Noise.At(p, 2.6f, 5) > 0.52f) Scenery.Rock(_pieces.At(p), OnGround(p), Between(0.6f, 1.7f), _pieces.At(p).Pick(0x98a0adu, 0x8f988eu, 0xa39c92u));
            else GrowShrub(p, Between(0.4f, 0.66f));
        });
        // The count follows the area: a radius of 3 gives 3.78, cut to 3, and a radius of 5 gives
        // 10. The square root below spreads the trees evenly over that area, and the 1.2 taken off
        // keeps trunks clear of the shrubs at the edge.
        int trees = Math.Max(1, (int)(radius * radius * 0.42f));
        for (int i = 0; i < trees; i++)
            Plant(middle + Around(i * 2.4f) * ((radius - 1.2f) * MathF.Sqrt((i + 0.3f) / trees)), Between(1, 1.4f));
    }

    private void LeaveCart(Vector2 middle, float radius)
    {
        Fence(middle, radius);
        Props.Cart(_pieces.At(middle), OnGround(middle), Between(-40, 40));
        Props.Sacks(_pieces.At(middle), OnGround(middle + new Vector2(-1.3f, -0.7f)));
        GrowShrub(middle + new Vector2(0.6f, radius - 0.9f), 0.6f);
    }

    private void KeepBees(Vector2 middle, float radius)
    {
        Fence(middle, radius);
        for (int i = 0; i < 3; i++) Props.Beehive(_pieces.At(middle), OnGround(middle + new Vector2((i - 1) * 1.05f, i % 2 * 0.7f - 0.2f)));
        for (int i = 0; i < 26; i++)
        {
            Vector2 p = middle + Around(i * 2.4f) * (radius - 0.35f) * MathF.Sqrt((i + 1) / 26f);
            Scenery.Flower(_pieces.At(p), OnGround(p), _pieces.At(p).Pick(0xffffffu, 0xc79bffu, 0xffd24au));
        }
    }

    private void DigWell(Vector2 middle, float radius)
    {
        Surround(middle, radius, 0.95f, (p, i) =>
        {
            if (i % 3 == 0) Scenery.Rock(_pieces.At(p), OnGround(p), Between(0.5f, 0.9f));
            else GrowShrub(p, Between(0.35f, 0.55f));
        });
        Props.Well(_pieces.At(middle), OnGround(middle));
    }

    private void CutWood(Vector2 middle, float radius)
    {
        Surround(middle, radius, 1.05f, (p, i) =>
        {
            if (i % 4 == 0) Props.Stump(_pieces.At(p), OnGround(p), Between(0.7f, 0.95f));
            else if (i % 4 == 2) GrowShrub(p, Between(0.35f, 0.55f));
            else Scenery.Tuft(_pieces.At(p), OnGround(p), 0xb4d860, 0x78b04c);
        });
        Props.Logs(_pieces.At(middle), OnGround(middle), Between(-20, 20));
        Plant(middle + new Vector2(0.3f, radius * 0.45f), 1.1f);
        Props.Stump(_pieces.At(middle), OnGround(middle + new Vector2(-0.9f, -1.2f)), 1.1f);
    }

    /// <summary>Wheat behind a fence. No scarecrow guards it: pupils look for the one that they are to strike.</summary>
    private void GuardField(Vector2 middle, float radius)
    {
        Fence(middle, radius);
        for (int i = 0; i < 46; i++)
        {
            Vector2 p = middle + Around(i * 2.4f) * (radius - 0.5f) * MathF.Sqrt((i + 1) / 46f);
            Props.Wheat(_pieces.At(p), OnGround(p));
        }
    }

    /// <summary>Standing stones with moss on them.</summary>
    private void RaiseStones(Vector2 middle, float radius)
    {
        Surround(middle, radius, 1.5f, (p, i) =>
        {
            if (i % 2 == 0) Props.Menhir(_pieces.At(p), OnGround(p), Between(0.8f, 1.5f));
            else GrowShrub(p, Between(0.35f, 0.6f));
        });
        Props.Menhir(_pieces.At(middle), OnGround(middle), 2.1f);
        GrowShrub(middle + new Vector2(0.8f, -0.7f), 0.5f);
    }

    private void GrowShrub(Vector2 p, float size)
    {
        // The limit is drawn anew for each shrub, so colours mix gradually along x: none are
        // autumnal up to 5, about half at 25, and practically all from 45 on.
        uint[] leaves = p.X > Between(5, 45) ? Scenery.Autumn : Scenery.Meadow;
        Props.Shrub(_pieces.At(p), OnGround(p), size, leaves);
    }

    private void Fence(Vector2 middle, float radius)
    {
        // A radius of 3 gives 10 panels. Posts stand without jitter, so each panel ends where the
        // next begins, and the last one, a full turn on, closes the ring.
        int posts = Math.Max(6, (int)(radius * 3.4f));
        float start = Between(0, 6);
        for (int i = 0; i < posts; i++)
        {
            Vector2 p = middle + Around(start + i * MathF.Tau / posts) * (radius - 0.3f), next = middle + Around(start + (i + 1) * MathF.Tau / posts) * (radius - 0.3f);
            Props.Fence(_pieces.At(p), OnGround(p), OnGround(next), isBroken: _random.Next(5) == 0);
        }
    }

    private void Surround(Vector2 middle, float radius, float step, Action<Vector2, int> put)
    {
        // Radius 3 and step 0.95 give 19 places; a circumference shorter than step gives none. A
        // place strays by at most a quarter of its share of the circle, so neighbours keep their
        // order and at least half a share between them.
        int count = (int)(MathF.Tau * radius / step);
        float start = Between(0, 6);
        for (int i = 0; i < count; i++) put(middle + Around(start + (i + Between(-0.25f, 0.25f)) * MathF.Tau / count) * (radius - Between(0.25f, 0.6f)), i);
    }
}
