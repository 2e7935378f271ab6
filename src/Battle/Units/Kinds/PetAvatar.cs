using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The companion of a hero. It takes no part in the rules: its skill is the hero's own, and its model follows the hero's
/// by itself.
/// </summary>
public sealed partial class PetAvatar : ILogicFrame
{
    /// <summary>How long a pet stands still for its skill, ms of the picture's time.</summary>
    private const int SkillTime = 1800;

    private bool _isShown = true;
    private bool _isInGrass;

    public PetAvatar(Pet data, IPetView view, int petLevel)
    {
        Uid = PvpTool.GeneratePetAvatarId();
        PetData = data;
        PetLevel = petLevel;
        Trans = view;
    }

    public int Uid { get; }

    public int PetSkinId { get; set; }

    public int PetLevel { get; }

    public Pet PetData { get; }

    public HeroEntity? Master { get; private set; }

    public IPetView Trans { get; }

    public void SetMaster(HeroEntity hero)
    {
        Master = hero;
        Trans.SetMaster(this, hero);
        Trans.SetSpeed(hero.UnitAttr.GetValue(EAttrType.MoveSpeed));
        hero.SignalSet.OnMoveSpeedChangeSignal.AddListener(OnMoveSpeedChange);
    }

    public void SetPos(SVector3 pos, SVector3 forward) => Trans.SetPos(pos, forward);

    public void OnLogicFrame()
    {
    }

    public void ShowPet() => SetVisible(true, _isInGrass);

    public void HidePet() => SetVisible(false, _isInGrass);

    public void EnterGrassArea() => SetVisible(_isShown, true);

    public void LeaveGrassArea() => SetVisible(_isShown, false);

    public void SetAnimation(string state)
    {
        Trans.SetAnimation(state);
        if (state == Motions.Skill1) Trans.StandStill(SkillTime);
    }

    /// <summary>The model started or stopped walking by itself.</summary>
    public void OnChangeState(EPetState state)
    {
        if (Master is not { IsDie: false }) return;

        if (state == EPetState.Move) SetAnimation(Motions.Run);
        else if (state == EPetState.Idle) SetAnimation(Motions.Idle);
    }

    private void OnMoveSpeedChange(int oldSpeed, int newSpeed) => Trans.SetSpeed(newSpeed);

    private void SetVisible(bool shown, bool inGrass)
    {
        _isShown = shown;
        _isInGrass = inGrass;
        Trans.SetVisible(shown, inGrass);
    }
}
