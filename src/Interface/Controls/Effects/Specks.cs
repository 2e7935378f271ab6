using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Many small copies of an image's picture that move over its rectangle; while nobody sees them they cost nothing.</summary>
[Needs(typeof(Image))]
public abstract class Specks(int count) : MeshEffect
{
    public override void Modify(MeshBuilder mesh)
    {
        if (Get<Image>() is not { Sprite: { } sprite } image) return;
        Area picture = sprite.Area;
        Vector2 page = new(sprite.Texture.Width, sprite.Texture.Height);
        Area uv = new(picture.X / page.X, picture.Y / page.Y, picture.Width / page.X, picture.Height / page.Y);
        mesh.Clear();
        for (int i = 0; i < count; i++) Add(mesh, image.Color, uv, i);
    }

    protected override void OnUpdate() => SetVerticesDirty();

    /// <summary>A share that looks like chance and is the same in every frame.</summary>
    protected static float Share(float value) => value - MathF.Floor(value);

    protected abstract void Add(MeshBuilder mesh, Color color, Area uv, int speck);
}
