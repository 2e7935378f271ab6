using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Two pulses of a buff. The cast is out only after the second.</summary>
[Skill((int)ESkillType.E113)]
public sealed class Skill_Role_113(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    private const int Pulses = 2;

    private int nSpellCount;

    /// <summary>Time since the last pulse, in ms.</summary>
    private int nTimer;

    public override void Init()
    {
        ReadColumns(1);
        base.Init();
    }

    public override void CastSpellSkill()
    {
        nSpellCount = 0;
        nTimer = SkillInfoData.BulletInterval;
        FaceAim(true);
    }

    /// <summary>Called in every frame until the base body has run.</summary>
    public override void CastOutSkill()
    {
        if (nSpellCount >= Pulses) base.CastOutSkill();
        else if (nTimer >= SkillInfoData.BulletInterval) SpellBuff();
        else nTimer += FrameSyncSys.LOGIC_FRAME_DELTA;
    }

    private void SpellBuff()
    {
        ShowBulletEffect();
        GiveBuff(TakeTargets(), buffInfo1);
        nSpellCount++;
        nTimer = 0;
    }
}
