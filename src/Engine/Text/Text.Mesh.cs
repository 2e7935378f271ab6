/*
 * Turns the arranged text into quads. Populate lays the text out once; AddLayer walks that layout
 * for each layer in use and places the lines, and AddLetter fetches each glyph from the atlas and
 * adds its quad. The layout is shared by all texts, so no other may be arranged before the last
 * layer is added.
 */
using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// The letters as pictures, each on whole pixels: first all shadows, then all outlines, then the letters themselves,
/// so that none covers its neighbour.
/// </summary>
public sealed partial class Text
{
    private const int LargestLetter = 400;

    /// <summary>How much fatter bold letters are, as a share of their size.</summary>
    private const float BoldSpread = 1f / 48;

    /// <summary>The game's own need less, because they are fat as they are.</summary>
    private const float DisplayBoldSpread = 1f / 96;

    private const float ShadowStrength = 0.5f;

    private enum Layer { Shadow, Outline, Letter }

    internal override bool HasLetters => true;

    protected internal override void Populate(MeshBuilder mesh)
    {
        if (_text.Length == 0) return;
        TextLayout layout = ArrangeToFit();
        if (_shadow != Vector2.Zero) AddLayer(mesh, layout, Layer.Shadow);
        if (_outline > 0) AddLayer(mesh, layout, Layer.Outline);
        AddLayer(mesh, layout, Layer.Letter);
    }

    private void AddLayer(MeshBuilder mesh, TextLayout layout, Layer layer)
    {
        Area area = Rect.LocalArea;
        Vector2 share = _align.ToShare();
        // Y grows upwards and the share is taken of the spare height: with 100 units of room, 40
        // of text and a share of 0.5, the text begins 30 below the upper edge.
        float top = area.Y + area.Height - (area.Height - layout.Height) * share.Y;
        foreach (TextLine line in layout.Lines)
        {
            // Measured from the text's own top; the first line without room ends the layer.
            if (_cut && line.Top + line.Height > area.Height + 0.5f) return;
            float x = area.X + (area.Width - line.Width) * share.X;
            Vector2 start = new(x, top - line.Top - line.Ascent);
            for (int i = line.First; i < line.First + line.Count; i++)
            {
                Letter letter = layout.Letters[i];
                // Keeps the count within 65535 after four more vertices.
                if (mesh.VertexCount > ushort.MaxValue - 4) return;
                if (letter.Character is > ' ' and not '\u00A0') AddLetter(mesh, letter, start + new Vector2(letter.X, 0), layer);
            }
        }
    }

    private void AddLetter(MeshBuilder mesh, in Letter letter, Vector2 pen, Layer layer)
    {
        float size = letter.Style.Size * PixelsPerUnit;
        float lines = letter.File is { } file ? file.Ascent + file.Descent : 1.2f;
        int height = Math.Clamp((int)MathF.Round(size * lines), 4, LargestLetter);
        float spread = letter.Style.IsBold ? size * (letter.Style.IsDisplay ? DisplayBoldSpread : BoldSpread) : 0;
        if (layer == Layer.Outline) spread += _outline * PixelsPerUnit;
        // Spread is keyed in quarter pixels, so nearly equal ones share a glyph: 1.25 pixels give
        // 5.
        Glyph glyph = GlyphAtlas.Get(new GlyphKey(letter.File, letter.Character, height, (int)MathF.Round(spread * 4)));
        if (glyph.Place.Width == 0) return;
        if (layer == Layer.Shadow) pen += _shadow;
        float lift = (letter.File?.Lift ?? 0) * size;
        // Rounded in pixels, then turned back into units: at 2 pixels per unit, 10.3 becomes 21
        // pixels, or 10.5 units.
        Vector2 pixel = new(MathF.Round(pen.X * PixelsPerUnit), MathF.Round(pen.Y * PixelsPerUnit + lift));
        Area place = new((glyph.Place.Min + pixel) / PixelsPerUnit, glyph.Place.Size / PixelsPerUnit);
        mesh.AddQuad(place, glyph.Uv, ColorOf(letter, layer));
    }

    /// <summary>
    /// Shadow and outline fade with their letter: at alpha 0.5 the shadow has 0.25.
    /// </summary>
    private Color ColorOf(in Letter letter, Layer layer) => layer switch
    {
        Layer.Shadow => Color.Black.WithAlpha(ShadowStrength * letter.Style.Color.A),
        Layer.Outline => _outlineColor.WithAlpha(_outlineColor.A * letter.Style.Color.A),
        _ => letter.Style.Color,
    };
}
