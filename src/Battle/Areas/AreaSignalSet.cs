namespace Valley.Battle;

/// <summary>What an area tells; each kind of area raises its own part of it.</summary>
public sealed class AreaSignalSet
{
    public Signal<BaseArea, BaseEntity> OnUnitEnter { get; } = new();

    public Signal<BaseArea, BaseEntity> OnUnitLeave { get; } = new();

    public Signal<bool> OnChangeAreaEnableSignal { get; } = new();

    /// <summary>Thousandths: 0 blue, 500 the middle, 1000 red.</summary>
    public Signal<int> OnUpdateCaptureProgressSignal { get; } = new();

    public Signal<ECamp> OnCaptureCompleteSignal { get; } = new();

    /// <summary>The point belongs to nobody again.</summary>
    public Signal OnReleaseSignal { get; } = new();

    /// <summary>Milliseconds that have passed, and all of them.</summary>
    public Signal<BaseArea, int, int> OnRefreshPropCountDownSignal { get; } = new();

    public Signal<BaseArea, BattleProp> OnGeneratePropSignal { get; } = new();

    public Signal<BaseArea, BattleProp> OnPickUpPropSignal { get; } = new();

    public Signal<BaseArea, BattlePaper> OnGeneratePaperSignal { get; } = new();

    public Signal<BaseArea, BattlePaper> OnPickUpPaperSignal { get; } = new();

    /// <summary>Thousandths of the time it takes to pick a blueprint up.</summary>
    public Signal<int> OnUpdatePaperProgressSignal { get; } = new();

    public Signal<BaseArea, BaseEntity> OnPortalTransmit50PercentSignal { get; } = new();
}
