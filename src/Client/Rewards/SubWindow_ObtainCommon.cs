using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class SubWindow_ObtainCommon(Node transform, UIWidget_ObtainItem praent) : ObtainItemPage(transform, praent)
{
    private const int Diamonds = 30003, Gold = 30002, Anything = 20007;

    [TransformPath("txt_Name")] private readonly Text _txt_Name = null!;
    [TransformPath("txt_Item")] private readonly Text _txt_Item = null!;

    protected override void OpenUI()
    {
        ItemInfo item = praent.itemInfo!;
        AnalysisInTranslate.SetText(_txt_Name, YouGot);
        AnalysisInTranslate.SetText(_txt_Item, item.GetNameID());
        ShowItem(item, item.num);
        PlaySound(item.GetItemConfig() switch
        {
            { type: ItemType.Money } money => money.TypeValue(0) == 1 ? Diamonds : Gold,
            _ => Anything,
        });
    }
}
