using Valley.Battle;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class SmallMapTests : PlayedBattle
{
    /// <summary>A friend may walk into the bush in which he has fallen; and he may stand up before anybody looks there.</summary>
    [Fact]
    public void A_rival_is_on_the_map_while_he_lives_and_is_seen_whichever_comes_first()
    {
        Begin();
        int place = BattleScene.instance.AllHeroEntities.FindIndex(hero => hero.Camp != Hero.Camp);
        HeroEntity rival = BattleScene.instance.AllHeroEntities[place];
        Node icon = Part(PanelId.Minimap, $"map/Player/player{place + 1}");
        foreach ((Action act, bool isShown) in ((Action, bool)[])
        [
            (rival.ShowModel, true), (() => rival.Die(null), false), (rival.HideModel, false), (rival.ShowModel, false), (rival.Revive, true), (rival.HideModel, false),
        ])
        {
            act();
            Assert.Equal(isShown, icon.Active);
        }
    }
}
