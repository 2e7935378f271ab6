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

    private static readonly List<AtlasPage> _pages = [];
    private static readonly Dictionary<SmallPicture, Spot> _spots = [];

    /// <summary>The pages before it still show the last scene.</summary>
    private static int _firstNew;

    /// <summary>Kept for the next picture: a fresh one for each would have to be collected in the middle of a battle.</summary>
    private static byte[] _edged = [];

    private readonly record struct Spot(AtlasPage Page, int Left, int Top);

    public static PicturePlace Place(SmallPicture picture)
    {
        Texture texture = picture.Texture;
        if (!IsSmall(picture)) return PicturePlace.AsItIs with { Page = texture.Handle };
        if (!_spots.TryGetValue(picture, out Spot spot)) _spots[picture] = spot = Add(picture);
        Vector2 page = new(AtlasPage.Width, spot.Page.Height);
        return new PicturePlace(spot.Page.Texture,
            (new Vector2(spot.Left, spot.Top) - picture.Area.Min / picture.Shrink) / page, new Vector2(texture.Width, texture.Height) / picture.Shrink / page);
    }

    /// <summary>Opens a page for all that will be needed, with room for what is first seen in the middle of a battle.</summary>
    public static void PlaceAll(IEnumerable<SmallPicture> pictures)
    {
        // Battles that were left while they loaded have left pages behind.
        if (_firstNew > 0 || _pages.Count >= MostPages) Reset();
        _firstNew = _pages.Count;
        _pages.Add(new AtlasPage(PixelFormat.Rgba, HighestPage, HighestPage, isSorted: true));
        foreach (SmallPicture picture in pictures.Distinct().Where(IsSmall).OrderByDescending(picture => picture.Height)) _spots[picture] = Add(picture);
    }

    /// <summary>What was shown before all those pictures were placed is gone now.</summary>
    public static void ForgetBefore()
    {
        HashSet<AtlasPage> old = [.. _pages.Take(_firstNew)];
        foreach (AtlasPage page in old) Painter.Retire(page.Texture);
        _pages.RemoveRange(0, _firstNew);
        _firstNew = 0;
        foreach ((SmallPicture picture, Spot spot) in _spots)
            if (old.Contains(spot.Page)) _spots.Remove(picture);
    }

    public static void Reset()
    {
        foreach (AtlasPage page in _pages) Painter.Retire(page.Texture);
        _pages.Clear();
        _firstNew = 0;
        _spots.Clear();
    }

    private static bool IsSmall(SmallPicture picture) =>
        picture.Width * picture.Height <= LargestPicture && Math.Max(picture.Width, picture.Height) <= LongestSide && picture.Texture.HasPixels;

    private static Spot Add(SmallPicture picture)
    {
        int width = picture.Width, height = picture.Height;
        // One pixel around repeats the edge: a picture that is drawn larger or smaller never shows its neighbours.
        Spot room = FindRoom(width + 2, height + 2);
        Painter.Device.UpdateTexture(room.Page.Texture, room.Left, room.Top, width + 2, height + 2, WithEdge(picture));
        return room with { Left = room.Left + 1, Top = room.Top + 1 };
    }

    private static Spot FindRoom(int width, int height)
    {
        foreach (AtlasPage page in _pages.Skip(_firstNew))
            if (page.TryPlace(width, height, out int x, out int y)) return new Spot(page, x, y);
        if (_pages.Count == MostPages) Reset();
        AtlasPage added = new(PixelFormat.Rgba, AtlasPage.Lowest, HighestPage);
        _pages.Add(added);
        added.TryPlace(width, height, out int firstX, out int firstY);
        return new Spot(added, firstX, firstY);
    }

    private static ReadOnlySpan<byte> WithEdge(SmallPicture picture)
    {
        int width = picture.Width, height = picture.Height, line = (width + 2) * 4, length = line * (height + 2);
        if (_edged.Length < length) _edged = new byte[length];
        Span<byte> edged = _edged.AsSpan(0, length);
        if (!picture.Read(_edged, line + 4, line)) edged.Clear();
        for (int row = 1; row <= height; row++)
        {
            Span<byte> pixels = edged.Slice(row * line, line);
            pixels.Slice(4, 4).CopyTo(pixels);
            pixels.Slice(width * 4, 4).CopyTo(pixels[^4..]);
        }
        edged.Slice(line, line).CopyTo(edged);
        edged.Slice(height * line, line).CopyTo(edged[^line..]);
        return edged;
    }
}
