namespace Valley.Engine;

/// <summary>
/// The pixels of a small picture with one more around it that repeats its edge: drawn larger or smaller it never shows its neighbours on the page.
/// </summary>
internal static class EdgedPixels
{
    private static readonly Dictionary<SmallPicture, BackgroundWork<byte[]>> _beside = [];

    /// <summary>Kept for the next picture: a fresh one for each would have to be collected in the middle of a battle.</summary>
    private static byte[] _kept = [];

    /// <summary>False while they are still being unpacked beside the game.</summary>
    public static bool TryRead(SmallPicture picture, out ReadOnlySpan<byte> pixels)
    {
        int length = (picture.Width + 2) * (picture.Height + 2) * 4;
        if (Painter.IsInHurry && picture.Texture.IsPacked) return TryReadBeside(picture, length, out pixels);
        if (_kept.Length < length) _kept = new byte[length];
        pixels = Read(picture, _kept, length);
        return true;
    }

    public static void Reset() => _beside.Clear();

    private static bool TryReadBeside(SmallPicture picture, int length, out ReadOnlySpan<byte> pixels)
    {
        pixels = default;
        if (!_beside.TryGetValue(picture, out BackgroundWork<byte[]>? work))
        {
            _beside[picture] = work = new BackgroundWork<byte[]>(() =>
            {
                byte[] read = new byte[length];
                Read(picture, read, length);
                return read;
            });
        }
        if (!work.IsDone) return false;
        _beside.Remove(picture);
        pixels = work.Result ?? new byte[length];
        return true;
    }

    private static ReadOnlySpan<byte> Read(SmallPicture picture, byte[] into, int length)
    {
        int width = picture.Width, height = picture.Height, line = (width + 2) * 4;
        Span<byte> edged = into.AsSpan(0, length);
        if (!picture.Read(into, line + 4, line)) edged.Clear();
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
