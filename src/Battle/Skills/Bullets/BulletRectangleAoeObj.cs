namespace Valley.Battle;

/// <summary>A strip that runs from its start along the aim of the cast. It tests after each full interval.</summary>
public sealed class BulletRectangleAoeObj : BulletAreaObj
{
    private SVector3 _firstPlace;
    private SVector3 _firstForward;

    public override EBulletObjType EBulletObjType => EBulletObjType.EBulletRectangleAoe;

    public override void Init(BaseSkillCtrl baseSkillCtrl, SVector3 sPos, SVector3 sForward)
    {
        _firstForward = baseSkillCtrl.AimDirection(baseSkillCtrl.Angle);
        _firstPlace = sPos + _firstForward * baseSkillCtrl.SkillDistance / 2000;
        base.Init(baseSkillCtrl, sPos, _firstForward);
    }

    protected override bool Overlaps(BaseEntity unit) =>
        CPhysics.CheckRectangleAndCircle(_firstPlace, _firstForward, BaseSkillCtrl.SkillRadius, BaseSkillCtrl.SkillDistance / 2,
            unit.LogicPos, unit.Radius);
}
