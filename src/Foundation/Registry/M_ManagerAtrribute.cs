namespace Valley.Foundation;

/// <summary>Marks a window that has to show before the rest of the game's code is there.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public abstract class M_ManagerAtrribute(string tag) : Attribute
{
    public string Tag { get; } = tag;
}
