using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// A hero's turret: one cast builds it at the aimed place and gives it the blueprints that the hero has gathered, the
/// next takes it down.
/// </summary>
[Skill((int)ESkillType.ECreateEntity)]
public sealed class CreateArtificialGunBaseSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : BaseSkillCtrl(entity, skillInfoData)
{
    private const int MostPapers = 3;

    private const int SearchDistance = 1000;
    private const int SearchStep = 36;

    private ArtificialGunEntity? _gun;
    private bool _isPlaced;

    /// <summary>For so long a new turret cannot be taken down, so that a double press doesn't waste it.</summary>
    public int LockAfterBuild { get; set; } = 200;

    /// <summary>The blueprints that the turret has got, in this order.</summary>
    public List<int> PaperIds { get; } = [];

    /// <summary>The buff of each blueprint; -1 for one without a row.</summary>
    public List<int> BuffIds { get; } = [];

    public override void CastSkill(int angle, int range)
    {
        Angle = angle;
        Range = range;
        if (!FindGun())
        {
            CastEnd();
            return;
        }
        if (_isPlaced)
        {
            TakeDown();
            return;
        }
        ResetSkillCool();
        StartTimeline();
        isBreakSkill = true; // the end of this cast must not stop a hero that walks on
        GiveCastBuffs(EBuffPriority.ESkillPlayImmediately);
        CastSpellSkill();
        GiveCastBuffs(EBuffPriority.ESkillPlay);
        Master.SignalSet.UseSkillSignal.Dispatch(this);
    }

    public override void CastSpellSkill()
    {
        ArtificialGunEntity gun = _gun!;
        gun.UnitAttr.SetValue(EAttrType.Level, Master.UnitAttr.GetValue(EAttrType.Level));
        Master.SignalSet.OnUseCreateArtificialGunSkillSignal.Dispatch(Master, this);
        gun.ReBuild(FindPlace(), Master.LogicForward);
        UpdatePaper();
        gun.ShowModel();
        Stage.Sounds.PlayEffectSound(gun.SkinId, SoundType.Pagoda_BuildSound, gun);
        EnterSkillCooling2();
        SignalSet.OnChangeSkillStateSignal.Dispatch(0);
        _isPlaced = true;
        ChangeIndicatorType(ESkillIndicatorType.ENone);
    }

    /// <summary>A hero who built on his way would go on running on the spot.</summary>
    public override void CastEnd()
    {
        base.CastEnd();
        if (Master.GetCurrentState() == EFsmStateType.Skill) Master.ChangeState(EFsmStateType.Idle, false);
    }

    public override bool NeedsRoom => true;

    public override bool CanCastSkill(int angle, int range) =>
        base.CanCastSkill(angle, range) && CanBuildPos(AimPoint(AimDirection(angle), range));

    /// <summary>Where nobody can walk, nobody could take it down either.</summary>
    public bool CanBuildPos(SVector3 sPos) => Master.UnitMove.CanComeTo(sPos);

    /// <summary>Looks for free ground near the wanted place, and then near places turned about the origin.</summary>
    public static bool SampleBuildPos(SVector3 sOrigin, ref SVector3 sPos)
    {
        for (int turn = 0; turn < 360; turn += SearchStep)
        {
            SVector3 place = SVector3.RotateAroundPoint(sOrigin, sPos, -turn);
            if (!BattleScene.instance.PathFinding.SamplePosition(ref place, SearchDistance, ObstacleType.All)) continue;
            sPos = place;
            return true;
        }
        return false;
    }

    /// <summary>Gives the turret the blueprints gathered since it was last built.</summary>
    public void UpdatePaper()
    {
        ArtificialGunEntity? gun = _gun;
        if (gun?.HeroMaster?.GetPaperList() is not { } papers) return;
        for (int i = PaperIds.Count; i < papers.Count && i < MostPapers; i++) ApplyPaper(gun, papers[i]);
    }

    public void EnterSkillCooling2() => EnterSkillCooling(LockAfterBuild);

    /// <summary>The turret is gone: the next cast builds it again, after the cool-down.</summary>
    public void TakeDownArtificialGun()
    {
        _isPlaced = false;
        ChangeIndicatorType(ESkillIndicatorType.EInnerCircleRange);
        EnterSkillCooling();
    }

    public void OnDeathHandle(BaseEntity? killer)
    {
        if (!_isPlaced) return;
        TakeDownArtificialGun();
        SignalSet.OnChangeSkillStateSignal.Dispatch(1);
    }

    /// <summary>A cast that had to wait may begin elsewhere, where the aim lies in a wall: then the turret stands as near as it can.</summary>
    private SVector3 FindPlace()
    {
        SVector3 place = AimPoint(AimDirection(Angle), Range);
        return CanBuildPos(place) || (SampleBuildPos(Master.LogicPos, ref place) && CanBuildPos(place)) ? place : Master.LogicPos;
    }

    private bool FindGun()
    {
        if (_gun is not null) return true;
        _gun = (Master as HeroEntity)?.ArtificialGunEntity;
        if (_gun is null) return false;
        _gun.SignalSet.OnDeathSignal.AddListener(OnDeathHandle);
        Stage.Sounds.AddAudioPath(_gun.SkinId, SoundType.Pagoda_BuildSound);
        Stage.Sounds.AddAudioPath(_gun.SkinId, SoundType.Pagoda_DestroySound);
        return true;
    }

    private void TakeDown()
    {
        isBreakSkill = true;
        Stage.Sounds.PlayEffectSound(_gun!.SkinId, SoundType.Pagoda_DestroySound, _gun);
        _gun.Die(null);
        CastEnd();
    }

    /// <summary>The same blueprint again gives its buff at a higher level.</summary>
    private void ApplyPaper(ArtificialGunEntity gun, int paperId)
    {
        int level = 1 + PaperIds.FindAll(id => id == paperId).Count;
        int buffId = TableBattleTool.GetSkillPagodaDataById(paperId)?.Buff ?? -1;
        PaperIds.Add(paperId);
        BuffIds.Add(buffId);
        if (buffId < 0 || TableBattleTool.GetBuffInfoDataById(buffId) is not { } buff) return;
        buff.BuffLevel = level;
        if (buff.BuffPriority == (int)EBuffPriority.ESkillHitTarget) gun.UnitSkill.GetSkill(0)?.AddBuffInfo(buff);
        else BuffManager.instance.AddBuff(Master, gun, buff);
    }
}
