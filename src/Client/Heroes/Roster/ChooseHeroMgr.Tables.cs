using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the tables know of heroes, whoever the player is.</summary>
public sealed partial class ChooseHeroMgr
{
    private const int TopLevel = -1;

    private static readonly Color[] _lights =
        [Color.FromRgb(0xC85A72), Color.FromRgb(0x9A6CFF), Color.FromRgb(0x9A3CB4), Color.FromRgb(0x2FB48A), Color.FromRgb(0x4F9CFF)];

    /// <summary>The path of a hero's portrait; empty for an unknown hero, none for an unknown kind.</summary>
    public static string? GetHeroIcon(int id, EHeroIconType type)
    {
        if (SqliteHelper.DB.FindRow<Hero>(id) is not { } hero) return "";
        if (SqliteHelper.DB.FindRow<Heroicon>(hero.FineArts) is not { } icons)
            return AnalysisInTranslate.faultTolerantPath[AnalysisInTranslate.Role];
        return type switch
        {
            EHeroIconType.IconRectangle => AnalysisInTranslate.GetResourcePath(icons.IconRectangle),
            EHeroIconType.IconSquare => AnalysisInTranslate.GetResourcePath(icons.IconSquare),
            EHeroIconType.IconRound => AnalysisInTranslate.GetResourcePath(icons.IconRound),
            _ => null,
        };
    }

    public static Sprite? HeroPicture(int id, EHeroIconType type = EHeroIconType.IconRound) => BResources.Load<Sprite>(GetHeroIcon(id, type));

    public static Skillinfo? GetSkillInfoBySkillID(int skillID) => SqliteHelper.DB.FindRow<Skillinfo>(skillID);

    public Hero? GetHeroConfigByID(int id) => _heroes.Find(hero => hero.Id == id);

    /// <summary>1 to 5, or -1.</summary>
    public int GetHeroOccupation(int id) => GetHeroConfigByID(id)?.Occupation ?? -1;

    public string GetHeroOccupationName(int id) => ChooseHeroConst.occupationName.ElementAtOrDefault(GetHeroOccupation(id) - 1) is not 0 and var text
        ? AnalysisInTranslate.GetTableInTranslate(text)
        : "";

    public Sprite? OccupationIcon(int id) => BResources.Load<Sprite>($"Img/Dynamic_ChooseHero/characterselect_occupation_{GetHeroOccupation(id)}");

    /// <summary>The colour of the light in which a hero of his kind stands.</summary>
    public Color OccupationColor(int id) => _lights[Math.Clamp(GetHeroOccupation(id), 1, _lights.Length) - 1];

    public string GetHeroDes(int id) => GetHeroConfigByID(id) is { } hero ? AnalysisInTranslate.GetTableInTranslate(hero.Back) : "";

    /// <summary>The values of the radar chart.</summary>
    public List<int>? GetRadarInfo(int id) => GetHeroConfigByID(id)?.SpiderWeb;

    /// <summary>The text of the hero's name: his default skin bears it.</summary>
    public int GetHeroName(int id) => GetSkinNameID(GetHeroCommonSkinID(id));

    /// <summary>The basic attack and the hero's own skill.</summary>
    public List<Skillinfo?> GetSkillInfoListByHeroID(int id) =>
        GetHeroConfigByID(id) is { } hero ? [GetSkillInfoBySkillID(hero.AttackId), GetSkillInfoBySkillID(hero.SkillId)] : [];

    /// <summary>The hero who lists this thing as his own, or -1.</summary>
    private int OwnerOf(int id, Func<Hero, List<int>> things) => _heroes.Find(hero => things(hero).Contains(id))?.Id ?? -1;
}
