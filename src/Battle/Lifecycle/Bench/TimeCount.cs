namespace Valley.Battle;

/// <summary>How a hero spends a battle: on the way, fighting, dead, or standing about.</summary>
internal sealed class TimeCount(HeroEntity hero)
{
    private int _all;
    private int _dead;
    private int _fighting;
    private int _walking;
    private bool _wasDead;

    public int Deaths { get; private set; }

    /// <summary>Thousandths of the battle.</summary>
    public IEnumerable<(string Name, int Value)> Shares => [("way", ShareOf(_walking)), ("fighting", ShareOf(_fighting)), ("dead", ShareOf(_dead))];

    public void Look()
    {
        _all++;
        if (hero.IsDie && !_wasDead) Deaths++;
        _wasDead = hero.IsDie;
        if (hero.IsDie) _dead++;
        else if (IsFighting()) _fighting++;
        else if (hero.GetCurrentState() == EFsmStateType.Move) _walking++;
    }

    private int ShareOf(int count) => (int)CMath.Div(count * 1000L, CMath.Max(1, _all));

    /// <summary>Whoever has an enemy before him fights, also while he walks around him.</summary>
    private bool IsFighting() => hero.GetCurrentState() is EFsmStateType.Skill or EFsmStateType.HeroAutoAttack or EFsmStateType.InControl
        || hero.UnitSkill.FindTargets().Exists(static unit => unit.UnitType != EUnitType.EScarecrow);
}
