using Valley.Foundation;

namespace Valley.Client;

/// <summary>Everything about heroes. What only the tables know needs no manager.</summary>
public sealed partial class ChooseHeroMgr
{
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

    public static Skillinfo? GetSkillInfoBySkillID(int skillID) => SqliteHelper.DB.FindRow<Skillinfo>(skillID);

    /// <summary>The picture of an emote, or -1.</summary>
    public static int GetFaceResID(int faceID) => SqliteHelper.DB.FindRow<Publicface>(faceID)?.FaceResource ?? -1;
}
