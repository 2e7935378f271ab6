namespace Valley.Interface;

/// <summary>Lets a field of a view follow the value of this name in the view's model.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BindModel(string name) : Attribute
{
    public string Name { get; } = name;
}
