/*
 * Draws one character with Raylib straight from the mapped font file and copies its coverage, one
 * byte a pixel, into a buffer that is reused and only grows. The next call overwrites that buffer,
 * so a picture must be used before another is drawn.
 */
using System.Runtime.InteropServices;
using Raylib_cs;
using Valley.Engine;

namespace Valley.Desktop;

internal sealed unsafe partial class DrawDevice
{
    private byte[] _glyph = [];

    public GlyphPicture DrawGlyph(FontFile font, int character, int height)
    {
        byte* file = null;
        SafeBuffer data = font.Data.SafeMemoryMappedViewHandle;
        data.AcquirePointer(ref file);
        GlyphInfo* drawn = Raylib.LoadFontData(file, (int)data.ByteLength, height, &character, 1, FontType.Default);
        data.ReleasePointer();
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
        // Frees Raylib's pixels too, so it comes after the copy and the last read of "drawn".
        Raylib.UnloadFontData(drawn, 1);
        return picture;
    }
}
