/*
 * Lets others follow the life of a single buff: BaseBuff dispatches on execution and at its end.
 */
namespace Valley.Battle;

public sealed class BuffSignalSet
{
    public readonly Signal BuffExecuteSignal = new();
    public readonly Signal TriggerBuffEffectSignal = new();
    public readonly Signal<BaseBuff> StackEffectSignal = new();
    public readonly Signal OnBuffEndSignal = new();
    public readonly Signal<BaseBuff> OnBuffEnd2Signal = new();

    /// <summary>
    /// Called last in BaseBuff.End; any earlier, and the handlers of the end signals would not be
    /// reached.
    /// </summary>
    public void Clear()
    {
        BuffExecuteSignal.Clear();
        TriggerBuffEffectSignal.Clear();
        StackEffectSignal.Clear();
        OnBuffEndSignal.Clear();
        OnBuffEnd2Signal.Clear();
    }
}
