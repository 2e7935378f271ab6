namespace Valley.Foundation;

/// <summary>
/// The manager of what shows before the rest of the game's code is there. The start fills it by itself:
/// <see cref="Managers"/> leaves it out.
/// </summary>
public abstract partial class M_ManagerBase<T, V> : ManagerBase<T, V>
    where T : M_ManagerBase<T, V>, new()
    where V : ManagerAtrribute;
