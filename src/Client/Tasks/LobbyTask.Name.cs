/*
 * Builds the task's display name by filling the goal count and, for class, hero and pet tasks, the
 * target's name into the text that tabletaskName selects.
 */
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
            // The order differs by deed: WinWithClass with [3, 2] gives "3" and then the name of
            // class 2, while hero and pet deeds put the name first. With fewer than two values
            // these deeds get no words, and so an empty name.
            string[] words = jumpPanel switch
            {
                Deed.WinWithClass when jumpPanelId is [_, var hero, ..] => [count, TaskWords.Class(hero)],
                Deed.BattleWithHero when jumpPanelId is [_, var hero, ..] => [TaskWords.Hero(hero), count],
                Deed.BattleWithPet when jumpPanelId is [_, var pet, ..] => [TaskWords.Pet(pet), count],
                Deed.WinWithClass or Deed.BattleWithHero or Deed.BattleWithPet => [],
                _ => [count],
            };
            return words.Length == 0 || tabletaskName == 0 ? "" : AnalysisInTranslate.GetTableInTranslate2(tabletaskName, words);
        }
    }
}
