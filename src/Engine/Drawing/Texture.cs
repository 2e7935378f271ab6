using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// A picture. Its size is known without a graphics card; its pixels go there when it is first drawn.
/// </summary>
public class Texture : EngineObject
{
    /// <summary>Large pictures go to the card in strips, so that they never lie in memory as a whole.</summary>
    private const int StripBytes = 64 << 10;

    /// <summary>A window that is opened again so soon shows its pictures at once.</summary>
    private const double SecondsUnseen = 60;

    /// <summary>Those that take up memory and can be read again.</summary>
    private static readonly HashSet<Texture> _unpacked = [];

    private readonly Func<byte[]?>? _readFile;
    private Task<byte[]?>? _ahead;
    private byte[]? _pixels;
    private IDrawDevice? _device;
    private int _handle;
    private double _lastSeen;

    /// <summary>Pixels are four bytes (red, green, blue, alpha), rows from the top. Null leaves them to a subclass.</summary>
    public Texture(int width, int height, byte[]? pixels = null)
    {
        if (pixels is not null && pixels.Length != width * height * 4)
            throw new ArgumentException($"{width} × {height} pixels need {width * height * 4} bytes, not {pixels.Length}");
        (Width, Height, _pixels) = (width, height, pixels);
    }

    /// <summary>Reads its PNG file each time the pixels are asked for: while the graphics card has them they take up nothing here.</summary>
    public Texture(int width, int height, Func<byte[]?> readFile) : this(width, height) => _readFile = readFile;

    public int Width { get; }
    public int Height { get; }

    public byte[]? Pixels
    {
        get
        {
            if (IsDestroyed || _pixels is not null) return _pixels;
            if (_ahead is not { } ahead) return Read(rows =>
            {
                byte[] pixels = GC.AllocateUninitializedArray<byte>(Width * Height * 4);
                rows.Read(pixels);
                return pixels;
            });
            _ahead = null;
            return ahead.Result;
        }
    }

    /// <summary>Whether its file has to be read and unpacked for its pixels.</summary>
    internal bool IsPacked => !IsDestroyed && _pixels is null && _ahead is null && _readFile is not null;

    internal bool HasPixels => !IsDestroyed && (_pixels is not null || _readFile is not null);

    /// <summary>What the device knows the texture by. The pixels are sent when it is first asked for.</summary>
    public virtual int Handle
    {
        get
        {
            if (!HasPixels) return 0;
            _lastSeen = Clock.RealTime;
            if (_device != Painter.Device)
            {
                _device = Painter.Device;
                _handle = Send(_device);
                if (_readFile is not null) _unpacked.Add(this);
            }
            return _handle;
        }
    }

    /// <summary>Hands over an area of the picture, row by row; false when there are no pixels.</summary>
    internal bool ReadPart(Area area, Action<ReadOnlySpan<byte>> take)
    {
        int left = (int)area.X * 4, top = (int)area.Y, bytes = (int)area.Width * 4, bottom = top + (int)area.Height;
        if (_pixels is null && _ahead is null) return Read(rows =>
        {
            byte[] line = new byte[Width * 4];
            for (int row = 0; row < bottom; row++)
            {
                rows.Read(line);
                if (row >= top) take(line.AsSpan(left, bytes));
            }
            return line;
        }) is not null;
        if (Pixels is not { } pixels) return false;
        for (int row = top; row < bottom; row++) take(pixels.AsSpan(row * Width * 4 + left, bytes));
        return true;
    }

    /// <summary>Takes pictures off the card that nobody has seen for a while; they are read again when they are.</summary>
    internal static void FreeUnseen(double seconds = SecondsUnseen) => _unpacked.RemoveWhere(texture =>
    {
        bool isKept = Clock.RealTime - texture._lastSeen < seconds;
        if (!isKept) texture.LeaveCard();
        return !isKept;
    });

    /// <summary>Unpacks the pixels on another thread, while the window that shows them is still being built.</summary>
    internal void ReadAhead(byte[] png)
    {
        _ahead = Task.Run(() => PngFile.Read(png)?.Pixels);
        _unpacked.Add(this);
    }

    /// <summary>Gives back what it takes up. A released texture is drawn as nothing.</summary>
    public virtual void Release()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        LeaveCard();
        _unpacked.Remove(this);
        _pixels = null;
    }

    private void LeaveCard()
    {
        if (_device == Painter.Device) _device.FreeTexture(_handle);
        (_device, _ahead) = (null, null);
    }

    private int Send(IDrawDevice device)
    {
        if (_pixels is not null || _ahead is not null) return device.CreateTexture(Width, Height, PixelFormat.Rgba, Pixels);
        int handle = device.CreateTexture(Width, Height, PixelFormat.Rgba, []);
        Read(rows =>
        {
            int lines = Math.Clamp(StripBytes / (Width * 4), 1, Height);
            byte[] strip = new byte[lines * Width * 4];
            for (int top = 0; top < Height; top += lines)
            {
                int count = Math.Min(lines, Height - top);
                rows.Read(strip.AsSpan(0, count * Width * 4));
                device.UpdateTexture(handle, 0, top, Width, count, strip);
            }
            return strip;
        });
        return handle;
    }

    /// <summary>A broken file must not break off the frame in which it is first drawn.</summary>
    private byte[]? Read(Func<PngRows, byte[]> take)
    {
        try
        {
            using PngRows? rows = PngRows.Open(_readFile?.Invoke());
            return rows is not null && (rows.Width, rows.Height) == (Width, Height) ? take(rows) : null;
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            Log.Error("The pixels of a picture can't be read", fault);
            return null;
        }
    }
}
