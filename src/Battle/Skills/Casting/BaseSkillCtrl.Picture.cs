/*
 * Turns the moments of a cast into effects and sounds through Stage.Effects and Stage.Sounds. Init
 * reaches InitSounds, which picks the voice from the skill's class and its unit and registers
 * three sounds; PlaySkillSound and PlayHitSound later ask for the same ones. CastSkill shows the
 * caster's effect, and HurtTarget shows one on each unit it hurts. Both of these are skipped while
 * IsShown is false.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>What a cast shows and sounds like. Nothing here changes the battle.</summary>
public partial class BaseSkillCtrl
{
    private const int EffectTime = 2000;

    private int _soundId;
    private SoundType _soundType;

    protected static bool IsShown => !MobaGameSys.instance.IsChaseFrame;

    /// <summary>
    /// The skin and the hero's attack line stay in force when no case matches, as for a normal
    /// attack of a unit that is neither gun nor monster. The ids are copied, so a later change of
    /// skin or pet is heard only after another call.
    /// </summary>
    public void InitSoundIdAndType()
    {
        _soundId = Master.SkinId;
        _soundType = SoundType.Hero_AtkLine;
        switch (SkillClassify)
        {
            case ESkillClassify.ENormalSkill when Master.UnitType == EUnitType.EArtificialGun:
                _soundType = SoundType.Pagoda_AttackSound;
                break;
            case ESkillClassify.ENormalSkill when Master.IsOneOf(UnitTypeTool.MonsterUnitType):
                _soundId = Master.TemplateId;
                _soundType = SoundType.Monster_AttackVoice;
                break;
            case ESkillClassify.ERoleSkill:
                _soundType = SoundType.Hero_Skill01Line;
                break;
            case ESkillClassify.EPetSkill:
                // Without a pet the id stays the master's SkinId, while the type is still the
                // pet's.
                if (Master is HeroEntity { PetAvatar: { } pet }) _soundId = pet.PetSkinId;
                _soundType = SoundType.Pet_SkillLine;
                break;
            case ESkillClassify.EBattleSkill:
                _soundType = SoundType.Hero_SKill03Line;
                break;
        }
    }

    /// <summary>The effect of the cast on its caster, or on the ground where the caster stands.</summary>
    public void ShowSelfEffect()
    {
        EHangPoint point = (EHangPoint)SkillInfoData.CastHangPointType;
        if (point <= EHangPoint.ENone || !IsShown) return;
        // CastSkill runs CastSpellSkill before this, so a skill that moves its unit there gets the
        // effect at the new place. ENoFollow fixes it to the ground, facing the aim; other points
        // tie it to the caster.
        EffectPlace place = point == EHangPoint.ENoFollow
            ? new EffectPlace(null, Pos: Master.LogicPos, Forward: AimDirection(Angle))
            : new EffectPlace(Master, point, TurnsWithModel: SkillInfoData.FollowModelRotation > 0);
        Show(SkillInfoData.CastEffect, place, IsPassive ? 0 : EffectTime, "自身特效(CastEffect)");
    }

    public void ShowBeHurtEffect(BaseEntity target)
    {
        if (SkillInfoData.BeHurtEffect <= 0 || !IsShown) return;
        // Any column value but 1 and 2, 0 included, gives the be-hit point.
        EHangPoint point = SkillInfoData.BeHurtHangPointType switch
        {
            1 => EHangPoint.EHeadPoint,
            2 => EHangPoint.EFootPoint,
            _ => EHangPoint.EBeHitPoint,
        };
        Show(SkillInfoData.BeHurtEffect, new EffectPlace(target, point), EffectTime, "受击特效(BeHurtEffect)");
    }

    /// <summary>An effect on the caster that faces the aim and lasts as long as what the skill summons.</summary>
    public void ShowSpecialEffect()
    {
        if (!IsShown) return;
        EffectPlace place = new(Master, EHangPoint.EBeHitPoint, Forward: AimDirection(Angle));
        Show(SkillInfoData.SpecialEffect, place, BulletTime, "自身特效(CastEffect)");
    }

    /// <summary>The effect on the ground. It shows while frames are caught up too: it marks ground that still hurts.</summary>
    public void ShowBulletEffect()
    {
        int id = SkillInfoData.BulletEffect;
        if (id <= 0) return;
        EffectPlace place = new(null, Pos: Master.LogicPos, Forward: Master.LogicForward);
        if (Stage.Effects.Show(id, place, BulletTime) < 0)
            BDebug.LogError($"[策划]: ResourceTration表 资源Id [{id}] 加载失败", LogType.UI);
    }

    public void PlaySkillSound()
    {
        Stage.Sounds.PlayEffectSound(SkillInfoData.ShootMusic, SoundType.Public_LineResource, Master);
        Stage.Sounds.PlayEffectSound(_soundId, _soundType, Master);
    }

    public void PlayHitSound(BaseEntity target) =>
        Stage.Sounds.PlayEffectSound(SkillInfoData.HitMusic, SoundType.Public_LineResource, Master);

    private void InitSounds()
    {
        // Has to come first: the last registration below reads the id and type that it sets.
        InitSoundIdAndType();
        Stage.Sounds.AddAudioPath(SkillInfoData.ShootMusic, SoundType.Public_LineResource);
        Stage.Sounds.AddAudioPath(SkillInfoData.HitMusic, SoundType.Public_LineResource);
        Stage.Sounds.AddAudioPath(_soundId, _soundType);
    }

    private void Show(int resource, in EffectPlace place, int time, string what)
    {
        // A negative answer counts as a failed load: it is logged with the skill's Id, and the
        // cast goes on.
        if (Stage.Effects.Show(resource, place, time) < 0)
            BDebug.LogError($"[策划]: SkillInfo表Id=[{Id}]的{what}加载失败, ResourceTration表 Id=[{resource}]", LogType.UI);
    }
}
