using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Marks a window with its number (see <see cref="Windows"/>) and its template.</summary>
public sealed class UIAttribute(int intTag, string resPath) : ManagerAtrribute(intTag), IHasTemplate
{
    public UIAttribute(Windows window, string resPath) : this((int)window, resPath) { }

    public string ResourcePath { get; } = resPath;
}
