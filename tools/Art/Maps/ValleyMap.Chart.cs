using System.Numerics;

namespace Valley.Art;

/// <summary>The field as one draws it to explain it: woods, stream, lanes and squares, each of one colour, so that signs stand out from it.</summary>
public sealed partial class ValleyMap
{
    /// <summary>Where a grove ends: near ones run together, and single trees are not worth a spot.</summary>
    private const float Thicket = 1.1f, SmallestGrove = 2.4f;

    private static readonly Vector3 _meadow = Palette.Rgb(0x3f6b54), _wood = Palette.Rgb(0x315848), _brook = Palette.Rgb(0x4fa3cf),
        _lane = Palette.Rgb(0xa98f62), _square = Palette.Rgb(0x8f8b7c), _spring = Palette.Rgb(0x4fd890), _lava = Palette.Rgb(0xe8582c);

    /// <param name="softness">Metres within which one colour gives way to another.</param>
    /// <returns>The colour of each place.</returns>
    public static Func<Vector2, Vector3> Chart(MapPlan plan, float softness)
    {
        ValleyMap map = new(plan);
        (Vector3 Color, Func<Vector2, float> Way)[] layers =
        [
            (_wood, map.Thickets), (_brook, p => MathF.Abs(p.X - Brook(p.Y)) - 2.3f), (_lane, Lanes), (_square, map.Plazas),
            // One's own base always lies at the left; the other side's spring burns.
            (_spring, map.Born), (_lava, p => map.Born(-p)),
        ];
        return p =>
        {
            Vector3 color = _meadow;
            foreach ((Vector3 other, Func<Vector2, float> way) in layers) color = Vector3.Lerp(color, other, Noise.Smooth(0.5f - way(p) / softness));
            return color;
        };
    }

    private float Thickets(Vector2 p)
    {
        float density = 0;
        foreach (MapSite grove in _groves)
        {
            if (grove.Radius < SmallestGrove) continue;
            foreach (int s in Palette.Both) density += grove.Radius * grove.Radius / Vector2.DistanceSquared(p, grove.Place * s);
        }
        return (Thicket - density) * 4;
    }
}
