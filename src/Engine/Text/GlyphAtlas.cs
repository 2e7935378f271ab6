using System.Numerics;

namespace Valley.Engine;

/// <summary>A letter on the page: its part of the page as fractions, and its place in pixels from the pen, y up.</summary>
internal readonly record struct Glyph(Area Uv, Area Place);

/// <param name="Spread">How much fatter it is drawn, in quarters of a pixel: for outlines and bold letters.</param>
internal readonly record struct GlyphKey(FontFile? Font, int Character, int Height, int Spread);

/// <summary>
/// All letters of the interface on one page, each drawn when it is first needed. A full page is made larger and, at
/// its largest, started anew.
/// </summary>
internal static class GlyphAtlas
{
    private const int HighestPage = 8192;

    /// <summary>For all letters that a battle may need.</summary>
    private const int SpareRows = 400;

    /// <summary>The corner of the page that is fully covered: plain colours are drawn from there.</summary>
    private const int Solid = 4;

    private static readonly Dictionary<GlyphKey, Glyph> _glyphs = [];
    private static readonly Dictionary<Vector2, GlyphKey> _keys = [];
    private static AtlasPage? _page;

    public static int Texture => Page.Texture;

    public static Vector2 SolidPoint => new Vector2(Solid / 2f) / SizeOf(Page);

    private static AtlasPage Page => _page ??= StartPage();

    public static Glyph Get(GlyphKey key)
    {
        if (_glyphs.TryGetValue(key, out Glyph glyph)) return glyph;
        return _glyphs[key] = Draw(key);
    }

    /// <summary>Which letter lies at this corner of the page.</summary>
    public static bool TryFind(Vector2 uvMin, out GlyphKey key) => _keys.TryGetValue(uvMin, out key);

    /// <summary>A page that grows in the middle of a battle holds up a frame.</summary>
    public static void KeepRoom()
    {
        int before = Page.Height;
        Page.KeepFree(SpareRows);
        MoveFrom(before);
    }

    public static void Reset()
    {
        if (_page is not null) Painter.Retire(_page.Texture);
        _page = null;
        _glyphs.Clear();
        _keys.Clear();
    }

    private static Glyph Draw(GlyphKey key)
    {
        GlyphPicture picture = key.Font is null ? Letters.Box(key.Height) : Painter.Device.DrawGlyph(key.Font, key.Character, key.Height);
        if (picture.Width == 0 || picture.Height == 0) return default;
        if (key.Spread > 0) picture = Letters.Spread(picture, key.Spread / 4f);
        int width = picture.Width, height = picture.Height;
        if (!TryPlace(width + 1, height + 1, out int x, out int y))
        {
            Reset();
            if (!TryPlace(width + 1, height + 1, out x, out y)) return default;
        }
        Painter.Device.UpdateTexture(Texture, x, y, width, height, picture.Coverage);
        Vector2 page = SizeOf(Page);
        Area uv = new(new Vector2(x, y) / page, new Vector2(width, height) / page);
        _keys[uv.Min] = key;
        return new Glyph(uv, new Area(picture.Left, picture.Top - height, width, height));
    }

    private static bool TryPlace(int width, int height, out int x, out int y)
    {
        int before = Page.Height;
        bool hasRoom = Page.TryPlace(width, height, out x, out y);
        MoveFrom(before);
        return hasRoom;
    }

    /// <summary>On a page that has grown every letter takes up a smaller part.</summary>
    private static void MoveFrom(int height)
    {
        if (Page.Height == height) return;
        Vector2 scale = new(1, (float)height / Page.Height);
        _keys.Clear();
        foreach ((GlyphKey key, Glyph glyph) in _glyphs)
        {
            Area uv = new(glyph.Uv.Min * scale, glyph.Uv.Size * scale);
            _glyphs[key] = glyph with { Uv = uv };
            if (uv.Width > 0) _keys[uv.Min] = key;
        }
    }

    private static Vector2 SizeOf(AtlasPage page) => new(AtlasPage.Width, page.Height);

    private static AtlasPage StartPage()
    {
        AtlasPage page = new(PixelFormat.Alpha, AtlasPage.Lowest, HighestPage);
        page.TryPlace(Solid + 1, Solid + 1, out int x, out int y);
        byte[] solid = new byte[Solid * Solid];
        solid.AsSpan().Fill(255);
        Painter.Device.UpdateTexture(page.Texture, x, y, Solid, Solid, solid);
        return page;
    }
}
