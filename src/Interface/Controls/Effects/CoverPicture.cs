using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// Fills the rectangle of an image with the middle of its picture, whatever shape that has, and rounds the corners.
/// </summary>
[Needs(typeof(Image))]
public sealed class CoverPicture : MeshEffect
{
    private const int StepsPerCorner = 6;

    /// <summary>Nothing smooths the edge of a mesh but its own last units, which fade.</summary>
    private const float Soft = 1.5f;

    public float Corner { get; set; } = 20;

    /// <summary>The lower corners stay square: the picture goes on under something else.</summary>
    public bool IsOpenBelow { get; set; }

    public override void Modify(MeshBuilder mesh)
    {
        if (Get<Image>() is not { Sprite: { } sprite } image || Rect.Width <= 0 || Rect.Height <= 0) return;
        Area shown = MiddleOf(sprite.Area, Rect.Width / Rect.Height);
        // What is covered anyway may go, heads and hats not.
        if (IsOpenBelow) shown = shown.Moved(new Vector2(0, sprite.Area.Y - shown.Y));
        Vector2 page = new(sprite.Texture.Width, sprite.Texture.Height);
        mesh.Clear();
        Add(new Vector2(0.5f), image.Color);
        Vector2 inner = Vector2.One - 2 * new Vector2(Soft) / Rect.Size;
        int count = 0;
        foreach (Vector2 point in Outline())
        {
            Add(new Vector2(0.5f) + (point - new Vector2(0.5f)) * inner, image.Color);
            Add(point, image.Color.WithAlpha(0));
            count++;
        }
        for (int i = 0; i < count; i++)
        {
            int at = 1 + i * 2, next = 1 + (i + 1) % count * 2;
            mesh.AddTriangle(0, at, next);
            mesh.AddTriangle(at, at + 1, next + 1);
            mesh.AddTriangle(at, next + 1, next);
        }

        // Pictures count from the top.
        void Add(Vector2 share, Color color) => mesh.AddVertex(
            new Vector3(Rect.LocalArea.Min + Rect.Size * share, 0), color, (shown.Min + shown.Size * share with { Y = 1 - share.Y }) / page);
    }

    /// <summary>The middle part of a picture that has this ratio.</summary>
    public static Area MiddleOf(Area picture, float ratio)
    {
        Vector2 size = picture.Size;
        if (size.X / size.Y > ratio) size.X = size.Y * ratio;
        else size.Y = size.X / ratio;
        Vector2 start = picture.Min + (picture.Size - size) / 2;
        return new Area(start.X, start.Y, size.X, size.Y);
    }

    /// <summary>Clockwise from the upper left corner, as shares of the rectangle.</summary>
    private IEnumerable<Vector2> Outline()
    {
        Vector2[] corners = [new(0, 1), new(1, 1), new(1, 0), new(0, 0)];
        for (int corner = 0; corner < corners.Length; corner++)
        {
            float radius = IsOpenBelow && corner >= 2 ? 0 : Corner;
            Vector2 inwards = Vector2.One - 2 * corners[corner];
            Vector2 middle = corners[corner] * Rect.Size + inwards * radius;
            for (int step = 0; step <= StepsPerCorner; step++)
            {
                float angle = MathF.PI - (corner + (float)step / StepsPerCorner) * MathF.PI / 2;
                yield return (middle + radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle))) / Rect.Size;
            }
        }
    }
}
