namespace Valley.Battle;

/// <summary>Where an effect is shown: on a unit and its hang point, or at a place of the map.</summary>
public readonly record struct EffectPlace(
    BaseEntity? On,
    EHangPoint Point = EHangPoint.ENone,
    SVector3 Pos = default,
    SVector3 Forward = default,
    bool TurnsWithModel = false);
