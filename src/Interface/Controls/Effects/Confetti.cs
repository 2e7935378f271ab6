/*
 * Works out each piece of paper anew from its number and the time since enabling, so no piece
 * keeps a state between frames.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Coloured paper that comes down from above and flutters as it falls.</summary>
public sealed class Confetti() : Specks(count: 110)
{
    private const float FallSeconds = 3.4f, Width = 15, Height = 26;

    private static readonly Color[] _colors = [.. new uint[] { 0xFFD45A, 0x5FE3AE, 0x6FB4FF, 0xFF8FB8, 0xFFFFFF }.Select(color => Color.FromRgb(color))];

    private float _age;

    /// <summary>
    /// Starts the fall from the beginning each time.
    /// </summary>
    protected override void OnEnabled() => _age = 0;

    protected override void OnUpdate()
    {
        _age += Clock.RealDelta;
        base.OnUpdate();
    }

    protected override void Add(MeshBuilder mesh, Color color, Area uv, int speck)
    {
        float own = Share(speck * 0.618f), other = Share(speck * 0.755f + 0.3f);
        // The first part sets the pace: 2.38 seconds for a fall when own is 0, 4.42 when it is 1.
        // The second part holds the piece back.
        float fallen = _age / (FallSeconds * (0.7f + 0.6f * own)) - other * 0.6f;
        // This piece has not started yet.
        if (fallen < 0) return;
        Vector2 middle = Rect.LocalArea.Min + Rect.Size * new Vector2(own + 0.02f * MathF.Sin(_age * 2 + speck), 1 - Share(fallen));
        (float sin, float cos) = MathF.SinCos(_age * (1 + other) + speck);
        // Only the width shrinks and turns over with the cosine, which looks like paper spinning
        // about its long side.
        Vector2 along = new Vector2(cos, sin) * Width / 2 * MathF.Cos(_age * (3 + 3 * own) + speck), up = new Vector2(-sin, cos) * Height / 2;
        Color paper = _colors[speck % _colors.Length] * color;
        mesh.AddQuad(
        [
            new MeshVertex(new Vector3(middle - along - up, 0), paper, new Vector2(uv.X, uv.Y + uv.Height)),
            new MeshVertex(new Vector3(middle - along + up, 0), paper, uv.Min),
            new MeshVertex(new Vector3(middle + along + up, 0), paper, new Vector2(uv.X + uv.Width, uv.Y)),
            new MeshVertex(new Vector3(middle + along - up, 0), paper, uv.Max),
        ]);
    }
}
