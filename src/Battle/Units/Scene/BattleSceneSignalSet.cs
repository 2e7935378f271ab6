namespace Valley.Battle;

public sealed class BattleSceneSignalSet
{
    /// <summary>A unit joins; it is not in the list yet.</summary>
    public readonly Signal<BaseEntity> AddEntitySignal = new();

    public readonly Signal<BaseEntity> RemoveEntitySignal = new();

    /// <summary>Kind of broadcast, killer, dead unit.</summary>
    public readonly Signal<EKillBroadcastType, BaseEntity?, BaseEntity> OneKillOtherSignal = new();

    public readonly Signal OnGameStartSignal = new();

    public readonly Signal<EMachineState> OnChangeMachineStateSignal = new();

    /// <summary>Milliseconds gone, milliseconds in all.</summary>
    public readonly Signal<int, int> OnMachineActiveCountDownSignal = new();
}
