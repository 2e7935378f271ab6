using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class TutorialTests : PlayedBattle
{
    private const int GameOver = 13, MostFrames = 30 * 60 * 20;

    private static NoviceGuideGameCore Guide => (NoviceGuideGameCore)Battle.GameSystem!.GetGameCore(EGameCore.ENoviceGuide)!;

    [Fact]
    public void Somebody_who_has_nothing_but_the_screen_wins_the_tutorial()
    {
        Begin(() => Battle.Load(bLocal: true, EBattleMode.ENoviceGuide));
        TouchPlayer player = new(Obey);
        for (int frame = 0; frame < MostFrames && Battle.IsRunning; frame++)
        {
            player.Play(FindAskedClick());
            RunFrames(1, LogicFrame);
        }
        Node end = PanelManager.Inst.GetPanel(GameOver)!.Root!;
        Assert.True(end.ActiveInTree, $"The battle goes on in step {(Battle.IsRunning ? Guide.CurStep?.Id : 0)}");
        Assert.True(end.Find("Victory")!.Active);
    }

    /// <summary>The ring or the picture that the tutorial waits for; the battle stands still meanwhile.</summary>
    private static Node? FindAskedClick()
    {
        if (Battle.TimeScale != 0) return null;
        string[] places = ["UIWidget_BattleGuide2/btn_step", "UIWidget_BattleGuide3/bg"];
        return places.Select(path => Battle.CanvasRoot.Find(path)).FirstOrDefault(it => it?.Parent!.Get<CanvasGroup>()!.Alpha > 0);
    }

    private static ScriptedGoal? Obey(HeroEntity hero) => Guide.CurStep switch
    {
        { EventType: 1, TargetPos: [int x, int y, int z] } => new ScriptedGoal(new SVector3(x, y, z), 5500),
        { EventType: 2 } => Strike(hero, unit => unit.UnitType == EUnitType.EScarecrow),
        { EventType: 5 } step => Strike(hero, unit => unit.TemplateId == step.TemplateId),
        _ => null,
    };

    private static ScriptedGoal? Strike(HeroEntity hero, Func<BaseEntity, bool> isMeant)
    {
        BaseEntity? target = BattleScene.instance.AllEntitys.Where(unit => !unit.IsDie && isMeant(unit))
            .MinBy(unit => (unit.LogicPos - hero.LogicPos).sqrMagnitudeXz);
        return target is null ? null : new ScriptedGoal(target.LogicPos, 4500, target);
    }
}
