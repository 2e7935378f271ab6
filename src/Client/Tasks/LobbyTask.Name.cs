using System.Globalization;
using Valley.Foundation;

namespace Valley.Client;

public abstract partial class LobbyTask
{
    /// <summary>Empty when the task lacks what belongs into it.</summary>
    public string TaskName
    {
        get
        {
            string count = rate.ToString(CultureInfo.InvariantCulture);
            string[] words = jumpPanel switch
            {
                ETaskKind.WinWithClass when jumpPanelId is [_, var hero, ..] => [count, TaskWords.Class(hero)],
                ETaskKind.BattleWithHero when jumpPanelId is [_, var hero, ..] => [TaskWords.Hero(hero), count],
                ETaskKind.BattleWithPet when jumpPanelId is [_, var pet, ..] => [TaskWords.Pet(pet), count],
                ETaskKind.WinWithClass or ETaskKind.BattleWithHero or ETaskKind.BattleWithPet => [],
                _ => [count],
            };
            return words.Length == 0 || tabletaskName == 0 ? "" : AnalysisInTranslate.GetTableInTranslate2(tabletaskName, words);
        }
    }
}
