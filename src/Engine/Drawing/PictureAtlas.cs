using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// Collects the small pictures of the interface on a few large pages as they are first drawn, so that a whole
/// picture takes one or two draw calls whatever files they come from.
/// </summary>
internal static class PictureAtlas
{
    private const int HighestPage = 2048, MostPages = 8;

    /// <summary>In pixels of its whole area: a long strip finds room as well.</summary>
    private const int LargestPicture = 512 * 512, LongestSide = 1024;

    /// <summary>What is first seen in the middle of a battle goes there.</summary>
    private const int SpareRows = 128;

    private static readonly List<AtlasPage> _pages = [];
    private static readonly Dictionary<(Texture Texture, Area Area), Spot> _spots = [];

    private readonly record struct Spot(AtlasPage Page, int Left, int Top);

    public static PicturePlace Place(Texture texture, Area area)
    {
        if (!IsSmall(texture, area)) return PicturePlace.AsItIs with { Page = texture.Handle };
        if (!_spots.TryGetValue((texture, area), out Spot spot)) _spots[(texture, area)] = spot = Add(texture, area);
        Vector2 page = new(AtlasPage.Width, spot.Page.Height);
        return new PicturePlace(spot.Page.Texture, (new Vector2(spot.Left, spot.Top) - area.Min) / page, new Vector2(texture.Width, texture.Height) / page);
    }

    /// <summary>Opens a page just large enough for all that will be needed, and for a little that is first seen later.</summary>
    public static void PlaceAll(IEnumerable<(Texture Texture, Area Area)> pictures)
    {
        (Texture Texture, Area Area)[] sorted =
            [.. pictures.Distinct().Where(picture => IsSmall(picture.Texture, picture.Area)).OrderByDescending(picture => picture.Area.Height)];
        Shelves trial = new(AtlasPage.Width, int.MaxValue, isSorted: true);
        foreach (var (_, area) in sorted) trial.TryPlace((int)area.Width + 2, (int)area.Height + 2, out _, out _);
        _pages.Add(new AtlasPage(PixelFormat.Rgba, Math.Min(trial.UsedRows + SpareRows, HighestPage), HighestPage, isSorted: true));
        foreach (var (texture, area) in sorted) Place(texture, area);
    }

    public static void Reset()
    {
        foreach (AtlasPage page in _pages) Painter.Retire(page.Texture);
        _pages.Clear();
        _spots.Clear();
    }

    private static bool IsSmall(Texture texture, Area area) =>
        area.Width * area.Height <= LargestPicture && Math.Max(area.Width, area.Height) <= LongestSide && texture.HasPixels;

    private static Spot Add(Texture texture, Area area)
    {
        int x = (int)area.X, y = (int)area.Y, width = (int)area.Width, height = (int)area.Height;
        // One pixel around repeats the edge: a picture that is drawn larger or smaller never shows its neighbours.
        Spot room = FindRoom(width + 2, height + 2);
        Painter.Device.UpdateTexture(room.Page.Texture, room.Left, room.Top, width + 2, height + 2, WithEdge(texture, x, y, width, height));
        return room with { Left = room.Left + 1, Top = room.Top + 1 };
    }

    private static Spot FindRoom(int width, int height)
    {
        foreach (AtlasPage page in _pages)
            if (page.TryPlace(width, height, out int x, out int y)) return new Spot(page, x, y);
        if (_pages.Count == MostPages) Reset();
        AtlasPage added = new(PixelFormat.Rgba, AtlasPage.Lowest, HighestPage);
        _pages.Add(added);
        added.TryPlace(width, height, out int firstX, out int firstY);
        return new Spot(added, firstX, firstY);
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
