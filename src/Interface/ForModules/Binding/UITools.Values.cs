using Valley.Engine;

namespace Valley.Interface;

public static partial class UITools
{
    private static readonly Lazy<UITools_Data2UIValue> _values = new();

    /// <summary>Shows a record below a root: see <see cref="ComponentAttribute"/>.</summary>
    public static void AutoSetComValue(Node root, object data) => _values.Value.AutoSetValue(root, data);
}
