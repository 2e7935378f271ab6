namespace Valley.Foundation;

/// <summary>Marks a window that has to show before the rest of the game's code is there.</summary>
public abstract class M_ManagerAtrribute(string tag) : ManagerAtrribute(tag);
