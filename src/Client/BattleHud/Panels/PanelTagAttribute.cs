using Valley.Foundation;

namespace Valley.Client;

/// <summary>Marks a panel of the battle with its number and its template.</summary>
public sealed class PanelTagAttribute(int panelId, string path) : ManagerAtrribute(panelId), IHasTemplate
{
    public string ResourcePath { get; } = path;
}
