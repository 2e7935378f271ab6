using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Registers an area class under its <see cref="EAreaType"/>.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class AreaAttribute : ManagerAtrribute
{
    public AreaAttribute(int tag) : base(tag)
    {
    }

    public AreaAttribute(string tag) : base(tag)
    {
    }
}
