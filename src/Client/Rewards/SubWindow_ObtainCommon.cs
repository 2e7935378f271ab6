/*
 * Shows an item whose kind has no page of its own, with a sound that depends on whether it is
 * money. Money is named after its currency's item, anything else after itself.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class SubWindow_ObtainCommon(Node transform, UIWidget_ObtainItem parent) : ObtainItemPage(transform, parent)
{
    private const int Diamonds = 30003, Gold = 30002, Anything = 20007;

    [TransformPath("txt_Name")] private readonly Text _nameText = null!;
    [TransformPath("words/txt_Item")] private readonly Text _itemText = null!;

    protected override void OpenUI()
    {
        ItemInfo item = praent.itemInfo!;
        ItemConfig config = item.GetItemConfig()!;
        bool isMoney = config.type == ItemType.Money;
        AnalysisInTranslate.SetText(_nameText, YouGot);
        // A chest of diamonds is so many diamonds, not so many chests.
        AnalysisInTranslate.SetText(_itemText, isMoney ? Hub.BagMgr.GetItemConfigByID(config.Currency.Item)!.nameID : config.nameID);
        ShowItem(item);
        // Money in diamonds plays 30003, money in another currency 30002, and what is not money
        // 20007.
        PlaySound(!isMoney ? Anything : config.Currency == Currency.Diamonds ? Diamonds : Gold);
    }
}
