namespace Valley.Battle;

/// <summary>What others see of the unit.</summary>
public abstract partial class BaseEntity
{
    private bool m_bIsHideModel;
    private bool isInGrass;

    public virtual void ShowModel()
    {
        m_bIsHideModel = false;
        EntityView.SetVisible(true, isInGrass);
        if (!IsDie) SignalSet.ShowBloodBarSignal.Dispatch();
        SignalSet.OnShowModelSignal.Dispatch(this);
    }

    public virtual void HideModel()
    {
        m_bIsHideModel = true;
        EntityView.SetVisible(false, isInGrass);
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
        isInGrass = inGrass;
        EntityView.SetVisible(!m_bIsHideModel, inGrass);
    }
}
