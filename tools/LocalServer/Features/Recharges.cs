/*
 * Turns a request for a pack into items and adds the pack's price to Role.Charge, the running sum
 * that TakeAward measures against its tiers. Charge, Exchange and TakePayment each look in a table
 * of their own and then meet in Credit. Only TakePayment remembers purchases, in the account, so
 * that a repeat is not credited again.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>
/// Diamonds for money. Nobody pays here: this server is for playing alone and for development, so it credits what it is
/// asked for.
/// </summary>
internal sealed class Recharges(World world) : Feature(world)
{
    public s2c_info_role_checkCanCharge Check(Player player, c2s_info_role_checkCanCharge request)
    {
        // The row itself is not needed; the lookup is the whole check.
        Tables.Get<Storerecharge_rmb>(request.Id);
        return new s2c_info_role_checkCanCharge();
    }

    public s2c_info_role_chargeTest Charge(Player player, c2s_info_role_chargeTest request)
    {
        Storerecharge_rmb pack = Tables.Get<Storerecharge_rmb>(request.Id);
        Credit(player, pack.ItemId, pack.ItemNum, pack.MoneyPrice);
        return new s2c_info_role_chargeTest();
    }

    public s2c_info_main_exchangeLumenfall Exchange(Player player, c2s_info_main_exchangeLumenfall request)
    {
        Storerecharge_qd pack = Tables.Get<Storerecharge_qd>(request.Id);
        Credit(player, pack.ItemId, pack.ItemNum, pack.MoneyPrice);
        return new s2c_info_main_exchangeLumenfall { Id = pack.Id, LeftNum = "0" };
    }

    /// <summary>The same purchase is credited once and always answered alike.</summary>
    public int TakePayment(Player player, string product, string purchase)
    {
        Refusal.If(purchase == "", Code.PaymentFailed);
        Storerecharge_google pack = Tables.All<Storerecharge_google>().FirstOrDefault(pack => pack.ProductID == product) ?? throw new Refusal(Code.PaymentFailed);
        // The account keeps a hash instead of the purchase text. Repeats are found only as long as
        // the same text gives the same hash.
        string receipt = Convert.ToHexStringLower(Passwords.Hash(purchase));
        // A repeat gets the pack id stored the first time and skips Credit.
        if (player.Account.Purchases.TryGetValue(receipt, out int paid)) return paid;
        player.Account.Purchases.Add(receipt, pack.Id);
        Credit(player, pack.ItemId, pack.ItemNum, pack.MoneyPrice);
        return pack.Id;
    }

    public s2c_info_role_getFirstChargeAward TakeAward(Player player, c2s_info_role_getFirstChargeAward request)
    {
        Firstrecharge tier = Tables.Get<Firstrecharge>(request.Id);
        // Tiers share the bits of Role.Guide with the guide steps in Profile, so a tier's id must
        // not be the number of a step.
        int flag = 1 << tier.Id;
        Refusal.If((player.Role.Guide & flag) != 0, Code.TakenAlready);
        Refusal.If(player.Role.Charge <= tier.RechargeMoney, Code.ConditionNotMet);
        player.Role.Guide |= flag;
        World.Belongings.Give(player, tier.Awards, tier.AwardsNum);
        return new s2c_info_role_getFirstChargeAward();
    }

    private void Credit(Player player, int item, int count, int price)
    {
        player.Role.Charge += price;
        player.IsChanged = true;
        World.Belongings.Give(player, item, count);
    }
}
