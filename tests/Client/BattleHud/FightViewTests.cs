/*
 * Sets the hero and a foe at fixed distances, lets 90 frames pass for the view to settle, and
 * reads places on the screen or the alpha of the skill buttons. Both tests end with the death of
 * the foe, after which the view has to return to normal.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class FightViewTests : PlayedBattle
{
    /// <summary>A rival at the edge comes into sight, and one beyond it is not chased: the hero would leave the middle for nobody.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(9500, true)]
    [InlineData(14000, false)]
    public void The_view_makes_room_for_a_rival_it_can_show(int away, bool isMoved)
    {
        Begin();
        HeroEntity rival = BattleScene.instance.AllHeroEntities.First(hero => hero.Camp != Hero.Camp);
        Hero.Transmit(new SVector3(-20000, 0, 0));
        rival.Transmit(Hero.LogicPos + new SVector3(away, 0, 0));
        RunFrames(90);
        Camera eye = Battle.ChaseCamera.mainCamera!;
        // Runs from 0 at the left edge to 1 at the right, so 0.5 is the middle.
        float PlaceOf(HeroEntity hero) => eye.WorldToViewport(hero.View.transform!.Position).X;
        Assert.Equal(isMoved, PlaceOf(Hero) < 0.45f);
        Assert.Equal(isMoved, PlaceOf(rival) is > 0.7f and < 0.85f);
        rival.Die(null);
        RunFrames(90);
        Assert.Equal(0.5f, PlaceOf(Hero), 0.01f);
    }

    [Theory]
    [InlineData(EUnitType.EHero)]
    [InlineData(EUnitType.EWild)]
    public void A_button_is_clear_while_it_hides_a_foe(EUnitType kind)
    {
        Begin();
        BaseEntity foe = BattleScene.instance.AllEntitys.First(unit => unit.UnitType == kind && unit.Camp != Hero.Camp);
        // A rival hero is moved to the origin first; a wild unit is taken where it stands, and the
        // hero is placed relative to it.
        if (foe is HeroEntity rival) rival.Transmit(SVector3.zero);
        Hero.Transmit(foe.LogicPos + new SVector3(-8600, 0, 3300));
        RunFrames(90);
        CanvasGroup[] buttons = [.. Part(PanelId.Controls, "SkillParent").Children.Where(part => part.Name.StartsWith("SkillBtn", StringComparison.Ordinal)).Select(part => part.Need<CanvasGroup>())];
        Assert.Contains(buttons, button => button.Alpha < 0.5f);
        // Another button has to stay opaque, so fading all of them together would fail.
        Assert.Contains(buttons, button => button.Alpha == 1);
        foe.Die(null);
        RunFrames(30);
        Assert.All(buttons, button => Assert.Equal(1, button.Alpha));
    }
}
