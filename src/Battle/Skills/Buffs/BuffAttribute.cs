using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Registers a buff class under the `BuffType` of its table rows.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class BuffAttribute(int tag) : ManagerAtrribute(tag)
{
    /// <summary>How many arguments a row of this type needs.</summary>
    public int Args { get; init; }
}
