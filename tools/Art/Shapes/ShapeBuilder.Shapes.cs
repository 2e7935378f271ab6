using System.Numerics;

namespace Valley.Art;

/// <summary>The solid shapes of which all models are made.</summary>
public sealed partial class ShapeBuilder
{
    /// <summary>A box around its middle with chamfered edges; its top may be wider or narrower than its foot.</summary>
    /// <param name="foot">How high the chamfer of the lower edges is, by that of the others.</param>
    public ShapeBuilder Box(float width, float height, float depth, float bevel = 0.04f, float topX = 1, float topZ = 1, float foot = 1)
    {
        Vector3 half = new Vector3(width, height, depth) / 2;
        bevel = MathF.Min(bevel, 0.95f * MathF.Min(half.X, MathF.Min(half.Y, half.Z)));
        for (int axis = 0; axis < 3; axis++)
        {
            int u = (axis + 1) % 3, v = (axis + 2) % 3;
            for (int end = 0; end < 2; end++)
            {
                int b = end << axis;
                Outward(Corner(b, axis), Corner(b | 1 << u, axis), Corner(b | 1 << u | 1 << v, axis), Corner(b | 1 << v, axis));
            }
            for (int edge = 0; edge < 4 && bevel > 0; edge++)
            {
                int b = (edge & 1) << u | edge >> 1 << v, e = b | 1 << axis;
                Outward(Corner(b, u), Corner(e, u), Corner(e, v), Corner(b, v));
            }
        }
        for (int i = 0; i < 8 && bevel > 0; i++) Outward(Corner(i, 0), Corner(i, 1), Corner(i, 2));
        return Done();

        // Each corner of the box is three points: one for each side that meets there.
        Vector3 Corner(int corner, int side)
        {
            Vector3 sign = new((corner & 1) * 2 - 1, (corner >> 1 & 1) * 2 - 1, (corner >> 2 & 1) * 2 - 1);
            // The foot stays within the chamfer of the upright edges.
            float flat = sign.Y > 0 ? bevel : bevel * MathF.Max(foot, 0.5f), upright = sign.Y > 0 ? bevel : bevel * foot;
            Vector3 inset = side switch { 0 => new(0, upright, bevel), 1 => new(flat, 0, flat), _ => new(bevel, upright, 0) };
            Vector3 place = (half - inset) * sign;
            float up = (place.Y / half.Y + 1) / 2;
            return new Vector3(place.X * (1 + (topX - 1) * up), place.Y, place.Z * (1 + (topZ - 1) * up));
        }
    }

    /// <summary>Turns a profile of radii and heights, given from bottom to top, about the upright axis.</summary>
    public ShapeBuilder Lathe(int sides, params ReadOnlySpan<(float Radius, float Height)> profile)
    {
        for (int i = 0; i + 1 < profile.Length; i++)
            for (int side = 0; side < sides; side++)
                Quad(OnCircle(profile[i], side, sides), OnCircle(profile[i + 1], side, sides),
                    OnCircle(profile[i + 1], side + 1, sides), OnCircle(profile[i], side + 1, sides));
        return Done();
    }

    /// <summary>A lying ring with a four-cornered section.</summary>
    public ShapeBuilder Ring(float radius, float thickness, int sides = 12) => Lathe(sides, (radius - thickness, 0),
        (radius, -thickness), (radius + thickness, 0), (radius, thickness), (radius - thickness, 0));

    /// <summary>A tube through the points, each with its radius: horns, tails, limbs of a bow, tentacles.</summary>
    public ShapeBuilder Tube(int sides, params ReadOnlySpan<(float X, float Y, float Z, float Radius)> path)
    {
        Vector3[] rings = new Vector3[path.Length * sides];
        for (int i = 0; i < path.Length; i++)
        {
            Vector3 along = Vector3.Normalize(Point(path[Math.Min(i + 1, path.Length - 1)]) - Point(path[Math.Max(i - 1, 0)]));
            Vector3 across = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.X) > 0.9f ? Vector3.UnitY : Vector3.UnitX));
            Vector3 other = Vector3.Cross(along, across);
            for (int side = 0; side < sides; side++)
            {
                (float sin, float cos) = MathF.SinCos(side * MathF.Tau / sides);
                rings[i * sides + side] = Point(path[i]) + (across * cos + other * sin) * path[i].Radius;
            }
        }
        int last = path.Length - 1;
        for (int side = 0; side < sides; side++)
        {
            int next = (side + 1) % sides;
            for (int i = 0; i < last; i++)
                Quad(rings[i * sides + side], rings[i * sides + next], rings[(i + 1) * sides + next], rings[(i + 1) * sides + side]);
            Triangle(Point(path[0]), rings[next], rings[side]);
            Triangle(Point(path[last]), rings[last * sides + side], rings[last * sides + next]);
        }
        return Done();

        static Vector3 Point((float X, float Y, float Z, float Radius) at) => new(at.X, at.Y, at.Z);
    }

    /// <summary>
    /// A flat outline made solid, counter-clockwise when x runs to the right. An <paramref name="edge"/> of 0 gives
    /// straight sides, 1 a blade.
    /// </summary>
    public ShapeBuilder Plate(float depth, float edge, params ReadOnlySpan<(float X, float Y)> outline)
    {
        Vector2 middle = Vector2.Zero;
        foreach ((float x, float y) in outline) middle += new Vector2(x, y) / outline.Length;
        float face = depth / 2, rim = face * (1 - edge);
        for (int i = 0; i < outline.Length; i++)
        {
            ((float X, float Y) a, (float X, float Y) b) = (outline[i], outline[(i + 1) % outline.Length]);
            Triangle(new Vector3(middle, face), new Vector3(a.X, a.Y, rim), new Vector3(b.X, b.Y, rim));
            Triangle(new Vector3(middle, -face), new Vector3(b.X, b.Y, -rim), new Vector3(a.X, a.Y, -rim));
            if (edge < 1) Quad(new Vector3(a.X, a.Y, rim), new Vector3(a.X, a.Y, -rim), new Vector3(b.X, b.Y, -rim), new Vector3(b.X, b.Y, rim));
        }
        return Done();
    }

    /// <summary>A flat star that stands on two of its points when they are five.</summary>
    public ShapeBuilder Star(int points, float outer, float inner, float depth, float edge)
    {
        Span<(float, float)> outline = stackalloc (float, float)[points * 2];
        for (int i = 0; i < outline.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * i / points + MathF.PI / 2);
            float far = i % 2 == 0 ? outer : inner;
            outline[i] = (cos * far, sin * far);
        }
        return Plate(depth, edge, outline);
    }

    private static Vector3 OnCircle((float Radius, float Height) at, int side, int sides)
    {
        (float sin, float cos) = MathF.SinCos(side % sides * MathF.Tau / sides);
        return new Vector3(cos * at.Radius, at.Height, sin * at.Radius);
    }
}
