namespace Valley.Battle;

public enum EMachineState
{
    ENone = 0,

    /// <summary>Waits to be opened.</summary>
    EUnMachineUnGuardUnOccupy = 1,

    /// <summary>Open; the guards live.</summary>
    EActMachineActGuardUnOccupy = 2,

    /// <summary>Open, the guards dead: it can be taken.</summary>
    EActMachineUnGuardUnOccupy = 3,

    /// <summary>Taken; the attack towers of the side that took it stand.</summary>
    EActMachineUnGuardActOccupy = 4,
}
