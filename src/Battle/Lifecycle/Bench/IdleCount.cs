namespace Valley.Battle;

/// <summary>How long a hero stands about, neither at home nor fighting, nor for the capture point or a blueprint, though he could strike.</summary>
public sealed class IdleCount(HeroEntity hero)
{
    private const int AStep = 500;
    private const int AtHome = 5000;
    private const int AtBlueprint = 2000;

    private SVector3 _place;
    private int _since;

    /// <summary>Milliseconds.</summary>
    public int Longest { get; private set; }

    public void Look()
    {
        int now = FrameSyncSys.time;
        if (now <= MobaGameSys.OpeningTime || IsBusy() || !ScriptedView.IsNear(hero, _place, AStep)) (_place, _since) = (hero.LogicPos, now);
        Longest = CMath.Max(Longest, now - _since);
    }

    private bool IsBusy() => hero.IsDie
        || hero.GetCurrentState() is EFsmStateType.Skill or EFsmStateType.HeroAutoAttack or EFsmStateType.InControl
        || !hero.UnitState.GetState(EUnitState.ENormalAttackAbility)
        || ScriptedView.IsNear(hero, hero.BornPos, AtHome)
        || BattleScene.instance.FindMachine()!.IsIncludePoint(hero.LogicPos, 0)
        || BattleScene.instance.GetAreasByType(EAreaType.EPaper).Exists(spot => ScriptedView.IsNear(hero, spot.LogicPos, AtBlueprint));
}
