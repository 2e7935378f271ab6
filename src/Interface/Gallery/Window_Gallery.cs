/*
 * Finds the classes that carry a GalleryPageAttribute and offers each as a tab. Init builds the
 * tabs, Open picks the first one to show, and a tab click leads to ShowPage, which makes a page on
 * its first visit and reuses it later. The position in _kinds links it all: it is the tab index
 * and the key in _pages.
 */
using System.Reflection;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Every control in its real skin, one page for each family. For those who build windows; no player comes here.</summary>
[UI(Number, "Samples/Gallery/Window_Gallery")]
public sealed class Window_Gallery(string path) : AWindow(path)
{
    public const int Number = 9900;

    /// <summary>In the message that opens the window: the name of the page to begin with.</summary>
    public const string FirstPage = "page";

    [TransformPath("pages")] private readonly Rect _room = null!;
    [TransformPath("title")] private readonly Text _title = null!;

    /// <summary>
    /// Sorted by Order, so Lists with 20 stands before Groups with 40. A new page needs only its
    /// attribute and template to appear here.
    /// </summary>
    private readonly (Type Type, GalleryPageAttribute About)[] _kinds =
    [
        .. OwnCode.Types.Select(type => (Type: type, About: type.GetCustomAttribute<GalleryPageAttribute>()!))
            .Where(kind => kind.About is not null).OrderBy(kind => kind.About.Order),
    ];

    private readonly Dictionary<int, GalleryPage> _pages = [];
    private WindowTab _tabs = null!;
    private GalleryPage? _shown;

    public override void Init()
    {
        base.Init();
        _tabs = new WindowTab(this, Transform, isBang: false)
        {
            OnUpdateTabEvent = (index, name, _) => name.text = _kinds[index].About.Title,
            OnClickTabEvent = ShowPage,
            OnClickClose = Application.Quit,
        };
        _tabs.UpdateTab(_kinds.Length);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        string? wanted = data?.GetData<string>(FirstPage);
        // An unknown or absent title gives -1, which Max turns into the first tab.
        _tabs.OnTagClick(Math.Max(0, Array.FindIndex(_kinds, kind => kind.About.Title == wanted)), isAnim: false);
    }

    private void ShowPage(int index)
    {
        _shown?.Close();
        // A miss sets _shown to null, so it is assigned again together with the dictionary entry.
        if (!_pages.TryGetValue(index, out _shown)) _pages[index] = _shown = Make(_kinds[index].Type, _kinds[index].About);
        _title.text = _kinds[index].About.Title;
        _shown.Open(null);
    }

    private GalleryPage Make(Type type, GalleryPageAttribute about)
    {
        Node root = BResources.Load<Template>(about.ResourcePath)!.Copy(_room.Node);
        // The page type must derive from GalleryPage and have a public constructor that takes the
        // root node; otherwise this throws.
        GalleryPage page = (GalleryPage)Activator.CreateInstance(type, args: [root])!;
        page.Init();
        return page;
    }
}
