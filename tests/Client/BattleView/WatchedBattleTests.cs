/*
 * Opens a 3v3 battle on its own, runs it for 40 seconds of picture frames and checks that models,
 * camera and life bars agree with the logic. The constructor sets up static state that outlives
 * the test, so Dispose has to take down the battle and put that state back before the next test.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

/// <summary>A battle with its whole picture, but for the drawing.</summary>
public sealed class WatchedBattleTests : EngineTest
{
    private const float Picture = 1 / 60f;

    public WatchedBattleTests()
    {
        // Stepping, content folder and code assemblies are all set before the battle opens, since
        // opening it already loads things.
        Background.IsStepped = true;
        Folders.Packaged = BuiltContent.Folder;
        OwnCode.Add(typeof(Node).Assembly, typeof(MobaGameSys).Assembly, typeof(PanelManager).Assembly);
        BattleAlone.Open("3v3");
    }

    public override void Dispose()
    {
        // The game goes first, while its stage and scene still exist; the loader and the folder
        // are reset only when nothing of the battle is left to use them.
        MobaGameSys.instance.UnLoadGame();
        MobaGameSys.instance.QuitBattleScene();
        Stage.Clear();
        Scenes.Unload(Scenes.Get("MobaBattleScene")!);
        Background.IsStepped = false;
        BResources.Loader = null;
        Folders.Packaged = IPath.Combine(Folders.Data, "content");
        base.Dispose();
    }

    [Fact]
    public void Models_heads_and_camera_follow_the_battle()
    {
        for (int second = 0; second < 40; second++)
        {
            RunFrames(60, Picture);
            foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities) CheckModel(hero);
        }
        HeroEntity own = InputSys.instance.MainHeroEntity!;
        Assert.Equal(own.View.transform!.Position, MobaGameSys.instance.ChaseCamera.Node.Position);
        // Life bars lie in the same order as the entities, so the index of one finds the other.
        Node head = PanelManager.Inst.GetPanel(0)!.Root!.Children[BattleScene.instance.AllEntitys.IndexOf(own)];
        // The hero may be dead when the time is up, and then the bar has to be invisible.
        Assert.Equal(own.IsDie ? 0 : 1, head.Find<CanvasGroup>("BloodBar")!.Alpha);
    }

    private static void CheckModel(HeroEntity hero)
    {
        Node model = hero.View.transform!;
        float behind = Vector3.Distance(model.Position, hero.LogicPos.ToViewVector(0.001f));
        Assert.True(behind < 1, $"{hero.EntityId} in {hero.GetCurrentState()} is {behind} m away from its model");
    }
}
