namespace Valley.Battle;

/// <summary>A strip that runs from its start along the aim of the cast. It tests after each full interval.</summary>
public sealed class BulletRectangleAoeObj : BulletAreaObj
{
    private SVector3 sInitPos;
    private SVector3 sInitForward;

    public override EBulletObjType EBulletObjType => EBulletObjType.EBulletRectangleAoe;

    public override void Init(BaseSkillCtrl baseSkillCtrl, SVector3 sPos, SVector3 sForward)
    {
        sInitForward = baseSkillCtrl.AimDirection(baseSkillCtrl.Angle);
        sInitPos = sPos + sInitForward * baseSkillCtrl.SkillDistance / 2000;
        base.Init(baseSkillCtrl, sPos, sInitForward);
    }

    protected override bool Overlaps(BaseEntity unit) =>
        CPhysics.CheckRectangleAndCircle(sInitPos, sInitForward, BaseSkillCtrl.SkillRadius, BaseSkillCtrl.SkillDistance / 2,
            unit.LogicPos, unit.Radius);
}
