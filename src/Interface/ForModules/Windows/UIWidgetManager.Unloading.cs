/*
 * Takes widgets out of the loader's Known and drops them, by id or all at once.
 */
using Valley.Foundation;

namespace Valley.Interface;

public sealed partial class UIWidgetManager
{
    public void UnLoadWidgetWindow(params ReadOnlySpan<int> ids)
    {
        foreach (int id in ids)
        {
            // The entry goes before Drop is called, so an id given twice is dropped once and then
            // logged.
            if (_loader.Known.Remove(id, out WidgetWindow? widget)) widget.Drop();
            else Log.Error($"不存在UI：{id}");
        }
    }

    public void UnLoadallWidget()
    {
        foreach (WidgetWindow widget in _loader.Known.Values) widget.Drop();
        _loader.Known.Clear();
    }
}
