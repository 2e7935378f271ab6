namespace Valley.Engine;

/// <summary>
/// A picture. Its size is known without a graphics card; its pixels go there when it is first drawn.
/// </summary>
public class Texture : EngineObject
{
    private byte[]? _pixels;

    /// <summary>Pixels are four bytes (red, green, blue, alpha), rows from the top. Null leaves them to a subclass.</summary>
    public Texture(int width, int height, byte[]? pixels = null)
    {
        if (pixels is not null && pixels.Length != width * height * 4)
            throw new ArgumentException($"{width} × {height} pixels need {width * height * 4} bytes, not {pixels.Length}");
        (Width, Height, _pixels) = (width, height, pixels);
    }

    public int Width { get; }
    public int Height { get; }

    public byte[]? Pixels => _pixels;

    /// <summary>Counts the changes of the pixels.</summary>
    public int Version { get; private set; }

    public void SetPixels(byte[] pixels)
    {
        if (pixels.Length != Width * Height * 4) throw new ArgumentException("The size of a texture never changes");
        _pixels = pixels;
        Version++;
    }
}
