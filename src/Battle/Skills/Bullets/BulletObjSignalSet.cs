namespace Valley.Battle;

/// <summary>What a bullet tells the skill that fired it. The lists belong to the bullet: read them at once.</summary>
public sealed class BulletObjSignalSet
{
    public readonly Signal<BaseBulletObjEntity> BulletEndSignal = new();
    public readonly Signal<BaseBulletObjEntity, List<BaseEntity>> HitTargetsSignal = new();
    public readonly Signal<BaseBulletObjEntity, List<BaseEntity>> LeaveTargetsSignal = new();

    public void Clear()
    {
        BulletEndSignal.Clear();
        HitTargetsSignal.Clear();
        LeaveTargetsSignal.Clear();
    }
}
