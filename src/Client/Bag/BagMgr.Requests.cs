/*
 * Asks the server to use or sell items and shows the player what he got for them. BagUseItem and
 * SellItem lead to the question for the amount, whose window then calls ReqUseItem or ReqSellItem;
 * one single item is used without asking. Both answers end in the reward pop-up.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The bag itself changes with the push that follows an answer.</summary>
public sealed partial class BagMgr
{
    private const int CannotBeUsed = 1331;

    public void BagUseItem(ItemInfo? info)
    {
        if (info?.GetItemConfig() is not { optionType: not EItemOptionType.Not }) return;
        if (info.num == 1) ReqUseItem(info, 1);
        else AskHowMany(info, isSale: false);
    }

    public void SellItem(ItemInfo? info)
    {
        if (info is not null) AskHowMany(info, isSale: true);
    }

    public void ReqUseItem(ItemInfo info, int num) => Gateway.Request<s2c_info_role_useItem>(new c2s_info_role_useItem { Id = info.itemId, Num = num }, reply =>
    {
        if (!ErrCodeMgr.CodeIsTrue(reply.Code, reply.Code == CannotBeUsed ? () => SellItem(info) : null)) return;
        // Set before Add, which leaves out a chest only because of this flag if it does not open
        // by itself.
        ObtainInfo obtained = new() { isUse = true };
        obtained.Add(reply.Id, reply.Num);
        Hub.obtainMgr.AddObtainItem(obtained, false);
    });

    public void ReqSellItem(int id, int num) => Gateway.Request<s2c_info_role_sellItem>(new c2s_info_role_sellItem { Id = id, Num = num }, reply =>
    {
        if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
        ObtainInfo obtained = new();
        // A currency number outside the enum adds nothing, and AddObtainItem drops an empty
        // ObtainInfo, so no pop-up comes.
        if (Enum.IsDefined((Currency)reply.Type)) obtained.Add(((Currency)reply.Type).Item, reply.Num);
        Hub.obtainMgr.AddObtainItem(obtained, false);
    });

    private static void AskHowMany(ItemInfo info, bool isSale) =>
        UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.ItemUseOrSale)?.Show(new ItemAmountQuestion(info, isSale));
}
