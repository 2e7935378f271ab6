using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Leads the player through the rows of the tutorial, one after another: each changes the map or the hero, shows its
/// words and waits until what it asks for is done. What is done already is passed over without a word.
/// </summary>
public sealed partial class NoviceGuideGameCore : IGameCore
{
    private const int FirstStepDelay = 5500;
    private const int LongestDeath = 5000;

    /// <summary>Whoever presses the attack a little too early is led up to his foe.</summary>
    private const int WalksUpTo = 6000;

    /// <summary>Whoever presses the turret's button again doesn't lose it at once, and can soon build it anew, by the next building too.</summary>
    private const int TurretStays = 10000;
    private const int TurretReturns = 1000;

    private readonly GuideObjects _objects = new();
    private List<Novice> _steps = [];
    private HeroEntity _hero = null!;
    private GuideDeeds _deeds = null!;
    private int _curStep;
    private bool _isUnderWay;

    /// <summary>The step under way or about to begin; none once all are done.</summary>
    public Novice? CurStep => _curStep < _steps.Count ? _steps[_curStep] : null;

    public void EnterFinish()
    {
        _hero = BattleScene.instance.GetHeroEntityByServerId(LocalPlayers.MainUid)
            ?? throw new InvalidOperationException("The tutorial has no player");
        _hero.UnitSkill.OffersWait = true;
        _hero.DetectOffset = WalksUpTo;
        _hero.SignalSet.OnPreSetAttrSignal.AddListener(ShortenDeath);
        if (_hero.UnitSkill.GetSkill(UnitSkill.TurretSlot) is CreateArtificialGunBaseSkillCtrl turret)
        {
            (turret.LockAfterBuild, turret.SkillCoolBase) = (TurretStays, TurretReturns);
        }

        _deeds = new GuideDeeds(_hero);
        _steps = TableBattleTool.GetNoviceTable() ?? [];
        TimerFrameSys.instance.AddTimerAction(FirstStepDelay, BeginGuide);
    }

    public void ExitFinish()
    {
        _objects.Clear();
        Stage.Screen.ShowGuide(0);
    }

    public void OnLogicFrame()
    {
        if (!_isUnderWay || !IsDone(CurStep!)) return;
        _isUnderWay = false;
        // Until the next step begins they would ask for what has just been done.
        Stage.Screen.ShowGuide(0);
        if ((EGuideEvent)CurStep!.EventType == EGuideEvent.Capture) LookAtPoint(CurStep);
        else NextGuideStep();
    }

    public void NextGuideStep()
    {
        _curStep++;
        GuideStep();
    }

    private static void ShortenDeath(PreAttr change)
    {
        if (change.AttrType == EAttrType.RebornTime) change.Value = CMath.Min(change.Value, LongestDeath);
    }

    private void BeginGuide()
    {
        MobaGameSys.instance.SignalSet.OnHideTopRightBattlePanelSignal.Dispatch();
        GuideStep();
    }

    private void GuideStep()
    {
        if (CurStep is not { } step)
        {
            BDebug.Log("新手引导全部完成!", LogType.UI);
            Stage.Screen.ShowGuide(0);
            return;
        }

        TimerFrameSys.instance.AddTimerAction(WaitOf(step), () => RunStep(step));
    }

    /// <summary>The table counts this one time in seconds.</summary>
    private static int WaitOf(Novice step) => (int)(step.WaitTime * 1000);

    private void RunStep(Novice step)
    {
        BDebug.Log($">>>>>>>>>>>>>>>>>>>>>> 新手引导步骤 [{step.Id}]", "yellow", LogType.UI);
        _hasClicked = false;
        _objects.Change(step);
        PrepareHero(step);
        if (IsDone(step))
        {
            NextGuideStep();
            return;
        }

        if (step.OpenText is 0 or 1) Stage.Screen.ShowGuide(step.OpenText == 1 ? step.Id : 0);
        _isUnderWay = true;
        if ((EGuideEvent)step.EventType == EGuideEvent.ClickAnywhere) StopWorld();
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
