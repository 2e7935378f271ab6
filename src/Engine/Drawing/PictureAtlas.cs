using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// Collects the small pictures of the interface on a few large pages as they are first drawn, so that a whole
/// picture takes one or two draw calls whatever files they come from.
/// </summary>
internal static class PictureAtlas
{
    private const int PageSize = 2048;

    /// <summary>In pixels of its whole area: a long strip finds room as well.</summary>
    private const int LargestPicture = 512 * 512;
    private const int MostPages = 8;

    private static readonly List<(int Texture, Shelves Shelves)> _pages = [];
    private static readonly Dictionary<(Texture Texture, Area Area), PicturePlace> _places = [];

    public static PicturePlace Place(Texture texture, Area area)
    {
        var key = (texture, area);
        if (_places.TryGetValue(key, out PicturePlace place)) return place;
        bool isSmall = area.Width * area.Height <= LargestPicture && Math.Max(area.Width, area.Height) <= PageSize / 2 && texture.HasPixels;
        place = isSmall ? Add(texture, area) : PicturePlace.AsItIs with { Page = texture.Handle };
        return _places[key] = place;
    }

    public static void Reset()
    {
        foreach (var (texture, _) in _pages) Painter.Retire(texture);
        _pages.Clear();
        _places.Clear();
    }

    private static PicturePlace Add(Texture texture, Area area)
    {
        int x = (int)area.X, y = (int)area.Y, width = (int)area.Width, height = (int)area.Height;
        // One pixel around repeats the edge: a picture that is drawn larger or smaller never shows its neighbours.
        var (page, left, top) = FindRoom(width + 2, height + 2);
        Painter.Device.UpdateTexture(page, left, top, width + 2, height + 2, WithEdge(texture, x, y, width, height));
        Vector2 whole = new(texture.Width, texture.Height);
        Vector2 offset = new Vector2(left + 1 - x, top + 1 - y) / PageSize;
        return new PicturePlace(page, offset, whole / PageSize);
    }

    private static (int Page, int X, int Y) FindRoom(int width, int height)
    {
        foreach (var (texture, shelves) in _pages)
            if (shelves.TryPlace(width, height, out int x, out int y)) return (texture, x, y);
        if (_pages.Count == MostPages) Reset();
        int page = Painter.Device.CreateTexture(PageSize, PageSize, PixelFormat.Rgba, []);
        _pages.Add((page, new Shelves(PageSize, PageSize)));
        _pages[^1].Shelves.TryPlace(width, height, out int firstX, out int firstY);
        return (page, firstX, firstY);
    }

    private static byte[] WithEdge(Texture texture, int x, int y, int width, int height)
    {
        ReadOnlySpan<byte> pixels = texture.Pixels;
        byte[] copy = new byte[(width + 2) * (height + 2) * 4];
        if (pixels.IsEmpty) return copy;
        for (int row = 0; row < height + 2; row++)
        {
            int from = ((y + Math.Clamp(row - 1, 0, height - 1)) * texture.Width + x) * 4;
            Span<byte> line = copy.AsSpan(row * (width + 2) * 4, (width + 2) * 4);
            pixels.Slice(from, width * 4).CopyTo(line[4..]);
            line.Slice(4, 4).CopyTo(line);
            line.Slice(width * 4, 4).CopyTo(line[^4..]);
        }
        return copy;
    }
}
