/*
 * Finds the page classes by their attribute, gives each a tab, and builds a page only when its tab
 * is first chosen. Init has to run before Open, because it makes the tabs through which Open picks
 * the page to begin with. A chosen tab leads to ShowPage, which closes the page before it and
 * keeps each built page under its index in kinds.
 */
using System.Reflection;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Every control in its real skin, one page for each family. For those who build windows; no player comes here.</summary>
[UI(Number, "Samples/Gallery/Window_Gallery")]
public sealed class Window_Gallery(string path) : AWindow(path)
{
    public const int Number = 9900;

    /// <summary>In the message that opens the window: the name of the page to begin with.</summary>
    public const string FirstPage = "page";

    [TransformPath("pages")] private readonly Rect room = null!;
    [TransformPath("title")] private readonly Text title = null!;

    /// <summary>
    /// The place in this array is both the number of the tab and the key in pages. Types without
    /// the attribute give null and are dropped before the sorting reads Order.
    /// </summary>
    private readonly (Type Type, GalleryPageAttribute About)[] kinds =
    [
        .. OwnCode.Types.Select(type => (Type: type, About: type.GetCustomAttribute<GalleryPageAttribute>()!))
            .Where(kind => kind.About is not null).OrderBy(kind => kind.About.Order),
    ];

    private readonly Dictionary<int, GalleryPage> pages = [];
    private WindowTab tabs = null!;
    private GalleryPage? shown;

    public override void Init()
    {
        base.Init();
        tabs = new WindowTab(this, Transform, isBang: false)
        {
            OnUpdateTabEvent = (index, name, _) => name.text = kinds[index].About.Title,
            OnClickTabEvent = ShowPage,
            OnClickClose = Application.Quit,
        };
        tabs.UpdateTab(kinds.Length);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        string? wanted = data?.GetData<string>(FirstPage);
        // FindIndex gives -1 for a missing or unknown name, and Max turns that into 0, the first
        // page.
        tabs.OnTagClick(Math.Max(0, Array.FindIndex(kinds, kind => kind.About.Title == wanted)), isAnim: false);
    }

    private void ShowPage(int index)
    {
        shown?.Close();
        // On a miss TryGetValue sets shown to null, so the new page goes into both the field and
        // the dictionary.
        if (!pages.TryGetValue(index, out shown)) pages[index] = shown = Make(kinds[index].Type, kinds[index].About);
        title.text = kinds[index].About.Title;
        shown.Open(null);
    }

    private GalleryPage Make(Type type, GalleryPageAttribute about)
    {
        Node root = BResources.Load<Template>(about.ResourcePath)!.Copy(room.Node);
        // Each page class needs a constructor that takes the copied root node, or this throws.
        var page = (GalleryPage)Activator.CreateInstance(type, args: [root])!;
        page.Init();
        return page;
    }
}
