using Valley.Battle;

namespace Valley.Tests.Battle;

public class UnitStateTests
{
    private static readonly List<int> Stun = [1, 4];
    private static readonly List<int> Root = [1];

    [Fact]
    public void AnAbilityComesBackWithTheEndOfTheLastControl()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        List<string> changes = [];
        hero.SignalSet.OnUnitStateChangeSignal.AddListener((state, on) => changes.Add($"{state} {on}"));

        hero.UnitState.RegisterChangeState(Stun, out List<int> stun);
        hero.UnitState.RegisterChangeState(Root, out List<int> root);
        Assert.Equal(EFsmStateType.InControl, hero.GetCurrentState());
        hero.Move(0, 0);
        Assert.Equal(EFsmStateType.InControl, hero.GetCurrentState());

        hero.UnitState.ResetChangeState(Stun, stun);
        Assert.True(hero.UnitState.GetState(EUnitState.ESkillAbility));
        Assert.False(hero.UnitState.GetState(EUnitState.EMoveAbility));
        hero.UnitState.ResetChangeState(Root, root);
        Assert.Equal(EFsmStateType.Idle, hero.GetCurrentState());
        Assert.Equal(["EMoveAbility False", "ESkillAbility False", "ESkillAbility True", "EMoveAbility True"], changes);
    }

    [Fact]
    public void ControlDoesNotStandADeadUnitUp()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        hero.Die(null);
        hero.UnitState.RegisterChangeState(Stun, out List<int> stun);
        hero.UnitState.ResetChangeState(Stun, stun);
        Assert.Equal(EFsmStateType.Die, hero.GetCurrentState());
    }
}
