/*
 * Stores a corner and a size; edges and centre are worked out from these on each read.
 */
namespace Valley.Battle;

/// <summary>A rectangle on the ground; its y is the z of the world.</summary>
public record struct SRect(int x, int y, int width, int height)
{
    public int xMin
    {
        readonly get => x;
        // Moves the whole rectangle, since the width stays.
        set => x = value;
    }

    public int yMin
    {
        readonly get => y;
        set => y = value;
    }

    public int xMax
    {
        readonly get => x + width;
        // Keeps x and changes the width, so set xMin first: with x 10, a value of 30 gives width
        // 20.
        set => width = value - x;
    }

    public int yMax
    {
        readonly get => y + height;
        set => height = value - y;
    }

    public int xCenter
    {
        readonly get => x + width / 2;
        set => x = value - width / 2;
    }

    public int yCenter
    {
        readonly get => y + height / 2;
        set => y = value - height / 2;
    }

    public override readonly int GetHashCode() => x ^ y ^ width ^ height;

    public override readonly string ToString() => $"{x}, {y}, {width}, {height}";
}
