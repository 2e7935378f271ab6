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

    private readonly record struct Spot(AtlasPage Page, int Left, int Top);

    public static PicturePlace Place(SmallPicture picture)
    {
        if (!IsSmall(picture)) return PicturePlace.AsItIs with { Page = picture.Texture.Handle };
        return _spots.TryGetValue(picture, out Spot spot) || TryAdd(picture, out spot) ? PlaceAt(spot, picture) : PlaceForNow(picture);
    }

    /// <summary>Opens a page for all that will be needed, with room for what is first seen in the middle of a battle.</summary>
    public static void PlaceAll(IEnumerable<SmallPicture> pictures)
    {
        // Battles that were left while they loaded have left pages behind.
        if (_firstNew > 0 || _pages.Count >= MostPages) Reset();
        EdgedPixels.Reset();
        _firstNew = _pages.Count;
        _pages.Add(new AtlasPage(PixelFormat.Rgba, HighestPage, HighestPage, isSorted: true));
        foreach (SmallPicture picture in pictures.Distinct().Where(IsSmall).OrderByDescending(picture => picture.Height)) TryAdd(picture, out _);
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
        EdgedPixels.Reset();
    }

    /// <summary>A picture that is shown larger from now on is blurred until it is unpacked for that, but it doesn't vanish.</summary>
    private static PicturePlace PlaceForNow(SmallPicture picture)
    {
        foreach (int shrink in SmallPicture.Shrinks)
        {
            SmallPicture other = picture with { Shrink = shrink };
            if (_spots.TryGetValue(other, out Spot spot)) return PlaceAt(spot, other) with { IsForNow = true };
        }
        return PicturePlace.Coming;
    }

    private static PicturePlace PlaceAt(Spot spot, SmallPicture picture)
    {
        Texture texture = picture.Texture;
        Vector2 page = new(AtlasPage.Width, spot.Page.Height);
        return new PicturePlace(spot.Page.Texture,
            (new Vector2(spot.Left, spot.Top) - picture.Area.Min / picture.Shrink) / page, new Vector2(texture.Width, texture.Height) / picture.Shrink / page);
    }

    private static bool IsSmall(SmallPicture picture) =>
        picture.Width * picture.Height <= LargestPicture && Math.Max(picture.Width, picture.Height) <= LongestSide && picture.Texture.HasPixels;

    private static bool TryAdd(SmallPicture picture, out Spot spot)
    {
        spot = default;
        if (!EdgedPixels.TryRead(picture, out ReadOnlySpan<byte> pixels)) return false;
        int width = picture.Width + 2, height = picture.Height + 2;
        Spot room = FindRoom(width, height);
        Painter.Device.UpdateTexture(room.Page.Texture, room.Left, room.Top, width, height, pixels);
        _spots[picture] = spot = room with { Left = room.Left + 1, Top = room.Top + 1 };
        return true;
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
}
