using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Valley.Engine;

/// <summary>Letters that no font draws: fatter ones, and the box for a missing one.</summary>
internal static class Letters
{
    private static readonly List<(int Step, int Change)> _disc = [];

    private static byte[] _pixels = [];

    /// <summary>
    /// How much a pixel is covered says how far the edge lies from its middle; that edge moves out by the radius.
    /// What lies inside a letter is covered by its rim.
    /// </summary>
    /// <remarks>Runs for each new letter of a window that opens, too seldom to be optimised later.</remarks>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static GlyphPicture Spread(GlyphPicture letter, float radius)
    {
        int pad = (int)MathF.Ceiling(radius);
        int width = letter.Width + 2 * pad, height = letter.Height + 2 * pad;
        Span<byte> result = Clear(width * height);
        ReadOnlySpan<(int Step, int Change)> disc = DiscOf(radius, width);
        for (int y = 0; y < letter.Height; y++)
            for (int x = 0; x < letter.Width; x++)
            {
                int value = letter.Coverage[y * letter.Width + x];
                if (value == 0) continue;
                int middle = (y + pad) * width + x + pad;
                result[middle] = (byte)Math.Max(result[middle], value);
                if (IsInside(letter, x, y)) continue;
                foreach ((int step, int change) in disc)
                {
                    ref byte pixel = ref result[middle + step];
                    if (value + change > pixel) pixel = (byte)Math.Min(value + change, 255);
                }
            }
        return new GlyphPicture { Width = width, Height = height, Left = letter.Left - pad, Top = letter.Top + pad, Coverage = result };
    }

    /// <summary>An empty box, as high as a capital letter.</summary>
    public static GlyphPicture Box(int height)
    {
        int high = Math.Max(3, height * 3 / 5), wide = Math.Max(3, height * 2 / 5), line = Math.Max(1, height / 16);
        byte[] result = new byte[wide * high];
        for (int y = 0; y < high; y++)
            for (int x = 0; x < wide; x++)
                if (x < line || y < line || x >= wide - line || y >= high - line) result[y * wide + x] = 255;
        return new GlyphPicture { Width = wide, Height = high, Left = line, Top = high, Coverage = result };
    }

    /// <summary>The pixels around one that it reaches, as steps in the picture, and how much less they are covered.</summary>
    private static ReadOnlySpan<(int Step, int Change)> DiscOf(float radius, int width)
    {
        _disc.Clear();
        int reach = (int)MathF.Ceiling(radius);
        for (int dy = -reach; dy <= reach; dy++)
            for (int dx = -reach; dx <= reach; dx++)
            {
                int change = (int)(255 * (radius - MathF.Sqrt(dx * dx + dy * dy)));
                if (change > -255) _disc.Add((dy * width + dx, change));
            }
        return CollectionsMarshal.AsSpan(_disc);
    }

    private static bool IsInside(GlyphPicture letter, int x, int y)
    {
        if (x == 0 || y == 0 || x == letter.Width - 1 || y == letter.Height - 1) return false;
        int at = y * letter.Width + x;
        ReadOnlySpan<byte> pixels = letter.Coverage;
        return pixels[at] == 255 && pixels[at - 1] == 255 && pixels[at + 1] == 255
            && pixels[at - letter.Width] == 255 && pixels[at + letter.Width] == 255;
    }

    private static Span<byte> Clear(int length)
    {
        if (_pixels.Length < length) _pixels = new byte[length * 2];
        Span<byte> pixels = _pixels.AsSpan(0, length);
        pixels.Clear();
        return pixels;
    }
}
