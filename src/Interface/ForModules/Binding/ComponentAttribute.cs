namespace Valley.Interface;

public enum ComponentType { Image, Text, Toggle, Slider, ScrollBar }

/// <summary>What is written instead of a member of the component.</summary>
public enum CustomField
{
    Null,

    /// <summary>The sprite of an image, by its path.</summary>
    ResourcePath,
    SceneObjectActive,
    ComponentEnable,
}

/// <summary>Says into which component, and which member of it, a field of a record is written.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ComponentAttribute : Attribute
{
    public ComponentAttribute(string tag, ComponentType type, string componentField) =>
        (ToolTag_FieldName, ComponentType, ComponentField) = (tag, type, componentField);

    public ComponentAttribute(string tag, ComponentType type, CustomField customField) =>
        (ToolTag_FieldName, ComponentType, CustomField) = (tag, type, customField);

    /// <summary>Finds the child by its <see cref="UITool_Attribute"/>, unless the field has a <see cref="TransformPath"/>.</summary>
    public string ToolTag_FieldName { get; }

    public ComponentType ComponentType { get; }
    public string ComponentField { get; } = "";
    public CustomField CustomField { get; }
}
