/*
 * Covers the target with one textured quad, sized in the target's own pixels, and draws it in a
 * single batch.
 */
using System.Numerics;

namespace Valley.Engine;

/// <summary>Draws one whole picture into another, through one pass of a material's shader.</summary>
public static class ScreenPass
{
    private static readonly ushort[] _indices = [0, 1, 2, 0, 2, 3];

    /// <param name="to">None is the window.</param>
    public static void Copy(Texture from, RenderTexture? to, Material? material = null, int pass = 0)
    {
        Vector2 size = to is null ? Screen.Size : new Vector2(to.Width, to.Height);
        // A render texture is cleared to transparent first; the window is begun without a clear
        // colour.
        Painter.Device.Begin(to?.Target ?? 0, to is null ? null : Color.Clear);
        ReadOnlySpan<InterfaceVertex> corners =
        [
            Corner(0, 0, size), Corner(1, 0, size), Corner(1, 1, size), Corner(0, 1, size),
        ];
        Painter.Device.DrawInterface(new InterfaceBatch
        {
            Vertices = corners, Indices = _indices, Picture = from.Handle, Material = material, Pass = pass,
        });
    }

    private static InterfaceVertex Corner(float x, float y, Vector2 size) =>
        new() { Position = new Vector3(x * size.X, y * size.Y, 0), Uv = new Vector2(x, 1 - y), Color = uint.MaxValue };
}
