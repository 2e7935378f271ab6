using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Marks a widget with its number (see <see cref="WidgetEnum"/>) and its template.</summary>
public sealed class UIWidgetAttribute(int id, string resPath) : ManagerAtrribute(id.ToString()), IHasTemplate
{
    public UIWidgetAttribute(WidgetEnum widget, string resPath) : this((int)widget, resPath) { }

    public int Id { get; } = id;

    public string ResourcePath { get; } = resPath;
}
