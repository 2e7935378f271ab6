namespace Valley.Foundation;

/// <summary>Marks a member of a family of classes; the family's manager makes it by this tag.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public abstract class ManagerAtrribute : Attribute
{
    public const int NoIntTag = -1;

    protected ManagerAtrribute(int intTag) => IntTag = intTag;

    protected ManagerAtrribute(string tag) => Tag = tag;

    public int IntTag { get; } = NoIntTag;

    public string? Tag { get; }
}
