/*
 * Packs the effects of skills and buffs as prefabs, together with the small models that some of
 * them carry. Pack first writes those models, then the skill effects whose names in the tables can
 * be read as a look, a fallback for each skill folder, and last the buffs. PackSkill reads the
 * look from the name, PackBuff takes it from _buffs, and both leave the parts and the needs to
 * Finish.
 */
using System.Globalization;
using System.Xml.Linq;
using Valley.Art;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>
/// The effects of skills and buffs. The name of a skill's effect says how it looks: FAMILY_COLOUR, with its size in
/// tenths of a metre behind it where it has one.
/// </summary>
public sealed class EffectPacker : IContentPacker
{
    private const string Parts = "MobaBattle/EffectParts/";

    /// <summary>How a skill looks whose row names no effect.</summary>
    private const string Unnamed = "spark_gold";

    /// <summary>
    /// For each of these folders faultTolerantPath gives one whole path, and Pack puts the Unnamed
    /// look there.
    /// </summary>
    private static readonly int[] _skillFolders = [AnalysisInTranslate.SkillBattle, AnalysisInTranslate.SkillPet, AnalysisInTranslate.SkillHero];

    /// <summary>
    /// The second word of a skill's name must match a key exactly, case included; _buffs uses the
    /// same keys.
    /// </summary>
    private static readonly Dictionary<string, string> _colors = new()
    {
        ["orange"] = "#FFA02E", ["leaf"] = "#8DFF5A", ["violet"] = "#B070FF", ["acid"] = "#E8FF3C", ["rose"] = "#FF9EC8",
        ["teal"] = "#46E6D0", ["gold"] = "#FFD25A", ["flame"] = "#FF6A1F", ["frost"] = "#9FD8FF", ["steel"] = "#DCE6F8",
    };

    /// <summary>The solid things inside the effects that have one.</summary>
    private static readonly Dictionary<SkillEffectKind, (string Part, string? Second)> _solids = new()
    {
        [SkillEffectKind.Shot] = ("arrow", null), [SkillEffectKind.Burst] = ("shard", null), [SkillEffectKind.Dash] = ("puff", null),
        [SkillEffectKind.Hook] = ("hook", "link"), [SkillEffectKind.Meteor] = ("meteor", null), [SkillEffectKind.Blade] = ("blade", null),
    };

    /// <summary>
    /// A null Part means that the effect carries no model. Color must be a key of _colors, or
    /// PackBuff throws when it looks it up.
    /// </summary>
    private static readonly Dictionary<string, (BuffMotion Motion, string? Part, string Color, bool HasRing)> _buffs = new()
    {
        ["slow"] = (BuffMotion.Sink, "down", "frost", true), ["stun"] = (BuffMotion.Orbit, "star", "gold", false),
        ["burn"] = (BuffMotion.Rise, null, "flame", false), ["fury"] = (BuffMotion.Rise, null, "orange", true),
        ["strike"] = (BuffMotion.Pulse, "blade", "acid", false), ["heal"] = (BuffMotion.Rise, "plus", "leaf", false),
        ["shield"] = (BuffMotion.Orbit, "buckler", "steel", true), ["sunder"] = (BuffMotion.Sink, "buckler", "flame", false),
        ["frailty"] = (BuffMotion.Sink, "drop", "violet", false), ["haste"] = (BuffMotion.Rise, "up", "teal", true),
        ["silence"] = (BuffMotion.Pulse, "cross", "rose", false), ["might"] = (BuffMotion.Rise, "up", "orange", false),
        ["taunt"] = (BuffMotion.Pulse, "call", "flame", false), ["regeneration"] = (BuffMotion.Rise, "plus", "leaf", true),
        ["toss"] = (BuffMotion.Rise, "puff", "steel", false), ["pull"] = (BuffMotion.Orbit, "hook", "steel", false),
        ["confusion"] = (BuffMotion.Orbit, null, "violet", true), ["leech"] = (BuffMotion.Rise, "drop", "rose", false),
        ["disarm"] = (BuffMotion.Sink, "blade", "steel", false), ["weakness"] = (BuffMotion.Sink, "down", "violet", false),
        ["armour"] = (BuffMotion.Orbit, "buckler", "gold", false), ["eft_upgrade_01"] = (BuffMotion.Rise, "up", "gold", true),
        ["eft_b_buff_regain"] = (BuffMotion.Rise, "plus", "leaf", false),
    };

