using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

public class TutorialTests
{
    private const int PlayerUid = 1005;
    private const int HalfAnHour = 30 * 60 * 1000;

    private static NoviceGuideGameCore Guide =>
        (NoviceGuideGameCore)MobaGameSys.instance.GameSystem!.GetGameCore(EGameCore.ENoviceGuide)!;

    [Fact]
    public void APupilWhoDoesWhatHeIsToldWinsAndCanBeReplayed()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("tutorial-");
        List<int> steps = [];
        using LogCatcher log = new();
        using (new Headless(folder.FullName))
        {
            ScriptedBattle.Begin(EBattleMode.ENoviceGuide);
            LocalNetSys.instance.AddScript(new ScriptedHero(PlayerUid, seed: 1, orders: Obey));
            do
            {
                if (Guide.CurStep is { } step && !steps.Contains(step.Id)) steps.Add(step.Id);
                if (MobaGameSys.instance.TimeScale == 0) Guide.Click();
            }
            while (ScriptedBattle.Step() && FrameSyncSys.time < HalfAnHour);
            Assert.False(MobaGameSys.instance.IsRunning, $"Step {steps[^1]} takes too long");
        }

        Assert.Equal(ECamp.ERed, MobaGameSys.instance.EndGameCamp);
        Assert.Equal(TableBattleTool.GetNoviceTable().Select(row => row.Id), steps);
        using (new Headless()) Assert.Null(Replay.Read(folder.GetFiles().Single().FullName).Play());
        Assert.Empty(log.Errors);
        folder.Delete(recursive: true);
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
