using System.Numerics;
using Valley.Engine;
using Valley.Interface;

namespace Valley.Client;

/// <summary>A picture that covers the screen. It shows only as much of it as its parent is wide, with a right edge that leans over.</summary>
public sealed class SlantedEdge : MeshEffect
{
    private float _shown;

    /// <summary>How far the upper corner lies to the right of the parent's edge, and the lower one to the left.</summary>
    public float Lean { get; set; } = 90;

    private float ParentWidth => Node.Parent?.Rect?.Width ?? 0;

    public override void Modify(MeshBuilder mesh)
    {
        if (mesh.VertexCount == 0 || Get<RawImage>()?.Texture is not { } texture) return;
        Color color = mesh.Vertices[0].Color;
        Area area = Rect.LocalArea;
        Vector2 page = new(texture.Width, texture.Height);
        Area picture = CoverPicture.MiddleOf(new Area(0, 0, page.X, page.Y), area.Width / area.Height);
        _shown = ParentWidth;
        float top = Share(_shown + Lean), bottom = Share(_shown - Lean);
        mesh.Clear();
        Add(0, 0);
        Add(0, 1);
        Add(top, 1);
        Add(bottom, 0);
        mesh.AddTriangle(0, 1, 2);
        mesh.AddTriangle(2, 3, 0);

        float Share(float width) => Math.Clamp(width / area.Width, 0, 1);

        void Add(float x, float y) =>
            mesh.AddVertex(new Vector3(area.Min + area.Size * new Vector2(x, y), 0), color, (picture.Min + picture.Size * new Vector2(x, 1 - y)) / page);
    }

    protected override void OnLateUpdate()
    {
        float screen = Canvas.Of(Node)!.Root.Node.Rect!.Width;
        if (Rect.Width != screen) Rect.SetSize(Axis.Horizontal, screen);
        if (_shown != ParentWidth) SetVerticesDirty();
    }
}
