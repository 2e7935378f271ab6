namespace Valley.Battle;

/// <summary>A circle on the ground. It tests for the first time at once, then at every interval.</summary>
public sealed class BulletCircleAoeObj : BulletAreaObj
{
    private SVector3 _firstPlace;
    private int _radius;

    public override EBulletObjType EBulletObjType => EBulletObjType.EBulletCircleAoe;

    public override void Init(BaseSkillCtrl baseSkillCtrl, SVector3 sPos, SVector3 sForward)
    {
        base.Init(baseSkillCtrl, sPos, sForward);
        intervalTime = baseSkillCtrl.SkillInfoData.BulletInterval;
        _firstPlace = sPos;
        _radius = baseSkillCtrl.SkillRadius;
    }

    protected override bool Overlaps(BaseEntity unit) => unit.Overlaps(_firstPlace, _radius);
}
