using Valley.Battle;

namespace Valley.Tests.Battle;

public class UnitStateTests
{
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
        hero.Move(0, 0);
        Assert.Equal(EFsmStateType.InControl, hero.GetCurrentState());

        hero.UnitState.ResetChangeState(_stun, stun);
        Assert.True(hero.UnitState.GetState(EUnitState.ESkillAbility));
        Assert.False(hero.UnitState.GetState(EUnitState.EMoveAbility));
        hero.UnitState.ResetChangeState(_root, root);
        Assert.Equal(EFsmStateType.Idle, hero.GetCurrentState());
        Assert.Equal(["EMoveAbility False", "ESkillAbility False", "ESkillAbility True", "EMoveAbility True"], changes);
    }

    [Fact]
    public void ControlDoesNotStandADeadUnitUp()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        hero.Die(null);
        hero.UnitState.RegisterChangeState(_stun, out List<int> stun);
        hero.UnitState.ResetChangeState(_stun, stun);
        Assert.Equal(EFsmStateType.Die, hero.GetCurrentState());
    }
}
