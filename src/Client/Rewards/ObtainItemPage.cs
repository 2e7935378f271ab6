using Valley.Engine;

namespace Valley.Client;

/// <summary>A page with the cell of one item and how many of it there are.</summary>
public abstract class ObtainItemPage(Node transform, UIWidget_ObtainItem praent) : ObtainPage(transform, praent)
{
    [TransformPath("Item")] private readonly Node Item = null!;
    [TransformPath("txt_Num")] private readonly Text txt_Num = null!;

    private Node itemGO = null!;

    public override void Init()
    {
        base.Init();
        itemGO = PropTableTool.AddCell(Item);
        // A press on the item goes on as one beside it does.
        itemGO.Find("btn")!.Active = false;
        itemGO.Find("PropType_getProp/numtex")!.Active = false;
    }

    /// <param name="num">May count otherwise than the item does.</param>
    protected void ShowItem(ItemInfo item, int num)
    {
        PropTableTool.SetItemDate(EPropType.getProp, item.itemId, item.num, itemGO, showTips: false, isShowBg: true);
        txt_Num.text = $"X{num:N0}";
        UIWindowEffect.ShowWindow_Scale(itemGO, PopSeconds);
    }
}
