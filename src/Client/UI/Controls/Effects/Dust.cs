using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Specks of light that slowly rise over the rectangle of an image. Each shows its picture; while nobody sees them they cost nothing.</summary>
[Needs(typeof(Image))]
public sealed class Dust : MeshEffect
{
    private const int Specks = 12;
    private const float SlowestRise = 34, SecondsOfSway = 7, Sway = 0.012f;

    public override void Modify(MeshBuilder mesh)
    {
        if (Get<Image>() is not { Sprite: { } sprite } image) return;
        Area picture = sprite.Area;
        Vector2 page = new(sprite.Texture.Width, sprite.Texture.Height);
        Area uv = new(picture.X / page.X, picture.Y / page.Y, picture.Width / page.X, picture.Height / page.Y);
        mesh.Clear();
        for (int i = 0; i < Specks; i++) Add(mesh, image.Color, uv, i);
    }

    protected override void OnUpdate() => SetVerticesDirty();

    private void Add(MeshBuilder mesh, Color color, Area uv, int speck)
    {
        // Shares that look like chance, and are the same in every frame.
        float own = Share(speck * 0.618f), other = Share(speck * 0.755f + 0.3f), now = (float)(Clock.RealTime % 3600);
        float height = Share(other + now / (SlowestRise * (0.6f + 0.4f * own))), size = 10 + 22 * other;
        Vector2 middle = Rect.LocalArea.Min + Rect.Size * new Vector2(own + Sway * MathF.Sin(now / SecondsOfSway * MathF.Tau + speck), height);
        mesh.AddQuad(new Area(middle.X - size / 2, middle.Y - size / 2, size, size), uv, color.WithAlpha(color.A * MathF.Sin(height * MathF.PI) * (0.4f + 0.6f * own)));
    }

    private static float Share(float value) => value - MathF.Floor(value);
}
