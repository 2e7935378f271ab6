using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>How a mail in the list shows that it is new, read or done.</summary>
internal static class MailParts
{
    private const string Folder = "Img/Dynamic_Mail/mail_";
    private const int SignSize = 72;

    /// <summary>The numbers are those that the mail window asks for: 1 read, 2 new, 3 done.</summary>
    private static readonly (int Number, string Strip, string Ground, float Strength)[] _looks =
        [(1, "steel", "panel-top", 0.6f), (2, "gold", "raised", 0.85f), (3, "panel-top", "panel-top", 0.3f)];

    public static IEnumerable<SkinPart> All(Signs signs) => [.. Grounds, .. Strips, .. Envelopes(signs)];

    private static IEnumerable<SkinPart> Grounds => _looks.Select(look => new SkinPart($"{Folder}paint_{look.Number}{look.Number}_new", 48, 48, 0, new Insets(16, 16, 16, 16),
        (brush, area) => brush.Box(area, 16, brush[look.Ground].WithAlpha(look.Strength))));

    private static IEnumerable<SkinPart> Strips => _looks.Select(look => new SkinPart($"{Folder}paint_{look.Number}_new", 8, 48, 0, default,
        (brush, area) => brush.Box(area, 3, brush[look.Strip])));

    private static IEnumerable<SkinPart> Envelopes(Signs signs) =>
        new[] { ("mailopen", 0.55f), ("mailopen", 1), ("mail", 1) }.Select((look, index) => new SkinPart($"{Folder}state_{index + 1}", SignSize, SignSize, 4, default,
            (brush, area) => signs.Draw(brush, look.Item1, new SKPoint(area.MidX, area.MidY), SignSize, index == 0 ? brush["steel"] : (Color?)null)));
}
