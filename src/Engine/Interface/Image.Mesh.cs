/*
 * Picks the shape for an image's mesh: a filled type is cut by its share, a sliced one with a
 * border becomes a frame, and everything else, also a sliced sprite without a border, is one quad.
 */
using System.Numerics;

namespace Valley.Engine;

public partial class Image
{
    protected internal override void Populate(MeshBuilder mesh)
    {
        Area area = ShownArea;
        if (_type == ImageType.Filled) ImageMesh.AddFilled(mesh, area, Uv, Color, _fillMethod, _fillReversed, _fill);
        else if (_type == ImageType.Sliced && _sprite is { } sprite && sprite.Border != default) ImageMesh.AddSliced(mesh, area, sprite, Color);
        else mesh.AddQuad(area, Uv, Color);
    }

    private Area ShownArea => _sprite is null ? Rect.LocalArea : Rect.LocalArea.Grow(_sprite.Bleed, 1 / _sprite.PixelsPerUnit);

    /// <summary>The sprite as a part of its texture.</summary>
    private Area Uv => _sprite is null ? new Area(0, 0, 1, 1) : ImageMesh.UvOf(_sprite.Texture, _sprite.Area);
}
