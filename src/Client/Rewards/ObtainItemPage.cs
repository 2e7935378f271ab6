using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A page with the cell of one item and how many of it there are.</summary>
public abstract class ObtainItemPage(Node transform, UIWidget_ObtainItem parent) : ObtainPage(transform, parent)
{
    [TransformPath("Item")] private readonly Node _item = null!;
    [TransformPath("words")] private readonly Node _words = null!;
    [TransformPath("words/txt_Num")] private readonly Text _numText = null!;

    private Node _itemTemplate = null!;

    public override void Init()
    {
        base.Init();
        _itemTemplate = PropTableTool.AddCell(_item);
        // A press on the item goes on as one beside it does.
        _itemTemplate.Need("btn").Active = false;
        _itemTemplate.Need("PropType_getProp/numtex").Active = false;
    }

    /// <summary>With as many as the player counts.</summary>
    protected void ShowItem(ItemInfo item)
    {
        ItemConfig config = item.GetItemConfig()!;
        FreeItem.Show(_itemTemplate, item.itemId, item.num, showTips: false);
        _numText.text = $"X{config.AmountIn(item.num):N0}";
        praent.Stand.Throw(_itemTemplate, Vector2.Zero, _words);
    }
}
