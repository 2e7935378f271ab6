using System.Numerics;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>The finished mesh, kept until something about the graphic changes.</summary>
public abstract partial class Graphic
{
    private static readonly MeshBuilder _builder = new();

    private readonly InterfaceMesh _mesh = new();
    private bool _isDirty = true;
    private int _builtSize;
    private float _builtScale;
    private RestingScale _scale;

    /// <summary>The part of the texture that the mesh uses, in pixels; small parts share a page with others.</summary>
    internal virtual Area PictureArea => default;

    /// <summary>How many pixels of the picture come to one unit, in the direction in which they are fewer; 0 when it has to stay as it is.</summary>
    internal virtual float PictureDensity => 0;

    /// <summary>The picture as a page has it, for so many pixels of the screen to a unit.</summary>
    internal SmallPicture PictureAt(float pixelsPerUnit) => SmallPicture.Shown(MainTexture!, PictureArea, PictureDensity / pixelsPerUnit);

    /// <summary>Letters are drawn pixel by pixel for one scale.</summary>
    internal virtual bool HasLetters => false;

    /// <summary>Fills a mesh as it would be drawn, with all effects.</summary>
    public void BuildMesh(MeshBuilder mesh)
    {
        mesh.Clear();
        Populate(mesh);
        foreach (Component component in Node.ComponentList)
            if (component is MeshEffect { Enabled: true } effect) effect.Modify(mesh);
    }

    internal InterfaceMesh Refresh(float pixelsPerUnit, in Matrix4x4 toPixels)
    {
        _ = Rect.Size;
        pixelsPerUnit *= _scale.Follow(new Vector2(toPixels.M11, toPixels.M12).Length() / (toPixels.M44 * pixelsPerUnit));
        bool isCurrent = !_isDirty && _builtSize == Rect.SizeVersion && _builtScale == pixelsPerUnit && _mesh.IsCurrent;
        if (isCurrent) return _mesh;
        _isDirty = false;
        (_builtSize, _builtScale) = (Rect.SizeVersion, pixelsPerUnit);
        PixelsPerUnit = pixelsPerUnit;
        int pages;
        do
        {
            // When a page gets full on the way, what has been built lies on the old one.
            pages = Painter.PageVersion;
            TryBuildMesh();
            _mesh.Take(_builder, this);
        }
        while (pages != Painter.PageVersion && HasLetters);
        return _mesh;
    }

    private void TryBuildMesh()
    {
        try
        {
            BuildMesh(_builder);
        }
        catch (Exception fault)
        {
            Log.Error($"The mesh of \"{Node.Path}\"", fault);
            _builder.Clear();
        }
    }

    /// <summary>The scale for which letters are drawn and pictures made smaller.</summary>
    internal float PixelsPerUnit { get; private set; } = 1;
}
