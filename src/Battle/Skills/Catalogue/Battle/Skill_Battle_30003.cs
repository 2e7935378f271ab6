using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A pulse around the caster that helps its camp and, once reinforced, strikes the others.</summary>
[Skill((int)ESkillType.E30003)]
public sealed class Skill_Battle_30003(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private readonly List<BaseEntity> _enemies = [];
    private readonly List<BaseEntity> _allies = [];
    private Buffinfo? _castBuff;

    public override void Init()
    {
        _castBuff = TakeCastBuff();
        base.Init();
    }

    public override void CastOutSkill()
    {
        SplitUnitsAround(_enemies, _allies, TargetType2);
        foreach (BaseEntity enemy in _enemies) Strike(enemy);
        foreach (BaseEntity ally in _allies) Help(ally);
        base.CastOutSkill();
    }

    /// <summary>How strong the blow is depends on how far the enemy stands.</summary>
    private void Strike(BaseEntity enemy) => GiveBuff(enemy, Learned(3)?.WithFirstArg(DistanceTo(enemy)));

    private void Help(BaseEntity ally)
    {
        GiveBuff(ally, Learned(1));
        if (Learned(2) is not null) TakeOneHarm(ally, preferred: EBuffType.EVertigo);
        GiveBuff(ally, Learned(5));
        if (_castBuff is null) return;
        GiveBuff(ally, Learned(4) is { } growth ? GrownByNearness(ally, _castBuff, growth) : _castBuff);
        ShowBeHurtEffect(ally);
    }

    private Buffinfo GrownByNearness(BaseEntity ally, Buffinfo help, Buffinfo growth)
    {
        int factor = CMath.Div(growth.BuffArgs[0] * SkillRadius, SkillRadius + DistanceTo(ally));
        return help.WithFirstArg(Ratio.Of(help.BuffArgs[0], factor));
    }

    private int DistanceTo(BaseEntity unit) => (unit.LogicPos - Master.LogicPos).magnitudeXz;
}
