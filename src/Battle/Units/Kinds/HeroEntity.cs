/*
 * Ties a player's unit to his pet, his papers and what happens to him in battle. The constructor
 * hooks the hero's own signals, so moving, reviving, gaining experience, using skills and killing
 * run handlers of this class. The overrides for dying, showing, hiding, grass and transmitting
 * carry the change over to the pet, which may be absent, and leave the unit itself to the base
 * class.
 */
namespace Valley.Battle;

/// <summary>The unit that a player leads.</summary>
public sealed partial class HeroEntity : BaseEntity
{
    private const int MaxPapers = 3;

    private readonly List<int> _skillPagodaIds = [];

    public HeroEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
        : base(entityId, unitType, camp, pos, forward,
            new MoveFsmState(), new IdleFsmState(), new SkillFsmState(), new DieFsmState(), new HeroAutoNormalAttackFsmState(), new InControlFsmState())
    {
        SignalSet.OnMoveToSignal.AddListener(OnPositionChange);
        SignalSet.OnReviveSignal.AddListener(OnRevive);
        SignalSet.OnUpdateExpSignal.AddListener(OnUpdateExp);
        SignalSet.UseSkillSignal.AddListener(OnUseSkill);
        SignalSet.OnKillSignal.AddListener(OnKillOne);
    }

    public ArtificialGunEntity? ArtificialGunEntity { get; private set; }

    public PetAvatar? PetAvatar { get; private set; }

    private static HeroTables Tables => MobaGameSys.instance.Part<HeroTables>();

    public void SetArtificialGunEntity(ArtificialGunEntity gun) => ArtificialGunEntity = gun;

    /// <summary>Takes the pet as companion and its skill into slot 2.</summary>
    public void SetPetAvatar(PetAvatar pet)
    {
        PetAvatar = pet;
        pet.SetMaster(this);
        // Without a skill row slot 2 stays as it was, but the pet is still taken.
        if (TableBattleTool.GetSkillInfoDataById(pet.PetData.Skill) is { } row)
            UnitSkill.AddSkill(2, SkillManager.Inst.CreateSkill(this, row));
    }

    public override void Transmit(SVector3 pos)
    {
        base.Transmit(pos);
        PetAvatar?.SetPos(pos, LogicForward);
    }

    public override void OnDie(DamageInfo? info)
    {
        int level = UnitAttr.GetValue(EAttrType.Level);
        int time = TableBattleTool.GetResurrectionDataByHeroLevel(level)?.ResurrectionTime ?? 0;
        // Must be stored before base.OnDie, which reads it to start the countdown. 10000 for the
        // level plus 5000 for the battle time gives 15000; a sum of 0 starts no countdown, so the
        // hero does not return by himself.
        UnitAttr.SetValue(EAttrType.RebornTime, time + Tables.GetReviveTime(FrameSyncSys.time));
        base.OnDie(info);
        PetAvatar?.SetAnimation(Motions.Die);
        // Die sets IsDie before it calls OnDie, so CheckProp cannot hand the prop straight back.
        DropProp();
    }

    public override void ShowModel()
    {
        PetAvatar?.ShowPet();
        base.ShowModel();
    }

    public override void HideModel()
    {
        PetAvatar?.HidePet();
        base.HideModel();
    }

    public override void EnterGrassArea()
    {
        PetAvatar?.EnterGrassArea();
        base.EnterGrassArea();
    }

    public override void LeaveGrassArea()
    {
        PetAvatar?.LeaveGrassArea();
        base.LeaveGrassArea();
    }

    public void AddPaperId(int id)
    {
        // With three ids held, further ones are ignored without a signal; the same id may count
        // twice.
        if (HasMaxPaperBuff()) return;

        _skillPagodaIds.Add(id);
        SignalSet.OnGetAPaperSignal.Dispatch(this, id);
    }

    public bool HasMaxPaperBuff() => _skillPagodaIds.Count >= MaxPapers;

    /// <summary>
    /// Hands out the hero's own list, so a caller's change would alter the count that the limit
    /// checks.
    /// </summary>
    public List<int> GetPaperList() => _skillPagodaIds;

    public override void ClearView()
    {
        PetAvatar?.Trans.Clear();
        base.ClearView();
    }

    /// <summary>
    /// Runs from TellRevived, after ReBuild has placed and turned the hero, so the pet lands at the
    /// new place.
    /// </summary>
    private void OnRevive()
    {
        PetAvatar?.SetPos(LogicPos, LogicForward);
        PetAvatar?.SetAnimation(Motions.Idle);
    }

    private void OnUseSkill(BaseSkillCtrl skill)
    {
        if (skill.SkillClassify == ESkillClassify.EPetSkill) PetAvatar?.SetAnimation(Motions.Skill1);
    }
}
