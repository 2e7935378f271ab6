using Raylib_cs;

namespace Valley.Desktop;

/// <summary>A picture to draw into whose colours may be brighter than white.</summary>
internal sealed unsafe class FloatPicture : IDisposable
{
    private readonly uint _framebuffer = Rlgl.LoadFramebuffer();

    public FloatPicture(int width, int height, bool hasDepth)
    {
        (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
        Texture = Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR16G16B16A16, 1);
        DrawDevice.SetFilter(Texture, smooth: true);
        Rlgl.FramebufferAttach(_framebuffer, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (!hasDepth) return;
        uint depth = Rlgl.LoadTextureDepth(Width, Height, true);
        Rlgl.FramebufferAttach(_framebuffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
    }

    public int Width { get; }

    public int Height { get; }

    public uint Texture { get; }

    public void Open()
    {
        Rlgl.EnableFramebuffer(_framebuffer);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    public void Dispose()
    {
        // The depth buffer goes with the frame buffer.
        Rlgl.UnloadFramebuffer(_framebuffer);
        Rlgl.UnloadTexture(Texture);
    }
}
