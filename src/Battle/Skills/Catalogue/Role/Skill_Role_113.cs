using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Two pulses of a buff. The cast is out only after the second.</summary>
[Skill((int)ESkillType.E113)]
public sealed class Skill_Role_113(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private const int Pulses = 2;

    private int _spellCount;

    /// <summary>Time since the last pulse, in ms.</summary>
    private int _sinceLast;

    public override void Init()
    {
        ReadColumns(1);
        base.Init();
    }

    public override void CastSpellSkill()
    {
        _spellCount = 0;
        _sinceLast = SkillInfoData.BulletInterval;
        FaceAim(true);
    }

    /// <summary>Called in every frame until the base body has run.</summary>
    public override void CastOutSkill()
    {
        if (_spellCount >= Pulses) base.CastOutSkill();
        else if (_sinceLast >= SkillInfoData.BulletInterval) SpellBuff();
        else _sinceLast += FrameSyncSys.LOGIC_FRAME_DELTA;
    }

    private void SpellBuff()
    {
        ShowBulletEffect();
        GiveBuff(TakeTargets(), buffInfo1);
        _spellCount++;
        _sinceLast = 0;
    }
}
