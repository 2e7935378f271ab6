/*
 * BattleProp dispatches both signals after it has hidden its model.
 */
namespace Valley.Battle;

public sealed class BattlePropSignalSet
{
    public readonly Signal OnBePickUpSignal = new();

    public readonly Signal OnBeUseSignal = new();
}
