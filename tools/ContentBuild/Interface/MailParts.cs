/*
 * Builds the pictures of the mail window: a stretchable sheet of paper, a stamp, and grounds,
 * strips and envelopes for the states of a letter. All puts them into one list. Grounds and Strips
 * both read _looks, so a state's number, colours and strength are kept in one row, whereas
 * Envelopes has a short table of its own and takes its numbers from the order there. Nothing is
 * painted until a part's callback is called with a brush and an area.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The paper and stamp of a letter, and how it shows in the list that it is new, read or done.</summary>
internal static class MailParts
{
    private const string Folder = "Img/Dynamic_Mail/mail_";
    private const int SignSize = 72;

    /// <summary>The numbers are those that the mail window asks for: 1 read, 2 new, 3 done.</summary>
    private static readonly (int Number, string Strip, string Ground, float Strength)[] _looks =
        [(1, "steel", "panel-top", 0.6f), (2, "gold", "raised", 0.85f), (3, "panel-top", "panel-top", 0.3f)];

    public static IEnumerable<SkinPart> All(Signs signs) => [Letter, Stamp, .. Grounds, .. Strips, .. Envelopes(signs)];

    private static SkinPart Letter => new("Skin/letter", 120, 120, 16, new Insets(20, 20, 56, 56), (brush, area) =>
    {
        // The turned corner must stay smaller than the right and bottom insets of 56, or it would
        // be stretched along with the sheet.
        const int ear = 44;
        Color top = Color.FromRgb(0xFFF6E0), bottom = Color.FromRgb(0xF0DDB4);
        brush.Shadow(area, 8, 0.5f, 6, 6);
        // Path data needs a point as decimal sign whatever the culture of the machine, hence the
        // invariant format.
        brush.Path(FormattableString.Invariant($"M{area.Left + 6} {area.Top} H{area.Right - 6} L{area.Right} {area.Top + 6} V{area.Bottom - ear} L{area.Right - ear} {area.Bottom} H{area.Left + 6} L{area.Left} {area.Bottom - 6} V{area.Top + 6} Z"), top, bottom);
        brush.Path(FormattableString.Invariant($"M{area.Right} {area.Bottom - ear} H{area.Right - ear + 6} L{area.Right - ear} {area.Bottom} Z"), Color.FromRgb(0xE2C78E), Color.FromRgb(0xC9A768));
    });

    /// <summary>The valley between two hills, with holes along the edge and half of a postmark.</summary>
    private static SkinPart Stamp => new("Skin/stamp", 150, 176, 10, (brush, area) =>
    {
        const int hole = 6, pitch = 16;
        Color paper = Color.White, ink = Color.FromRgb(0x3F5FB8, 0.6f);
        brush.Shadow(area, 2, 0.35f, 3, 3);
        brush.Box(area, 0, paper);
        // The picture keeps 16 from the edge, so the holes, which reach 6 inwards, bite only into
        // the white border.
        SKRect picture = SKRect.Inflate(area, -16, -16);
        brush.Inside(picture, 2, () =>
        {
            brush.Box(picture, 0, Color.FromRgb(0x62C8FF), Color.FromRgb(0xD8F4FF));
            brush.Disc(new SKPoint(picture.Right - 30, picture.Top + 34), 16, Color.FromRgb(0xFFE08A), Color.FromRgb(0xFFC24A));
            brush.Path(FormattableString.Invariant($"M{picture.Left} {picture.Bottom} V{picture.Top + 84} L{picture.Left + 34} {picture.Top + 50} L{picture.Left + 96} {picture.Bottom} Z"), Color.FromRgb(0x46B27A), Color.FromRgb(0x2C8A62));
            brush.Path(FormattableString.Invariant($"M{picture.Right} {picture.Bottom} V{picture.Top + 70} L{picture.Right - 26} {picture.Top + 62} L{picture.Left + 26} {picture.Bottom} Z"), Color.FromRgb(0x7BD46A), Color.FromRgb(0x46B552));
        });
        // The step is the pitch adjusted so that a whole number fits and a hole falls on both
        // corners: 150 / 16 rounds to 9 steps of 16.67, and 176 / 16 is 11 steps of 16. The extra
        // 1 in the condition keeps the last hole when the sums of floats land slightly past the
        // edge.
        for (float x = area.Left; x <= area.Right + 1; x += area.Width / MathF.Round(area.Width / pitch)) Punch(x, area.Top, area.Bottom);
        for (float y = area.Top; y <= area.Bottom + 1; y += area.Height / MathF.Round(area.Height / pitch))
        {
            Punch(area.Left, y, y);
            Punch(area.Right, y, y);
        }
        // The outer ring has a radius of 40 around a point 34 from the left, so it passes the edge
        // by 6, which the margin of 10 has room for.
        SKPoint mark = new(area.Left + 34, area.Bottom - 40);
        foreach (float radius in new[] { 40f, 28f }) brush.Rim(new SKRect(mark.X - radius, mark.Y - radius, mark.X + radius, mark.Y + radius), radius, 3, ink);

        // Clear wipes out whatever the canvas already holds, shadow included, so the holes must
        // come after the paper.
        void Punch(float x, float top, float bottom)
        {
            using SKPaint clear = new() { IsAntialias = true, BlendMode = SKBlendMode.Clear };
            brush.Canvas.DrawCircle(x, top, hole, clear);
            brush.Canvas.DrawCircle(x, bottom, hole, clear);
        }
    });

    /// <summary>
    /// The name repeats the number, as in paint_22_new, which sets a ground apart from the strip
    /// paint_2_new. The insets equal the corner radius of 16, so the corners keep their shape.
    /// </summary>
    private static IEnumerable<SkinPart> Grounds => _looks.Select(look => new SkinPart($"{Folder}paint_{look.Number}{look.Number}_new", 48, 48, 0, new Insets(16, 16, 16, 16),
        (brush, area) => brush.Box(area, 16, brush[look.Ground].WithAlpha(look.Strength))));

    private static IEnumerable<SkinPart> Strips => _looks.Select(look => new SkinPart($"{Folder}paint_{look.Number}_new", 8, 48, 0, default,
        (brush, area) => brush.Box(area, 3, brush[look.Strip])));

    /// <summary>
    /// The place in the array plus one becomes the number in the name, so the order matters. Only
    /// the first envelope is given a colour, steel; the others pass null.
    /// </summary>
    private static IEnumerable<SkinPart> Envelopes(Signs signs) =>
        new[] { ("mailopen", 0.55f), ("mailopen", 1), ("mail", 1) }.Select((look, index) => new SkinPart($"{Folder}state_{index + 1}", SignSize, SignSize, 4, default,
            (brush, area) => signs.Draw(brush, look.Item1, new SKPoint(area.MidX, area.MidY), SignSize, index == 0 ? brush["steel"] : (Color?)null)));
}
