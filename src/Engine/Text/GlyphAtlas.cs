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
    private const int SmallestPage = 2048, LargestPage = 4096;

    /// <summary>The corner of the page that is fully covered: plain colours are drawn from there.</summary>
    private const int Solid = 4;

    private static readonly Dictionary<GlyphKey, Glyph> _glyphs = [];
    private static readonly Dictionary<Vector2, GlyphKey> _keys = [];
    private static Shelves _shelves = null!;
    private static int _size, _texture;

    public static int Texture
    {
        get
        {
            if (_texture == 0) StartPage(SmallestPage);
            return _texture;
        }
    }

    public static Vector2 SolidPoint => Texture == 0 ? default : new Vector2(Solid / 2f / _size);

    public static Glyph Get(GlyphKey key)
    {
        if (_glyphs.TryGetValue(key, out Glyph glyph)) return glyph;
        return _glyphs[key] = Draw(key);
    }

    /// <summary>Which letter lies at this corner of the page.</summary>
    public static bool TryFind(Vector2 uvMin, out GlyphKey key) => _keys.TryGetValue(uvMin, out key);

    public static void Reset()
    {
        Painter.Retire(_texture);
        _texture = 0;
        _glyphs.Clear();
        _keys.Clear();
    }

    private static Glyph Draw(GlyphKey key)
    {
        GlyphPicture picture = key.Font is null ? Letters.Box(key.Height) : Painter.Device.DrawGlyph(key.Font, key.Character, key.Height);
        if (picture.Width == 0 || picture.Height == 0) return default;
        if (key.Spread > 0) picture = Letters.Spread(picture, key.Spread / 4f);
        int width = picture.Width, height = picture.Height;
        _ = Texture;
        if (!_shelves.TryPlace(width + 1, height + 1, out int x, out int y))
        {
            int larger = Math.Min(_size * 2, LargestPage);
            Reset();
            StartPage(larger);
            if (!_shelves.TryPlace(width + 1, height + 1, out x, out y)) return default;
        }
        Painter.Device.UpdateTexture(_texture, x, y, width, height, picture.Coverage);
        Area uv = new((float)x / _size, (float)y / _size, (float)width / _size, (float)height / _size);
        _keys[uv.Min] = key;
        return new Glyph(uv, new Area(picture.Left, picture.Top - height, width, height));
    }

    private static void StartPage(int size)
    {
        _size = size;
        _texture = Painter.Device.CreateTexture(size, size, PixelFormat.Alpha, new byte[size * size]);
        _shelves = new Shelves(size, size);
        _shelves.TryPlace(Solid + 1, Solid + 1, out int x, out int y);
        byte[] solid = new byte[Solid * Solid];
        solid.AsSpan().Fill(255);
        Painter.Device.UpdateTexture(_texture, x, y, Solid, Solid, solid);
    }
}
