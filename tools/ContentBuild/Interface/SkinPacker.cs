/*
 * Packs the interface's pictures into four atlas pages: skin, signs, skill icons and kill banners.
 * FindJobs offers one job, and its Pack reads the colours and signs first, because the parts draw
 * with them. Parts are then gathered on the pages as names, sizes and drawing callbacks, and at
 * the end each page is packed with the same colours.
 */
using SkiaSharp;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>The interface's own pictures: grounds, signs and skill icons.</summary>
public sealed class SkinPacker : IContentPacker
{
    private const string Styles = "content/styles.xml";
    private const string SignFile = "content/signs/signs.txt";
    private const string SkillFolder = "Img/Dynamic_Skill/";
    private const int SignSize = 72;
    private const int SkillSize = 112;

    /// <summary>
    /// The job names what it reads: the style sheet, the signs and the folder of tables, from which
    /// the skill icons are found.
    /// </summary>
    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
        [new PackJob("interface", [Styles, SignFile, TableSet.Folder], output => Pack(content, output))];

    private static void Pack(ContentSource content, PackOutput output)
    {
        Dictionary<string, Color> colors = StyleSheet.Read(Styles, content.ReadText(Styles), []).Colors;
        Signs signs = Signs.Read(SignFile, content.ReadText(SignFile), output);
        AtlasPage skin = new(), signPage = new(), skills = new(), banners = new();
        foreach (SkinPart part in SkinParts.All) skin.Add(part);
        SkinPart[] parts =
        [
            .. DialogParts.All,
            .. BattleParts.All(signs),
            .. PanelParts.All(signs),
            .. MatchParts.All(signs),
            .. HeroParts.All(signs),
            .. GoodsParts.All(signs),
            .. MailParts.All(signs),
            .. WoodParts.All,
            .. EventParts.All,
            .. Emotes.All,
        ];
        foreach (SkinPart part in parts) skin.Add(part);
        foreach (SkinPart part in KillBanners.All) banners.Add(part);
        // Every sign becomes a picture of its own, painted in its own colour. With a bleed of 4 on
        // each side, 72 becomes 80.
        foreach (string sign in signs.Names)
            signPage.Add(new SkinPart($"Sign/{sign}", SignSize, SignSize, 4, (brush, area) => signs.Draw(brush, sign, Middle(area), SignSize)));
        foreach (string icon in SkillIcons(content.Tables)) AddSkillIcon(skills, signs, icon);
        // The picture under the fault-tolerant path for skills is a question mark on the magic
        // ground. The sign file must hold "question" and the styles "magic", as both are looked up
        // by name.
        string unnamed = AnalysisInTranslate.faultTolerantPath[AnalysisInTranslate.Skill];
        skills.Add(new SkinPart(unnamed, SkillSize, SkillSize, 4, (brush, area) => SkillIcon.Draw(brush, signs, area, brush["magic"], "question")));
        skin.Pack(output, "Skin", colors);
        signPage.Pack(output, "Sign", colors);
        skills.Pack(output, "SkillIcons", colors);
        banners.Pack(output, "KillBanners", colors);
    }

    /// <summary>The name of a skill icon says how it is made: GROUND_SIGN.</summary>
    private static IEnumerable<string> SkillIcons(TableSet tables) => tables.Rows<Resourcetration>()
        .Select(row => AnalysisInTranslate.PathOf(row) ?? "")
        .Where(path => path.StartsWith(SkillFolder, StringComparison.Ordinal))
        .Distinct();

    /// <summary>
    /// "Img/Dynamic_Skill/magic_question" gives the ground "magic" and the sign "question". A path
    /// that doesn't split into two words, or whose sign is unknown, adds no picture. The sign is
    /// looked up now, the ground's colour only when the picture is drawn.
    /// </summary>
    private static void AddSkillIcon(AtlasPage page, Signs signs, string path)
    {
        string[] words = path[SkillFolder.Length..].Split('_');
        if (words.Length != 2 || !signs.Has(words[1])) return;
        page.Add(new SkinPart(path, SkillSize, SkillSize, 4, (brush, area) => SkillIcon.Draw(brush, signs, area, brush[words[0]], words[1])));
    }

    private static SKPoint Middle(SKRect area) => new(area.MidX, area.MidY);
}
