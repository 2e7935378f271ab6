namespace Valley.Engine;

/// <summary>Shows a whole texture or a part of it.</summary>
public sealed class RawImage : Graphic
{
    private Texture? _texture;
    private Area _crop = new(0, 0, 1, 1);

    public Texture? Texture
    {
        get => _texture;
        set => Change(ref _texture, value);
    }

    /// <summary>The part that is shown, in fractions from the lower left corner.</summary>
    public Area Crop
    {
        get => _crop;
        set => Change(ref _crop, value);
    }

    protected internal override Texture? MainTexture => _texture;

    protected internal override void Populate(MeshBuilder mesh) =>
        mesh.AddQuad(Rect.LocalArea, _crop with { Y = 1 - _crop.Y - _crop.Height }, Color);
}
