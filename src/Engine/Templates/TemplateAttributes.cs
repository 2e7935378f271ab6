namespace Valley.Engine;

/// <summary>The element that stands for a component in template files, where that is not the name of its class.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ElementAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>Components that a template puts on the same node first: a button needs something to be seen and hit.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NeedsAttribute(params Type[] types) : Attribute
{
    public Type[] Types { get; } = types;
}

/// <summary>The value names something that has to be there: an asset in this folder, or the row of a table.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NamesAttribute(Type kind, string folder = "") : Attribute
{
    public Type Kind { get; } = kind;

    public string Folder { get; } = folder;
}

/// <summary>A field or property that belongs to the running component: neither read from templates nor copied.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotSavedAttribute : Attribute;
