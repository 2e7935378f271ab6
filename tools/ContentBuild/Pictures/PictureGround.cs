/*
 * Paints a portrait over a glowing ground of one colour and returns the encoded picture, cut to a
 * rounded card or, with IsRound, to a disc.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>A card or disc in somebody's own colour, with somebody on it.</summary>
internal sealed record PictureGround(int Width, int Height, Color Color)
{
    private const int Corner = 14;

    public bool IsRound { get; init; }

    public byte[] Paint(Portrait portrait) => PaintedPicture.Paint(Width, Height, brush =>
    {
        SKRect area = new(0, 0, Width, Height);
        // Half the width makes a disc only of a square ground: 112 by 112 gets a radius of 56.
        float corner = IsRound ? Width / 2f : Corner;
        brush.Inside(area, corner, () =>
        {
            brush.Box(area, 0, Color.Lighter(0.18f), Color.Lerp(Color, Color.FromRgb(0x0A0F24), 0.55f));
            brush.Glow(new SKPoint(area.MidX, area.Height * 0.4f), Width * 0.62f, Color.Lighter(0.5f).WithAlpha(0.55f));
            using SKBitmap figure = new ModelPainter(Width, Height).Paint(portrait);
            brush.Canvas.DrawBitmap(figure, 0, 0, SKSamplingOptions.Default);
        });
    });
}
