using System.Numerics;

namespace Valley.Engine;

/// <summary>Something to be seen on a canvas. It fills a mesh when it has changed and is drawn.</summary>
public abstract partial class Graphic : InterfaceBehaviour
{
    private Color _color = Color.White;
    private Material? _material;

    public Color Color
    {
        get => _color;
        set => Change(ref _color, value);
    }

    public Material? Material
    {
        get => _material;
        set => Change(ref _material, value);
    }

    /// <summary>Whether the pointer can hit it.</summary>
    public bool RaycastTarget { get; set; } = true;

    /// <summary>The picture that the mesh shows parts of; none for plain colours.</summary>
    protected internal virtual Texture? MainTexture => null;

    /// <summary>The mesh is filled again before it is next drawn.</summary>
    public void SetVerticesDirty() => _isDirty = true;

    /// <summary>Adds what is to be seen, in the space of the node. The mesh is empty when it comes.</summary>
    protected internal abstract void Populate(MeshBuilder mesh);

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        SetVerticesDirty();
    }

    /// <summary>As <see cref="Change{T}"/>, and the layouts around it have to look again.</summary>
    protected void ChangeSize<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        SizeChanged();
    }

    protected void SizeChanged()
    {
        SetVerticesDirty();
        if (Node?.Rect is { } rect) LayoutQueue.Changed(rect);
    }
}
