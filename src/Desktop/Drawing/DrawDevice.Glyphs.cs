using Raylib_cs;
using Valley.Engine;

namespace Valley.Desktop;

internal sealed unsafe partial class DrawDevice
{
    private byte[] _glyph = [];

    public GlyphPicture DrawGlyph(FontFile font, int character, int height)
    {
        GlyphInfo* drawn;
        fixed (byte* file = font.Data) drawn = Raylib.LoadFontData(file, font.Data.Length, height, &character, 1, FontType.Default);
        if (drawn is null) return default;
        int length = drawn->Image.Width * drawn->Image.Height;
        if (_glyph.Length < length) _glyph = new byte[length];
        if (drawn->Image.Data is not null) new ReadOnlySpan<byte>(drawn->Image.Data, length).CopyTo(_glyph);
        GlyphPicture picture = new()
        {
            Width = drawn->Image.Width,
            Height = drawn->Image.Height,
            Left = drawn->OffsetX,
            Top = font.BaseLineAt(height) - drawn->OffsetY,
            Coverage = _glyph.AsSpan(0, length),
        };
        Raylib.UnloadFontData(drawn, 1);
        return picture;
    }
}
