namespace Valley.Battle;

/// <summary>A totem of a battle skill.</summary>
public sealed class TotemEntity : SummonedEntity
{
    public TotemEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
        : base(entityId, unitType, camp, pos, forward)
    {
        AddState(new TotemIdleFsmState());
        AddState(new SkillFsmState());
        AddState(new DieFsmState());
    }

    public override bool CanBeMove() => false;
}
