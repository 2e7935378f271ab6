namespace Valley.Battle;

/// <summary>Under which name a tool shows a member of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumTagAttribute(string name) : Attribute
{
    public string Tag { get; set; } = name;
}
