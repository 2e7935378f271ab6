/*
 * Plays scripted three-against-three battles and compares the picture with the logic behind it.
 * Watch opens the battle for one player and then lets scripts take the seats; after that the tests
 * only run frames and read models, life bars and camera. CheckModel is the link between the two
 * worlds, for it turns a logic position into a view position.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

/// <summary>Battles that scripts play, with their whole picture but for the drawing.</summary>
public sealed class WatchedBattleTests : PlayedBattle
{
    private const float Picture = 1 / 60f;

    [Fact]
    public void Models_heads_and_camera_follow_the_battle()
    {
        Watch(1001);
        // At least 34 seconds, and then on to the end of a second in which the hero lives, because
        // the life bar checked below must be fully visible.
        for (int second = 0; second < 34 || Hero.IsDie; second++)
        {
            RunFrames(60, Picture);
            foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities) CheckModel(hero);
        }
        Assert.Equal(Hero.View.transform!.Position, Battle.ChaseCamera.Node.Position);
        // The player's own lies in front of all others.
        Node head = PanelManager.Inst.GetPanel(PanelId.LifeBars)!.Root!.Children[^1];
        // The viewport gives a share of the picture, so it is multiplied by the canvas width: 0.25
        // on a canvas 1600 wide is 400.
        Assert.Equal(1, head.Need<CanvasGroup>("BloodBar").Alpha);
        Vector3 seen = Battle.ChaseCamera.mainCamera!.WorldToViewport(Hero.View.GetTransformByHangPoint(EHangPoint.EHeadPoint)!.Position);
        Assert.Equal(seen.X * Battle.CanvasRoot.Rect!.Width, head.Rect!.AnchoredPosition.X, 0.5);
    }

    [Theory]
    [InlineData(1001)]
    [InlineData(1004)]
    public void Ones_own_side_is_blue_and_looks_up_the_map_from_the_left(int uid)
    {
        Watch(uid);
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
        {
            // Neutral units belong to neither side, and units without a model have no colour to
            // compare.
            if (unit.Camp == ECamp.ENeutral || unit.View.transform?.Get<ModelRenderer>() is not { } model) continue;
            Assert.Equal(unit.Camp == Hero.Camp ? SideColors.Blue : SideColors.Red, model.SideColor);
        }
        Camera camera = Battle.ChaseCamera.mainCamera!;
        BaseEntity own = BattleScene.instance.GetBattleCamp(Hero.Camp)!.MainTowerEntity!;
        BaseEntity other = BattleScene.instance.GetBattleCamp(CampTool.GetEnemyCamp(Hero.Camp))!.MainTowerEntity!;
        Assert.True(camera.WorldToViewport(own.View.transform!.Position).X < camera.WorldToViewport(other.View.transform!.Position).X);
    }

    private void Watch(int uid)
    {
        Begin(uid, writesDown: false);
        ScriptedBattle.TakeSeats(ScriptedBattle.ThreeAgainstThree(1));
    }

    private static void CheckModel(HeroEntity hero)
    {
        // Logic positions count in thousandths: 2500 becomes 2.5 in the view. The model may trail
        // by less than 1.
        float behind = Vector3.Distance(hero.View.transform!.Position, hero.LogicPos.ToViewVector(0.001f));
        Assert.True(behind < 1, $"{hero.EntityId} in {hero.GetCurrentState()} is {behind} m away from its model");
    }
}
