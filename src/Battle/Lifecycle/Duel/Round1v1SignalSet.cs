namespace Valley.Battle;

public sealed class Round1v1SignalSet
{
    public Signal<ERoundState> OnChange1v1RoundStateSignal { get; } = new();

    /// <summary>Milliseconds of the preparation that have passed, and all of them.</summary>
    public Signal<int, int> OnCountDownProgress { get; } = new();
}
