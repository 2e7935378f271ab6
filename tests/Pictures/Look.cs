using SkiaSharp;

namespace Valley.Tests.Pictures;

/// <summary>
/// How a page looks from two steps away: in half its size and packed with losses. So it takes little room, and graphics
/// drivers, which differ in single pixels, agree.
/// </summary>
internal sealed class Look : IDisposable
{
    private const int Quality = 80;

    /// <summary>The picture is held against another one in squares of so many pixels.</summary>
    private const int Place = 8;

    /// <summary>
    /// Of 255: how far the colour of a place may be off as a whole, and how far its pixels are on average. Two drivers that
    /// work in quite different ways were 5 and 6 apart at most; a button that had moved by four pixels was far above.
    /// </summary>
    private const float LargestShade = 8, LargestDetail = 12;

    private readonly byte[] _file;
    private readonly SKBitmap _pixels;

    private Look(byte[] file) => (_file, _pixels) = (file, SKBitmap.Decode(file).Copy(SKColorType.Rgba8888));

    public static Look Of(string picture)
    {
        using SKBitmap whole = SKBitmap.Decode(picture) ?? throw new InvalidDataException($"{picture} is no picture");
        using SKBitmap half = whole.Resize(new SKImageInfo(whole.Width / 2, whole.Height / 2), new SKSamplingOptions(SKFilterMode.Linear));
        return new Look(half.Encode(SKEncodedImageFormat.Jpeg, Quality).ToArray());
    }

    public static Look? Read(string file) => File.Exists(file) ? new Look(File.ReadAllBytes(file)) : null;

    public void Write(string file) => File.WriteAllBytes(file, _file);

    /// <summary>In how many places it differs; in all when there is no other one.</summary>
    /// <param name="proof">There both are shown with those places framed, if there are any.</param>
    public int CountDifferences(Look? good, string proof)
    {
        if (good?._pixels.Info.Size != _pixels.Info.Size) good = null;
        List<SKRect> places = [];
        for (int y = 0; y + Place <= _pixels.Height; y += Place)
            for (int x = 0; x + Place <= _pixels.Width; x += Place)
                if (good is null || Differs(good, x, y)) places.Add(SKRect.Create(x, y, Place, Place));
        File.Delete(proof);
        if (places.Count > 0) Show(good, places, proof);
        return places.Count;
    }

    public void Dispose() => _pixels.Dispose();

    private bool Differs(Look good, int left, int top)
    {
        Span<int> shade = stackalloc int[3];
        int detail = 0;
        ReadOnlySpan<byte> now = _pixels.GetPixelSpan(), before = good._pixels.GetPixelSpan();
        for (int i = 0; i < Place * Place; i++)
        {
            int at = (top + i / Place) * _pixels.RowBytes + (left + i % Place) * 4;
            for (int part = 0; part < 3; part++)
            {
                int difference = now[at + part] - before[at + part];
                shade[part] += difference;
                detail += Math.Abs(difference);
            }
        }
        const float pixels = Place * Place;
        return detail / pixels / 3 > LargestDetail || Math.Max(Math.Abs(shade[0]), Math.Max(Math.Abs(shade[1]), Math.Abs(shade[2]))) / pixels > LargestShade;
    }

    private void Show(Look? good, List<SKRect> places, string proof)
    {
        using SKBitmap both = new(_pixels.Width * 2, _pixels.Height);
        using SKCanvas canvas = new(both);
        using SKPaint frame = new() { Color = SKColors.Red, IsStroke = true };
        if (good is not null) canvas.DrawBitmap(good._pixels, 0, 0, SKSamplingOptions.Default);
        canvas.DrawBitmap(_pixels, _pixels.Width, 0, SKSamplingOptions.Default);
        foreach (SKRect place in places)
        {
            canvas.DrawRect(place, frame);
            canvas.DrawRect(SKRect.Create(place.Left + _pixels.Width, place.Top, place.Width, place.Height), frame);
        }
        using FileStream file = File.Create(proof);
        both.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
