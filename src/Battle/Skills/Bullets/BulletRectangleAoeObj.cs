namespace Valley.Battle;

/// <summary>A strip that runs from its start along the aim of the cast. It tests after each full interval.</summary>
public sealed class BulletRectangleAoeObj : BulletAreaObj
{
    private SVector3 _sInitPos;
    private SVector3 _sInitForward;

    public override EBulletObjType EBulletObjType => EBulletObjType.EBulletRectangleAoe;

    public override void Init(BaseSkillCtrl baseSkillCtrl, SVector3 sPos, SVector3 sForward)
    {
        _sInitForward = baseSkillCtrl.AimDirection(baseSkillCtrl.Angle);
        _sInitPos = sPos + _sInitForward * baseSkillCtrl.SkillDistance / 2000;
        base.Init(baseSkillCtrl, sPos, _sInitForward);
    }

    protected override bool Overlaps(BaseEntity unit) =>
        CPhysics.CheckRectangleAndCircle(_sInitPos, _sInitForward, BaseSkillCtrl.SkillRadius, BaseSkillCtrl.SkillDistance / 2,
            unit.LogicPos, unit.Radius);
}
