namespace Valley.Battle;

/// <summary>Where an effect is shown: on a unit and its hang point, or at a place of the map.</summary>
/// <param name="TurnsWithModel">It keeps its place above the unit and turns with it, but not with the nods of its head or hand.</param>
public readonly record struct EffectPlace(
    BaseEntity? On,
    EHangPoint Point = EHangPoint.ENone,
    SVector3 Pos = default,
    SVector3 Forward = default,
    bool TurnsWithModel = false);
