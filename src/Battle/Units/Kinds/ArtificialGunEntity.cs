/*
 * Sets up a summoned unit with idle, skill and death states, and clears its range display on
 * death.
 */
namespace Valley.Battle;

/// <summary>The turret that a hero builds.</summary>
public sealed class ArtificialGunEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward)
    : SummonedEntity(entityId, unitType, camp, pos, forward, new ArtificialIdleFsmState(), new SkillFsmState(), new DieFsmState())
{
    public override void OnDie(DamageInfo? info)
    {
        // Radius 0 and false take the attack range off the picture before the base class handles
        // the death.
        EntityView.SetAtkRange(0, false);
        base.OnDie(info);
    }
}
