namespace Valley.Battle;

/// <summary>Who sees whom, and what others see of the unit.</summary>
public abstract partial class BaseEntity
{
    private bool _isModelHidden;
    private bool _isInGrass;

    /// <summary>The player's side sees it.</summary>
    public bool IsModelShown => !_isModelHidden;

    /// <summary>Whether somebody of its camp does. In a mode without hiding places everybody sees everything.</summary>
    public bool Sees(BaseEntity other) => FieldViewGameCore.Current?.IsExposeCampTarget(Camp, other) != false;

    public virtual void ShowModel()
    {
        _isModelHidden = false;
        EntityView.SetVisible(true, _isInGrass);
        if (!IsDie) SignalSet.ShowBloodBarSignal.Dispatch();
        SignalSet.OnShowModelSignal.Dispatch(this);
    }

    public virtual void HideModel()
    {
        _isModelHidden = true;
        EntityView.SetVisible(false, _isInGrass);
        SignalSet.HideBloodBarSignal.Dispatch();
        SignalSet.OnHideModelSignal.Dispatch(this);
    }

    public virtual void EnterGrassArea() => SetInGrass(true);

    public virtual void LeaveGrassArea() => SetInGrass(false);

    /// <summary>Shows how far the unit's normal attack reaches while somebody is near enough to care.</summary>
    protected void UpdateAtkRange()
    {
        if (IsDie) return;

        bool isSomebodyNear = UnitSkill.FindTargets().Count > 0;
        EntityView.SetAtkRange(UnitSkill.GetSkill(0)?.SkillDistance ?? 0, isSomebodyNear);
    }

    private void SetInGrass(bool inGrass)
    {
        _isInGrass = inGrass;
        EntityView.SetVisible(!_isModelHidden, inGrass);
    }
}
