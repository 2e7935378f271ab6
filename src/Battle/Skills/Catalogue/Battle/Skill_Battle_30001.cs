using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A totem that fights where it is placed. There is one for the whole battle, dead and hidden between two casts.</summary>
[Skill((int)ESkillType.E30001)]
public sealed class Skill_Battle_30001(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private const int TotemRow = 5008;
    private const string TotemModel = "MobaBattle/Monster/TotemMonster";

    private Buffinfo? _castBuff;
    private TotemEntity? _totemEntity;
    private int _timerActionId = -1;

    public override void Init()
    {
        TimerFrameSys.instance.AddTimerAction(FrameSyncSys.LOGIC_FRAME_DELTA, CreateTotemEntity);
        _castBuff = TakeCastBuff();
        base.Init();
    }

    public override void CastSpellSkill()
    {
        CreateTotemEntity();
        SVector3 place = AimPoint(FaceAim(), Range);
        if (!CreateArtificialGunBaseSkillCtrl.SampleBuildPos(Master.LogicPos, ref place) || _totemEntity is null) return;
        if (!_totemEntity.IsDie) _totemEntity.Die(null);
        _totemEntity.UnitAttr.SetValue(EAttrType.Level, Master.UnitAttr.GetValue(EAttrType.Level));
        _totemEntity.ReBuild(place, Master.LogicForward);
        _totemEntity.ShowModel();
        GiveBuff(_totemEntity, Learned(3) ?? _castBuff);
        GiveBuff(_totemEntity, Learned(4));
        GiveBuff(_totemEntity, Learned(5));
        TimerFrameSys.instance.RemoveTimerAction(_timerActionId);
        _timerActionId = TimerFrameSys.instance.AddTimerAction(BulletTime, EndLife);
    }

    public override bool NeedsRoom => true;

    /// <summary>There must be room two metres ahead, wherever the aim is.</summary>
    public override bool CanCastSkill(int angle, int range)
    {
        SVector3 place = Master.LogicPos + Master.LogicForward * 2;
        return base.CanCastSkill(angle, range) && CreateArtificialGunBaseSkillCtrl.SampleBuildPos(Master.LogicPos, ref place);
    }

    /// <summary>Gives the totem a skill of its own. On the practice field it may be learned before there is a totem.</summary>
    public override void ReinforceSkill1()
    {
        CreateTotemEntity();
        if (_totemEntity is null || TableBattleTool.GetSkillInfoDataById(m_lstBuffInfos[0]!.BuffArgs[0]) is not { } row) return;
        _totemEntity.UnitSkill.AddSkill(0, SkillManager.instance.CreateSkill(_totemEntity, row));
    }

    public override void ReinforceSkill2() => BulletTime = Ratio.Of(BulletTime, m_lstBuffInfos[1]!.BuffArgs[0] + 1000);

    private void CreateTotemEntity()
    {
        if (_totemEntity is not null) return;
        if (TableBattleTool.GetMonsterAttributeById(TotemRow) is not { } row)
        {
            BDebug.LogError($"[策划]: 约定图腾MonsterAttribute表 Id={TotemRow} 不存在", LogType.UI);
            return;
        }
        AttrData data = AttrData.Of(row);
        data.SkillId1 = data.SkillId2 = 0;
        _totemEntity = (TotemEntity)EntityFactory.CreateEntity(PvpTool.GenerateUnitId(), new UnitModel(0, TotemModel),
            EUnitType.ESummon1, Master.Camp, Master.LogicPos, SVector3.forward, data);
        _totemEntity.HideModel();
        _totemEntity.SignalSet.OnDeathSignal.AddListener(OnDeathHandle);
        _totemEntity.SetHeroMaster(Master as HeroEntity);
        _totemEntity.SetDie(true);
    }

    private void OnDeathHandle(BaseEntity? killer)
    {
        TimerFrameSys.instance.RemoveTimerAction(_timerActionId);
        _totemEntity!.HideModel();
    }

    private void EndLife()
    {
        if (!_totemEntity!.IsDie) _totemEntity.Die(null);
    }
}
