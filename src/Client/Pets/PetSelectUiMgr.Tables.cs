using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What only the tables know of pets.</summary>
public sealed partial class PetSelectUiMgr
{
    private const string AnyPet = "Img/Dynamic_PetIcon/pet_02";
    private const int Unknown = 9999, DefaultVoice = 40201004, NoVoice = 99999999, FallbackModel = 10201006;

    public static Sprite? GetPetIco(int petid) =>
        SqliteHelper.DB.FindRow<Pet>(petid) is { } pet && AnalysisInTranslate.GetResourceObj(pet.FineArts) is Sprite portrait
            ? portrait
            : BResources.Load<Sprite>(AnyPet);

    /// <summary>The picture of a pet's look that fills a card.</summary>
    public static string? CardOf(int skin) => PictureOf(skin, "_card");

    /// <summary>The same look alone, on a clear ground.</summary>
    public static string? FigureOf(int skin) => PictureOf(skin, "_figure");

    /// <summary>To which of the three peoples it belongs, or 0.</summary>
    public static int Camp(int petid) => SqliteHelper.DB.FindRow<Pet>(petid)?.Camp ?? 0;

    /// <summary>The fragments that lead out of a level; 0 at the top.</summary>
    public static int LvNext(int level) => LevelRow(level)?.Debris ?? Unknown;

    /// <summary>The gold that the pet's next level costs.</summary>
    public int LvNextMoney(int petid) => LevelRow(Info(petid).Lv) is { } level ? Prices.Of(level) : Unknown;

    /// <summary>All skins of a pet.</summary>
    public static List<int> GetHeroInfoDic(int petid) => SqliteHelper.DB.FindRow<Pet>(petid)?.PetSkin ?? [];

    /// <summary>The pet to which a skin belongs, or 0.</summary>
    public static int Getid(int skin) => OwnerOf(skin)?.Id ?? 0;

    /// <summary>The default skin of the pet to which this one belongs, or 0.</summary>
    public static int MRskin(int skin) => OwnerOf(skin)?.PetSkin[0] ?? 0;

    /// <summary>The text with a skin's name, or 0.</summary>
    public static int PetName(int skin) => SqliteHelper.DB.FindRow<Petskin>(skin)?.Name ?? 0;

    public static Skillinfo? SkillOf(int petid) =>
        SqliteHelper.DB.FindRow<Pet>(petid) is { } pet ? SqliteHelper.DB.FindRow<Skillinfo>(pet.Skill) : null;

    /// <summary>The skill's text with what the last level has brought.</summary>
    public static string? SkillDescribe(int petid, int level) =>
        SkillOf(petid) is { } skill ? new PetDate(petid).GetskillValue(skill.SkillDescribe, petid, level, Upgrade: true) : null;

    /// <summary>One of the pet's voice lines.</summary>
    public static int MusicIDPetList(int skin)
    {
        List<int>? lines = SqliteHelper.DB.FindRow<Petskin>(skin) is { } row ? SqliteHelper.DB.FindRow<Musicpet>(row.Music)?.Interaction01Line01 : null;
        if (lines is null or []) return DefaultVoice;
        int line = lines[Random.Shared.Next(lines.Count)];
        return line == NoVoice ? lines[0] : line;
    }

    /// <summary>The pet as its own page shows it.</summary>
    public static ModelInfo? ModelOf(int skin)
    {
        if (SqliteHelper.DB.FindRow<Petskin>(skin) is not { } row)
        {
            BDebug.Log($"找不到这个皮肤模型{skin}", "red", LogType.UI);
            return null;
        }
        string? path = AnalysisInTranslate.GetResourcePath(row.HighPolygonModel) ?? AnalysisInTranslate.GetResourcePath(FallbackModel);
        return ModelInfo.FromTable(path ?? "", row.ScalePosition1, row.Scale1);
    }

    private static string? PictureOf(int skin, string kind) =>
        SqliteHelper.DB.FindRow<Petskin>(skin) is { } row ? AnalysisInTranslate.GetResourcePath(row.PetSkinImage) + kind : null;

    private static Petdebrisup? LevelRow(int level) => SqliteHelper.DB.GetTable<Petdebrisup>().FirstOrDefault(row => row.Level == level);

    private static Pet? OwnerOf(int skin) => SqliteHelper.DB.GetTable<Pet>().FirstOrDefault(pet => pet.PetSkin.Contains(skin));
}
