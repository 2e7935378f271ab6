namespace Valley.Engine;

/// <summary>
/// A picture. Its size is known without a graphics card; its pixels go there when it is first drawn.
/// </summary>
public class Texture : EngineObject
{
    private byte[]? _pixels;
    private IDrawDevice? _device;
    private int _handle, _sentVersion;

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

    /// <summary>What the device knows the texture by. The pixels are sent when it is first asked for.</summary>
    public virtual int Handle
    {
        get
        {
            if (_pixels is null || IsDestroyed) return 0;
            if (_device != Painter.Device)
            {
                _device = Painter.Device;
                _handle = _device.CreateTexture(Width, Height, PixelFormat.Rgba, _pixels);
            }
            else if (_sentVersion != Version)
            {
                _device.UpdateTexture(_handle, 0, 0, Width, Height, _pixels);
            }
            _sentVersion = Version;
            return _handle;
        }
    }

    /// <summary>Gives back what it takes up. A released texture is drawn as nothing.</summary>
    public virtual void Release()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        if (_device == Painter.Device) _device.FreeTexture(_handle);
        _pixels = null;
    }

    public void SetPixels(byte[] pixels)
    {
        if (pixels.Length != Width * Height * 4) throw new ArgumentException("The size of a texture never changes");
        _pixels = pixels;
        Version++;
    }
}
