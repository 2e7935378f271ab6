/*
 * Draws on a Skia canvas at once, so a later shape covers an earlier one. Fill makes a smooth
 * paint of one colour, and Down builds on it for shapes that may run from a top colour to a bottom
 * one; without a bottom colour they are plain. Disc is a Box with full corners. Every method
 * disposes of the paint that it uses. Only Inside changes the canvas's state, and it restores it
 * after the callback.
 */
using System.Collections.ObjectModel;
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The shapes that all parts of the interface are made of. Lengths are pixels, y runs down.</summary>
internal sealed class Brush(SKCanvas canvas, IReadOnlyDictionary<string, Color> colors)
{
    /// <summary>
    /// Without a palette, asking for a colour by name throws; colours have to be passed as values.
    /// </summary>
    public Brush(SKCanvas canvas) : this(canvas, ReadOnlyDictionary<string, Color>.Empty)
    {
    }

    public SKCanvas Canvas => canvas;

    public Color this[string color] => colors[color];

    public void Box(SKRect area, float corner, Color top, Color? bottom = null)
    {
        using SKPaint paint = Down(area, top, bottom ?? top);
        canvas.DrawRoundRect(area, corner, corner, paint);
    }

    /// <summary>A line inside the edge.</summary>
    public void Rim(SKRect area, float corner, float width, Color top, Color? bottom = null)
    {
        using SKPaint paint = Down(area, top, bottom ?? top);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        // A stroke lies half on each side of its path, so the path moves in by half the width and
        // the corner shrinks alike. Width 4 and corner 24 give a path 2 pixels in with corner 22,
        // and the line's outer edge meets the area's.
        area.Inflate(-width / 2, -width / 2);
        canvas.DrawRoundRect(area, corner - width / 2, corner - width / 2, paint);
    }

    /// <summary>Pieces of a circle, evenly spread.</summary>
    /// <param name="length">Degrees.</param>
    public void Dashes(SKRect area, int count, float width, float length, Color color)
    {
        using SKPaint paint = Fill(color);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeCap = SKStrokeCap.Round;
        // Angles start at the right and run clockwise. With 10 dashes of 20 degrees the first
        // covers 8 to 28, the next 44 to 64. Unlike in Rim, half the line's width lies outside the
        // area, and the round caps make each dash a little longer.
        for (int i = 0; i < count; i++) canvas.DrawArc(area, (i + 0.5f) * 360 / count - length / 2, length, false, paint);
    }

    public void Across(SKRect area, float corner, Color left, Color right)
    {
        using SKPaint paint = Fill(left);
        // The paint's alpha multiplies the shader's, so it has to be opaque here; with the left
        // colour's alpha a translucent gradient would fade twice.
        paint.Color = SKColors.White;
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(area.Left, 0), new SKPoint(area.Right, 0), [left.Sk(), right.Sk()], SKShaderTileMode.Clamp);
        canvas.DrawRoundRect(area, corner, corner, paint);
    }

    public void Disc(SKPoint middle, float radius, Color top, Color? bottom = null) =>
        Box(new SKRect(middle.X - radius, middle.Y - radius, middle.X + radius, middle.Y + radius), radius, top, bottom);

    public void Glow(SKPoint middle, float radius, Color color)
    {
        using SKPaint paint = Fill(color);
        paint.Color = SKColors.White;
        // The glow ends in the same colour with no alpha, so it fades without changing its hue. An
        // alpha of 0.25 in the middle is 0.095 at 45 percent of the radius and 0 at the edge.
        SKColor[] steps = [color.Sk(), color.WithAlpha(color.A * 0.38f).Sk(), color.WithAlpha(0).Sk()];
        paint.Shader = SKShader.CreateRadialGradient(middle, radius, steps, [0, 0.45f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(middle, radius, paint);
    }

    public void Shadow(SKRect area, float corner, float alpha, float down, float soft)
    {
        using SKPaint paint = Fill(Color.FromRgb(0x03050F, alpha));
        // The blur spreads beyond the area, so the picture needs a margin for it. "soft" is the
        // blur's sigma, not its full reach.
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft);
        area.Offset(0, down);
        canvas.DrawRoundRect(area, corner, corner, paint);
    }

    public void Shadow(string path, float alpha, float down, float soft)
    {
        using SKPath shape = SKPath.ParseSvgPathData(path);
        using SKPaint paint = Fill(Color.FromRgb(0x03050F, alpha));
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft);
        shape.Transform(SKMatrix.CreateTranslation(0, down));
        canvas.DrawPath(shape, paint);
    }

    public void Path(string path, Color top, Color? bottom = null)
    {
        using SKPath shape = SKPath.ParseSvgPathData(path);
        using SKPaint paint = Down(shape.Bounds, top, bottom ?? top);
        // The gradient runs over the path's bounds, which count the control points of curves too
        // and can be higher than the visible shape.
        canvas.DrawPath(shape, paint);
    }

    public void Inside(SKRect area, float corner, Action draw)
    {
        // The clip joins any that is already set, so nested calls draw where all their shapes
        // overlap. It has to be undone, or it would cut whatever is drawn afterwards.
        canvas.Save();
        using SKRoundRect shape = new(area, corner);
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
        draw();
        canvas.Restore();
    }

    private static SKPaint Fill(Color color) => new() { IsAntialias = true, Color = color.Sk() };

    /// <summary>
    /// The caller owns the paint and has to dispose of it.
    /// </summary>
    private static SKPaint Down(SKRect area, Color top, Color bottom)
    {
        SKPaint paint = Fill(top);
        if (top == bottom) return paint;
        paint.Color = SKColors.White;
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Bottom), [top.Sk(), bottom.Sk()], SKShaderTileMode.Clamp);
        return paint;
    }
}
