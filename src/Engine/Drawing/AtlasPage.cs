namespace Valley.Engine;

/// <summary>
/// A large picture on which small ones are collected. It begins low and is made higher as it fills: most of a page of
/// full size would lie idle for as long as a window shows.
/// </summary>
internal sealed class AtlasPage(PixelFormat format, int height, int highest, bool isSorted = false)
{
    public const int Width = 2048, Lowest = 512;

    private readonly Shelves _shelves = new(Width, height, isSorted);

    public int Texture { get; private set; } = Create(format, height);

    public int Height => _shelves.Height;

    /// <summary>What lies on the page keeps its place in pixels when the page grows, not as a fraction.</summary>
    public bool TryPlace(int width, int height, out int x, out int y)
    {
        while (!_shelves.TryPlace(width, height, out x, out y))
        {
            if (Height == highest || width > Width || height > highest) return false;
            Grow();
        }
        return true;
    }

    /// <summary>Grows while nobody waits for the next picture.</summary>
    public void KeepFree(int rows)
    {
        if (Height - _shelves.UsedRows < rows && Height < highest) Grow();
    }

    private void Grow()
    {
        int higher = Math.Min(Height * 2, highest), larger = Create(format, higher);
        Painter.Device.CopyTexture(Texture, larger, Width, Height);
        Painter.Retire(Texture);
        Texture = larger;
        _shelves.Height = higher;
    }

    /// <summary>Letters touch each other's empty edges.</summary>
    private static int Create(PixelFormat format, int height) =>
        Painter.Device.CreateTexture(Width, height, format, format == PixelFormat.Alpha ? new byte[Width * height] : []);
}
