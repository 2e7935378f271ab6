/*
 * Checks how controls take abilities from a unit and give them back, and how this drives its state
 * machine. RegisterChangeState hands out a list that has to go back to ResetChangeState with the
 * same control; an ability returns when nothing withholds it any more. Buffs reach the same states
 * through Give. Several tests act from inside a signal, so that a change arrives while another is
 * still under way.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class UnitStateTests
{
    /// <summary>
    /// Both lists contain the 1, so a stun and a root overlap in EMoveAbility, while the stun alone
    /// takes ESkillAbility.
    /// </summary>
    private static readonly List<int> _stun = [1, 4];
    private static readonly List<int> _root = [1];

    [Fact]
    public void AnAbilityComesBackWithTheEndOfTheLastControl()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        List<string> changes = [];
        hero.SignalSet.OnUnitStateChangeSignal.AddListener((state, on) => changes.Add($"{state} {on}"));

        hero.UnitState.RegisterChangeState(_stun, out List<int> stun);
        hero.UnitState.RegisterChangeState(_root, out List<int> root);
        Assert.Equal(EFsmStateType.InControl, hero.GetCurrentState());
        // An order to move must not lead a controlled hero out of InControl.
        hero.Move(0, 0);
        Assert.Equal(EFsmStateType.InControl, hero.GetCurrentState());

        // The stun ends first. The root still holds EMoveAbility, so only the skill ability comes
        // back.
        hero.UnitState.ResetChangeState(_stun, stun);
        Assert.True(hero.UnitState.GetState(EUnitState.ESkillAbility));
        Assert.False(hero.UnitState.GetState(EUnitState.EMoveAbility));
        hero.UnitState.ResetChangeState(_root, root);
        Assert.Equal(EFsmStateType.Idle, hero.GetCurrentState());
        // The signal tells of real changes only: the root's second hold on movement and the stun's
        // letting go of it leave no entry.
        Assert.Equal(["EMoveAbility False", "ESkillAbility False", "ESkillAbility True", "EMoveAbility True"], changes);
    }

    [Fact]
    public void WhatTheModeForbidsOutlastsAStunAndTheOtherWayRound()
    {
        using SmallBattle small = new();
        UnitState state = small.AddHero(ECamp.EBlue, 0, 0).UnitState;
        // SetState and the controls are kept apart. A stun that ends must not undo the ban, and
        // below, lifting the ban must not undo the stun.
        state.SetState(EUnitState.EMoveAbility, false);
        state.RegisterChangeState(_stun, out List<int> stun);
        state.ResetChangeState(_stun, stun);
        Assert.False(state.GetState(EUnitState.EMoveAbility));
        Assert.True(state.GetState(EUnitState.ESkillAbility));

        state.RegisterChangeState(_stun, out stun);
        state.SetState(EUnitState.EMoveAbility, true);
        Assert.False(state.GetState(EUnitState.EMoveAbility));
        state.ResetChangeState(_stun, stun);
        Assert.True(state.GetState(EUnitState.EMoveAbility));
    }

    /// <summary>Whoever is told of the loss may take the control away at once.</summary>
    [Fact]
    public void AControlMayEndWhileItBegins()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        hero.SignalSet.OnUnitStateChangeSignal.AddListener((_, on) =>
        {
            // Runs inside Give, at the first ability lost, and takes away the buff that is just
            // being added. What the control has yet to take must not stay lost afterwards.
            if (!on) hero.UnitBuff.RemoveAll(hero.UnitBuff.GetBuffList(EBuffType.EVertigo));
        });
        hero.Give(Trial.Buff(EBuffType.EVertigo));
        Assert.Equal((0, EFsmStateType.Idle), (hero.UnitBuff.Count, hero.GetCurrentState()));
        Assert.True(hero.UnitState.GetState(EUnitState.EMoveAbility | EUnitState.ESkillAbility | EUnitState.EPagodaAbility));
        Assert.Empty(small.Errors);
    }

    [Fact]
    public void WhoDiesWhileHeLeavesAStateIsDead()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        // The skill lasts 1000, so it is still running when the vertigo breaks it.
        BaseSkillCtrl skill = hero.Learn(4, row => row.SkillActTotalTime = 1000);
        // Breaking the skill kills the hero in the middle of the change to InControl. That change
        // must not overwrite Die when it goes on.
        skill.SignalSet.OnSkillBreakSignal.AddListener(() => hero.Die(null));
        hero.ChangeState(EFsmStateType.Idle, true);
        hero.UnitSkill.CastSkill(4, 0, 0);
        hero.Give(Trial.Buff(EBuffType.EVertigo));
        Assert.Equal((true, EFsmStateType.Die), (hero.IsDie, hero.GetCurrentState()));
    }

    [Fact]
    public void ControlDoesNotStandADeadUnitUp()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        hero.Die(null);
        // Both the beginning and the end of a control are tried, since the one could lead to
        // InControl and the other to Idle.
        hero.UnitState.RegisterChangeState(_stun, out List<int> stun);
        hero.UnitState.ResetChangeState(_stun, stun);
        Assert.Equal(EFsmStateType.Die, hero.GetCurrentState());
    }
}
