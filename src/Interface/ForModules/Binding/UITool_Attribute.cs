using Valley.Engine;

namespace Valley.Interface;

/// <summary>Marks a child of a template, so that data finds it by a name of its own.</summary>
public sealed class UITool_Attribute : Component
{
    public bool GenAttribute_TranformPath { get; set; }
    public string GenAttribute_BindData { get; set; } = "";
    public string ToolTag_FieldName { get; set; } = "";
}
