/*
 * Adds only its own idle state and immobility to SummonedEntity, which passes its kills to the
 * hero.
 */
namespace Valley.Battle;

/// <summary>A totem of a battle skill.</summary>
public sealed class TotemEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
    : SummonedEntity(entityId, unitType, camp, pos, forward, new TotemIdleFsmState(), new SkillFsmState(), new DieFsmState())
{
    public override bool CanBeMove() => false;
}
