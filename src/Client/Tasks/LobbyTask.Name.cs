using System.Globalization;
using Valley.Foundation;

namespace Valley.Client;

public abstract partial class LobbyTask
{
    /// <summary>Warrior, mage, assassin, archer, healer.</summary>
    private static readonly int[] classNames = [90500125, 90500126, 90500127, 90500128, 90500129];

    /// <summary>Empty when the tables lack what belongs into it.</summary>
    public string TaskName
    {
        get
        {
            string count = rate.ToString(CultureInfo.InvariantCulture);
            string[] words = jumpPanel switch
            {
                ETaskKind.WinWithClass when jumpPanelId is [_, var hero, ..] => [count, NameOf(classNames.ElementAtOrDefault(hero - 1))],
                ETaskKind.BattleWithHero when jumpPanelId is [_, var hero, ..] => [NameOf(GameDataManager.Inst.UserData!.ChooseHeroData.GetHeroName(hero)), count],
                ETaskKind.BattleWithPet when jumpPanelId is [_, var pet, ..] => [NameOf(PetName(pet)), count],
                ETaskKind.WinWithClass or ETaskKind.BattleWithHero or ETaskKind.BattleWithPet => [],
                _ => [count],
            };
            return words.Length == 0 || tabletaskName == 0 ? "" : AnalysisInTranslate.GetTableInTranslate2(tabletaskName, words);
        }
    }

    private static string NameOf(int text) => text <= 0 ? "" : AnalysisInTranslate.GetTableInTranslate(text);

    private static int PetName(int pet) =>
        SqliteHelper.DB.FindRow<Pet>(pet) is { PetSkin: [var skin, ..] } ? SqliteHelper.DB.FindRow<Petskin>(skin)?.Name ?? 0 : 0;
}
