using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Leads the player through the rows of the tutorial, one after another: each changes the map or the hero, shows its
/// words and waits for what it asks for.
/// </summary>
public sealed partial class NoviceGuideGameCore : IGameCore
{
    private const int FirstStepDelay = 5500;

    private readonly GuideObjects _objects = new();
    private List<Novice> _steps = [];
    private HeroEntity _hero = null!;
    private int _curStep;

    /// <summary>Takes back what the step under way listens to.</summary>
    private Action? _release;

    /// <summary>The step under way or about to begin; none once all are done.</summary>
    public Novice? CurStep => _curStep < _steps.Count ? _steps[_curStep] : null;

    public void EnterFinish()
    {
        _hero = BattleScene.instance.GetHeroEntityByServerId(LocalPlayers.MainUid)
            ?? throw new InvalidOperationException("The tutorial has no player");
        _steps = TableBattleTool.GetNoviceTable() ?? [];
        TimerFrameSys.instance.AddTimerAction(FirstStepDelay, BeginGuide);
    }

    public void ExitFinish()
    {
        _objects.Clear();
        Stage.Screen.ShowGuide(0);
    }

    public void NextGuideStep()
    {
        _release?.Invoke();
        _release = null;
        _curStep++;
        GuideStep();
    }

    private void BeginGuide()
    {
        MobaGameSys.instance.SignalSet.OnHideTopRightBattlePanelSignal.Dispatch();
        GuideStep();
    }

    private void GuideStep()
    {
        if (_curStep >= _steps.Count)
        {
            BDebug.Log("新手引导全部完成!", LogType.UI);
            Stage.Screen.ShowGuide(0);
            return;
        }

        Novice step = _steps[_curStep];
        TimerFrameSys.instance.AddTimerAction(WaitOf(step), () => RunStep(step));
    }

    /// <summary>The table counts this one time in seconds.</summary>
    private static int WaitOf(Novice step) => (int)(step.WaitTime * 1000);

    private void RunStep(Novice step)
    {
        BDebug.Log($">>>>>>>>>>>>>>>>>>>>>> 新手引导步骤 [{step.Id}]", "yellow", LogType.UI);
        _objects.Change(step);
        if (step.OpenText is 0 or 1) Stage.Screen.ShowGuide(step.OpenText == 1 ? step.Id : 0);
        PrepareHero(step);
        WaitFor(step);
    }

    private void PrepareHero(Novice step)
    {
        if (step.IsCloseExp > 0) _hero.SignalSet.OnUpdateExpSignal.Clear();
        if (step.SetLevel > 0) _hero.UnitAttr.SetValue(EAttrType.Level, step.SetLevel);
        if (step.PassiveIndexs is { Count: > 2 } passives)
        {
            _hero.UnitSkill.TakeOverTuijianPassiveSkillControl(step.DefaultSkillsLv, passives[0], passives[1], passives[2]);
        }

        if (step.BattleIndexs is { Count: > 2 } skills)
        {
            _hero.UnitSkill.TakeOverTuijianBattleSkillControl(step.DefaultSkillsLv, skills[0], skills[1], skills[2]);
        }
    }
}
