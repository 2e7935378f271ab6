/*
 * Shows in turn the guide steps whose TextFrame is 2 and checks that their words stand wholly
 * within the right-hand 35 percent of the screen.
 */
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class GuideTests : PlayedBattle
{
    /// <summary>Around the hero is what the words speak of.</summary>
    [Fact]
    public void Words_about_a_button_stand_at_the_edge_of_the_screen()
    {
        Begin();
        BattleGuide guide = Battle.Part<BattleGuide>();
        foreach (Novice step in SqliteHelper.DB.GetTable<Novice>().Where(step => step.TextFrame == 2))
        {
            guide.Show(step.Id);
            RunFrames(30);
            Rect words = Scenes.Find("UIWidget_BattleGuide2")!.Need<Rect>("Panel");
            // The panel's place counts as its middle: 300 wide at 1500, it reaches from 1350 to
            // 1650.
            float left = PlaceOf(words.Node).X - words.Width / 2, right = left + words.Width;
            Assert.True(left > Screen.Width * 0.65f && right < Screen.Width, $"step {step.Id}: {left} to {right}");
        }
    }
}
