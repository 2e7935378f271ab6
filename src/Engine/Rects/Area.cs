using System.Numerics;

namespace Valley.Engine;

/// <summary>An upright rectangle: lower left corner and size.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public Area(Vector2 min, Vector2 size) : this(min.X, min.Y, size.X, size.Y) { }

    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + Width, Y + Height);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public bool Contains(Vector2 point) =>
        point.X >= X && point.Y >= Y && point.X < X + Width && point.Y < Y + Height;

    public bool Contains(Area other) =>
        other.X >= X && other.Y >= Y && other.X + other.Width <= X + Width && other.Y + other.Height <= Y + Height;

    public bool Overlaps(Area other) =>
        other.X < X + Width && other.Y < Y + Height && X < other.X + other.Width && Y < other.Y + other.Height;

    public Area Moved(Vector2 way) => new(Min + way, Size);

    public Area Grow(Insets by, float scale = 1) => new(
        X - by.Left * scale, Y - by.Bottom * scale, Width + by.Horizontal * scale, Height + by.Vertical * scale);

    public Area Intersect(Area other)
    {
        Vector2 min = Vector2.Max(Min, other.Min), max = Vector2.Min(Max, other.Max);
        return new Area(min, Vector2.Max(Vector2.Zero, max - min));
    }
}
