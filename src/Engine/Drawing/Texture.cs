using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// A picture. Its size is known without a graphics card; its pixels go there when it is first drawn.
/// </summary>
public class Texture : EngineObject
{
    private readonly Func<byte[]?>? _read;
    private Task<byte[]?>? _ahead;
    private byte[]? _pixels;
    private IDrawDevice? _device;
    private int _handle;

    /// <summary>Pixels are four bytes (red, green, blue, alpha), rows from the top. Null leaves them to a subclass.</summary>
    public Texture(int width, int height, byte[]? pixels = null)
    {
        if (pixels is not null && pixels.Length != width * height * 4)
            throw new ArgumentException($"{width} × {height} pixels need {width * height * 4} bytes, not {pixels.Length}");
        (Width, Height, _pixels) = (width, height, pixels);
    }

    /// <summary>Reads its pixels each time they are asked for: while the graphics card has them they take up nothing here.</summary>
    public Texture(int width, int height, Func<byte[]?> read) : this(width, height) => _read = read;

    public int Width { get; }
    public int Height { get; }

    public byte[]? Pixels
    {
        get
        {
            if (IsDestroyed || _pixels is not null) return _pixels;
            if (_ahead is not { } ahead) return Read();
            _ahead = null;
            return ahead.Result;
        }
    }

    internal bool HasPixels => !IsDestroyed && (_pixels is not null || _read is not null);

    /// <summary>What the device knows the texture by. The pixels are sent when it is first asked for.</summary>
    public virtual int Handle
    {
        get
        {
            if (!HasPixels) return 0;
            if (_device != Painter.Device)
            {
                _device = Painter.Device;
                _handle = _device.CreateTexture(Width, Height, PixelFormat.Rgba, Pixels);
            }
            return _handle;
        }
    }

    /// <summary>Unpacks the pixels on another thread, while the window that shows them is still being built.</summary>
    internal void ReadAhead(byte[] png) => _ahead = Task.Run(() => PngFile.Read(png)?.Pixels);

    /// <summary>A broken file must not break off the frame in which it is first drawn.</summary>
    private byte[]? Read()
    {
        try
        {
            return _read?.Invoke();
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            Log.Error("The pixels of a picture can't be read", fault);
            return null;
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
}
