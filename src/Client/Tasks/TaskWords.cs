using Valley.Foundation;

namespace Valley.Client;

/// <summary>Names that stand in the names of tasks; empty when the tables lack them.</summary>
internal static class TaskWords
{
    /// <summary>Warrior, mage, assassin, archer, support.</summary>
    private static readonly int[] _classNames = [90500125, 90500126, 90500127, 90500128, 90500129];

    public static string Class(int number) => Text(_classNames.ElementAtOrDefault(number - 1));

    public static string Hero(int hero) => Text(Hub.ChooseHeroData.GetHeroName(hero));

    public static string Pet(int pet) =>
        SqliteHelper.DB.FindRow<Pet>(pet) is { PetSkin: [var skin, ..] } ? Text(SqliteHelper.DB.FindRow<Petskin>(skin)?.Name ?? 0) : "";

    /// <summary>Only those that are open have a name.</summary>
    public static string Map(int map) => Text(Hub.dungeonMgr.GetCopyAttrByMapID(map)?.TTranslateId ?? 0);

    private static string Text(int id) => id <= 0 ? "" : AnalysisInTranslate.GetTableInTranslate(id);
}
