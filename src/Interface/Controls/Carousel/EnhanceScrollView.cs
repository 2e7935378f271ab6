using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>How the content is placed when the carousel is laid out: as it is, or with the first item at the left or in the middle.</summary>
public enum ContentPivot { None, LeftMid, Center }

/// <summary>Whose drags move the carousel: rays through a camera, or the pointer events of its items.</summary>
public enum DragSource { World, Interface }

/// <summary>
/// A carousel. Its value says where on the curves the items stand: one value apart, <see cref="dFactor"/>, from their
/// neighbours. Dragging moves the value; let go, the nearest item comes to the middle.
/// </summary>
public sealed partial class EnhanceScrollView : InterfaceBehaviour
{
    private readonly Stack<EnhanceItem> _spareItems = new();
    private Template? _cellItem;

    public ContentPivot contentType { get; set; }
    public DragSource inputType { get; set; }

    /// <summary>The parent of the items.</summary>
    public Node? Content { get; set; }

    /// <summary>The item in the middle at first.</summary>
    public int startCenterIndex { get; set; }

    /// <summary>The items end at both sides; else the last one is followed by the first.</summary>
    public bool pass { get; set; }

    public Camera? sourceCamera { get; set; }

    /// <summary>The one that was created last.</summary>
    public static EnhanceScrollView? instance { get; private set; }

    [NotSaved]
    public List<EnhanceItem> listEnhanceItems { get; } = [];

    /// <summary>The owner fills a cell.</summary>
    public Action<int, Node>? onItemInit;

    /// <summary>While the carousel is dragged between two ends, another item has come to the middle.</summary>
    public Action<int, Node>? onPassItem;

    protected override void OnCreated() => instance = this;

    public void InitData(int num, string path)
    {
        if (_cellItem is null && !LoadCell(path)) return;
        for (int i = 0; i < num; i++)
        {
            if (i == listEnhanceItems.Count) listEnhanceItems.Add(TakeItem());
            UpdateItemByIndex(i);
        }
        while (listEnhanceItems.Count > num)
        {
            EnhanceItem last = listEnhanceItems[^1];
            last.Node.Active = false;
            _spareItems.Push(last);
            listEnhanceItems.RemoveAt(listEnhanceItems.Count - 1);
        }
        Reset();
    }

    public void UpdateList()
    {
        for (int i = 0; i < listEnhanceItems.Count; i++) UpdateItemByIndex(i);
    }

    public void UpdateItemByIndex(int i) => onItemInit?.Invoke(i, listEnhanceItems[i].Node);

    private bool LoadCell(string path)
    {
        Template? cell = BResources.Load<Template>(path);
        if (cell?.Root.Get<EnhanceItem>() is not null) _cellItem = cell;
        else Log.Error($"预制上没有EnhanceItem组件 prefabPath:{path}");
        return _cellItem is not null;
    }

    private EnhanceItem TakeItem()
    {
        if (!_spareItems.TryPop(out EnhanceItem? item)) return _cellItem!.Copy(Content).Need<EnhanceItem>();
        item.Node.Active = true;
        return item;
    }
}
