using System.Runtime.InteropServices;
using Raylib_cs;
using Valley.Engine;
using Color = Valley.Engine.Color;
using PixelFormat = Valley.Engine.PixelFormat;

namespace Valley.Desktop;

/// <summary>
/// Draws for the engine. All colours are multiplied by their alpha before they are mixed: so a picture that was
/// drawn into a target looks the same when the target is drawn again.
/// </summary>
internal sealed unsafe partial class DrawDevice : IDrawDevice, IDisposable
{
    /// <summary>Pictures go to the card in strips, so that a large one needs no second copy of itself.</summary>
    private const int StripBytes = 64 << 10;

    private readonly Dictionary<int, Target> _targets = [];
    private readonly Dictionary<int, PixelFormat> _formats = [];
    private byte[] _strip = [];
    private Target? _current;
    private bool _isDepthOld;

    private sealed record Target(uint Framebuffer, uint Texture, uint Depth, int Width, int Height);

    public int CreateTexture(int width, int height, PixelFormat format, ReadOnlySpan<byte> pixels, bool smooth = true)
    {
        uint texture = Rlgl.LoadTexture(null, width, height, FormatOf(format), 1);
        SetFilter(texture, smooth);
        _formats[(int)texture] = format;
        if (!pixels.IsEmpty) UpdateTexture((int)texture, 0, 0, width, height, pixels);
        return (int)texture;
    }

    public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        PixelFormat format = _formats[texture];
        int line = width * (format == PixelFormat.Alpha ? 1 : 4), lines = Math.Max(1, StripBytes / line);
        for (int top = 0; top < height; top += lines)
        {
            int count = Math.Min(lines, height - top);
            fixed (byte* first = Prepare(format, pixels.Slice(top * line, count * line)))
                Rlgl.UpdateTexture((uint)texture, x, y + top, width, count, FormatOf(format), first);
        }
    }

    public void CopyTexture(int from, int to, int width, int height)
    {
        const uint reading = 0x8CA8, drawing = 0x8CA9;
        const int colours = 0x4000;
        uint source = Open(from), target = Open(to);
        Rlgl.BindFramebuffer(reading, source);
        Rlgl.BindFramebuffer(drawing, target);
        CopyPixels(0, 0, width, height, 0, 0, width, height, colours);
        Rlgl.UnloadFramebuffer(source);
        Rlgl.UnloadFramebuffer(target);
        Reopen();

        static uint Open(int texture)
        {
            uint framebuffer = Rlgl.LoadFramebuffer();
            Rlgl.FramebufferAttach(framebuffer, (uint)texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
            return framebuffer;
        }
    }

    public void FreeTexture(int texture)
    {
        if (_formats.Remove(texture)) Rlgl.UnloadTexture((uint)texture);
    }

    public int CreateTarget(int width, int height)
    {
        Target target = new(Rlgl.LoadFramebuffer(),
            Rlgl.LoadTexture(null, width, height, Raylib_cs.PixelFormat.UncompressedR8G8B8A8, 1),
            Rlgl.LoadTextureDepth(width, height, true), width, height);
        SetFilter(target.Texture, smooth: true);
        Rlgl.FramebufferAttach(target.Framebuffer, target.Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(target.Framebuffer, target.Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        int handle = (int)target.Framebuffer;
        _targets[handle] = target;
        Begin(handle, Color.Clear);
        return handle;
    }

    public void FreeTarget(int target)
    {
        if (!_targets.Remove(target, out Target? freed)) return;
        if (_current == freed) Begin(0, null);
        // The depth buffer goes with the frame buffer.
        Rlgl.UnloadFramebuffer(freed.Framebuffer);
        Rlgl.UnloadTexture(freed.Texture);
    }

    public int TextureOf(int target) => (int)_targets[target].Texture;

    public void Begin(int target, Color? clear)
    {
        _current = target == 0 ? null : _targets[target];
        Reopen();
        _isDepthOld = clear is null;
        if (clear is not { } colour) return;
        Rlgl.EnableDepthMask();
        uint packed = (colour * new Color(colour.A, colour.A, colour.A)).Packed;
        Rlgl.ClearColor((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Only when something needs it: most of what is drawn over a picture is flat, and clearing takes as long as painting.</summary>
    private void ClearOldDepth()
    {
        if (!_isDepthOld) return;
        _isDepthOld = false;
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    /// <summary>Back to the picture that was begun, after drawing elsewhere.</summary>
    internal void Reopen()
    {
        if (_current is null) Rlgl.DisableFramebuffer();
        else Rlgl.EnableFramebuffer(_current.Framebuffer);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    public void Dispose()
    {
        foreach (int target in _targets.Keys.ToArray()) FreeTarget(target);
        foreach (int texture in _formats.Keys.ToArray()) FreeTexture(texture);
        FreeWorld();
        FreeInterface();
    }

    /// <summary>The binding's own declaration has lost the arguments.</summary>
    [LibraryImport(Raylib.NativeLibName, EntryPoint = "rlBlitFramebuffer")]
    private static partial void CopyPixels(int fromX, int fromY, int fromWidth, int fromHeight, int toX, int toY, int toWidth, int toHeight, int what);

    /// <summary>Never nothing, as Windows tells of a minimised window.</summary>
    internal int Width => _current?.Width ?? Math.Max(1, Raylib.GetRenderWidth());

    /// <inheritdoc cref="Width"/>
    internal int Height => _current?.Height ?? Math.Max(1, Raylib.GetRenderHeight());

    /// <summary>Targets are drawn upside down: their first row is then the upper one, as in every other texture.</summary>
    internal float Up => _current is null ? 1 : -1;

    private static Raylib_cs.PixelFormat FormatOf(PixelFormat format) => format == PixelFormat.Alpha
        ? Raylib_cs.PixelFormat.UncompressedGrayscale
        : Raylib_cs.PixelFormat.UncompressedR8G8B8A8;

    internal static void SetFilter(uint texture, bool smooth)
    {
        const int wrapS = 0x2802, wrapT = 0x2803, clampToEdge = 0x812F, larger = 0x2800, smaller = 0x2801, nearest = 0x2600, linear = 0x2601;
        Rlgl.TextureParameters(texture, wrapS, clampToEdge);
        Rlgl.TextureParameters(texture, wrapT, clampToEdge);
        Rlgl.TextureParameters(texture, larger, smooth ? linear : nearest);
        Rlgl.TextureParameters(texture, smaller, smooth ? linear : nearest);
    }

    private ReadOnlySpan<byte> Prepare(PixelFormat format, ReadOnlySpan<byte> pixels)
    {
        if (format == PixelFormat.Alpha) return pixels;
        if (_strip.Length < pixels.Length) _strip = new byte[Math.Max(StripBytes, pixels.Length)];
        Span<byte> ready = _strip.AsSpan(0, pixels.Length);
        pixels.CopyTo(ready);
        for (int i = 0; i < ready.Length; i += 4)
        {
            int alpha = ready[i + 3];
            if (alpha == 255) continue;
            for (int part = 0; part < 3; part++) ready[i + part] = (byte)((ready[i + part] * alpha + 127) / 255);
        }
        return ready;
    }
}
