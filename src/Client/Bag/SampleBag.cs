/*
 * Plays the server's part for the bag of a sample player. Fill puts the starting items into the
 * entry message, and Answer parses a request by its route and hands it to Use or Sell. Both take
 * the items away through Give and add money through Pay, which run the same kinds of push that a
 * server would send. The bag therefore changes through the pushes, while the returned answer only
 * tells what to show.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The bag of the made-up player. What he uses or sells is gone, and he gets his money for it.</summary>
public sealed class SampleBag : ISamplePlayer
{
    private const int GoldOfCard = 500;

    private static readonly (int Id, int Num)[] _start =
        [(700001, 12), (700002, 1), (511003, 2), (521002, 1), (610102, 1), (1100001, 140), (1100002, 6), (900001, 8), (900002, 33), (1200031, 3)];

    public void Fill(s2c_connector_main_enter entry)
    {
        int now = entry.Time;
        foreach ((int id, int num) in _start) entry.Role.Bag.Add(new Ibag { Id = id, Num = num, Time = now - 3600 });
    }

    /// <summary>
    /// Null tells the caller that the route is not one of the bag's.
    /// </summary>
    public IMessage? Answer(string route, byte[] request) => route switch
    {
        "info.role.useItem" => Use(c2s_info_role_useItem.Parser.ParseFrom(request)),
        "info.role.sellItem" => Sell(c2s_info_role_sellItem.Parser.ParseFrom(request)),
        _ => null,
    };

    /// <summary>Gives the player an item, or takes some of it.</summary>
    public static void Give(int id, int num)
    {
        ItemConfig item = Hub.BagMgr.GetItemConfigByID(id)!;
        // Money goes to the balance and a chest that opens by itself is opened at once; other Auto
        // items leave no trace. The rest is pushed as a new total: 12 held and -2 given makes 10.
        if (item.type == ItemType.Money) Pay(item.Currency, item.AmountIn(num));
        else if (item is { type: ItemType.Gift, optionType: EItemOptionType.Auto }) Open(id);
        else if (item.optionType != EItemOptionType.Auto)
            Hub.Pushes.Run(new s2c_onBagChanged { Items = { new Ibag { Id = id, Num = Hub.BagMgr.GetItemNumByID(id) + num, Time = Hub.mUserInfo.GetStampServerTime() } } });
    }

    /// <summary>
    /// The push carries the new balance, not the difference, so the amount is added to the present
    /// one first.
    /// </summary>
    public static void Pay(Currency currency, int amount) => Hub.Pushes.Run(
        new s2c_onMoneyChanged { Type = (s2c_onMoneyChanged.Types.E_moneyType)currency, Num = (uint)(Hub.mUserInfo.BalanceOf(currency) + amount) });

    private static void Open(int chest)
    {
        Ibag[] contents = [new Ibag { Id = Goods.Gold, Num = 320 }, new Ibag { Id = 411002, Num = 14 }, new Ibag { Id = 1100001, Num = 2 }];
        // The contents are handed out one by one here; the push after it only tells the pop-up
        // what was in the chest.
        foreach (Ibag item in contents) Give(item.Id, item.Num);
        Hub.Pushes.Run(new s2c_onGetGiftBag { ItemId = chest, Arr = { new s2c_onGetGiftBag.Types.IgiftBagOne { Items = { contents } } } });
    }

    private static s2c_info_role_useItem Use(c2s_info_role_useItem asked)
    {
        Give(asked.Id, -asked.Num);
        // Only coin cards turn into something else: 3 of them answer with 1500 gold. Other items
        // answer with themselves.
        if (Hub.BagMgr.GetItemConfigByID(asked.Id)!.type != ItemType.CoinCard) return new s2c_info_role_useItem { Id = asked.Id, Num = asked.Num };
        Pay(Currency.Gold, GoldOfCard * asked.Num);
        return new s2c_info_role_useItem { Id = Goods.Gold, Num = GoldOfCard * asked.Num };
    }

    private static s2c_info_role_sellItem Sell(c2s_info_role_sellItem asked)
    {
        ItemConfig item = Hub.BagMgr.GetItemConfigByID(asked.Id)!;
        Give(asked.Id, -asked.Num);
        // The price is for the whole amount, and the answer repeats it with the currency's number,
        // which ReqSellItem turns back into an item.
        int price = (int)item.PriceOf(asked.Num);
        Pay(item.SaleCurrency, price);
        return new s2c_info_role_sellItem { Type = (int)item.SaleCurrency, Num = price };
    }
}