    /// <summary>
    /// Nothing is packed yet: the tables are asked for only when the job runs its delegate.
    /// </summary>
    public IEnumerable<PackJob> FindJobs(ContentSource content) => [new PackJob("effects", [TableSet.Folder], output => Pack(content.Tables, output))];

    private static void Pack(TableSet tables, PackOutput output)
    {
        foreach ((string name, Func<ShapeBuilder> make) in EffectParts.All)
            output.Model(Parts + name, Figure.Still(make()).Build());
        foreach (string path in NamesOf(tables)) PackSkill(path, Path.GetFileName(path), output);
        foreach (int folder in _skillFolders) PackSkill(AnalysisInTranslate.faultTolerantPath[folder], Unnamed, output);
        // PackBuff gets its key back with Path.GetFileName, so the folder's path has to end in a
        // slash.
        foreach (string buff in _buffs.Keys) PackBuff($"{AnalysisInTranslate.ResourcePath[AnalysisInTranslate.Buff]}{buff}", output);
    }

    /// <summary>
    /// A folder type without a path counts as empty text and so drops out. Distinct keeps a name
    /// that several rows share from being packed twice.
    /// </summary>
    private static IEnumerable<string> NamesOf(TableSet tables) => tables.Rows<Resourcetration>()
        .Where(row => row.FileType == 2 && AnalysisInTranslate.ResourcePath.GetValueOrDefault(row.FolderType, "").StartsWith("Effect/", StringComparison.Ordinal))
        .Select(row => AnalysisInTranslate.ResourcePath[row.FolderType] + row.SimplyChineseResource)
        .Distinct();

    private static void PackSkill(string path, string look, PackOutput output)
    {
        // For example, burst_frost_25_8 gives the kind Burst, the colour #9FD8FF, size 2.5 and
        // width 0.8, with the shard as its part.
        string[] words = look.Split('_');
        // Fewer than two words, an unknown family or an unknown colour end here, and no prefab is
        // packed. Unnamed has to pass as well, or the fallbacks would be missing.
        if (words.Length < 2 || !Enum.TryParse(words[0], ignoreCase: true, out SkillEffectKind kind) || !_colors.TryGetValue(words[1], out string? color)) return;
        (string part, string? second) = _solids.GetValueOrDefault(kind);
        XElement effect = ModelTemplate.Component(nameof(SkillEffect), ("kind", kind), ("color", color));
        if (words.Length > 2) effect.Add(new XAttribute("size", Metres(words[2])));
        if (words.Length > 3) effect.Add(new XAttribute("width", Metres(words[3])));
        Finish(path, effect, output, ("part", part), ("secondPart", second));
    }

    private static void PackBuff(string path, PackOutput output)
    {
        (BuffMotion motion, string? part, string? color, bool hasRing) = _buffs[Path.GetFileName(path)];
        Finish(path, ModelTemplate.Component(nameof(BuffEffect), ("motion", motion), ("color", _colors[color]), ("hasRing", hasRing)), output, ("part", part));
    }

    private static void Finish(string path, XElement effect, PackOutput output, params ReadOnlySpan<(string Field, string? Part)> parts)
    {
        List<PackedNeed> needs = [];
        foreach ((string field, string? part) in parts)
        {
            // A kind that is absent from _solids gives null for both parts, one without a second
            // part gives it once.
            if (part is null) continue;
            effect.Add(new XAttribute(field, Parts + part));
            // The attribute only names the part; the need ties the prefab to the .model under the
            // same path.
            needs.Add(ArtOutput.Need(Parts + part));
        }
        output.Object(path, ModelTemplate.Node(Path.GetFileName(path), effect), [.. needs]);
    }

    /// <summary>
    /// Turns 15 into 1.5, with a dot in whatever culture the build runs. Text that isn't a whole
    /// number makes int.Parse throw.
    /// </summary>
    private static string Metres(string tenths) => (int.Parse(tenths, CultureInfo.InvariantCulture) / 10f).ToString(CultureInfo.InvariantCulture);
}
