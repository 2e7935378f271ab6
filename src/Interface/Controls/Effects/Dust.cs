/*
 * Works out every speck from its index and the clock alone, so nothing is stored between the calls
 * that Specks makes for each of them.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Specks of light that slowly rise.</summary>
public sealed class Dust() : Specks(count: 12)
{
    private const float SlowestRise = 34, SecondsOfSway = 7, Sway = 0.012f;

    protected override void Add(MeshBuilder mesh, Color color, Area uv, int speck)
    {
        float own = Share(speck * 0.618f), other = Share(speck * 0.755f + 0.3f), now = (float)(Clock.RealTime % 3600);
        // A climb takes 20.4 seconds at own 0 and nearly 34 towards 1; fading out at both ends
        // hides the jump from top to bottom.
        float height = Share(other + now / (SlowestRise * (0.6f + 0.4f * own))), size = 10 + 22 * other;
        Vector2 middle = Rect.LocalArea.Min + Rect.Size * new Vector2(own + Sway * MathF.Sin(now / SecondsOfSway * MathF.Tau + speck), height);
        mesh.AddQuad(new Area(middle.X - size / 2, middle.Y - size / 2, size, size), uv, color.WithAlpha(color.A * MathF.Sin(height * MathF.PI) * (0.4f + 0.6f * own)));
    }
}
