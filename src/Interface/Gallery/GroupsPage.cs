using Valley.Engine;

namespace Valley.Interface;

/// <summary>A grid without scrolling, a list that folds, pages behind tabs, and something to turn.</summary>
[GalleryPage(40, "Groups", "Samples/Gallery/Groups")]
public sealed class GroupsPage(Node transform) : GalleryPage(transform)
{
    public override void Init()
    {
        base.Init();
        _ = new IGroupDemo(Transform);
        _ = new IFoldListDemo(Transform);
        _ = new IMultiPageDemo(Transform);
    }
}
