/*
 * Finds a view by its tag, in _navViews first and then in _allViews, or gives null.
 */
namespace Valley.Interface;

public sealed partial class ScreenViewLayer
{
    public IScreenView? GetScreenView(int tag) => _navViews.Find(view => view.Name == tag) ?? _allViews.GetValueOrDefault(tag);
}
