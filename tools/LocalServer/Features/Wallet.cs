/*
 * Keeps a player's two balances: both ways in end in Change, which writes the new balance, marks
 * the player as changed and pushes the new total.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Gold and diamonds.</summary>
internal sealed class Wallet(World world) : Feature(world)
{
    public void Pay(Player player, Currency currency, long amount)
    {
        // Comes first because a negative price would pass the balance check and then be added by
        // Change.
        Refusal.If(amount < 0, Code.NotPossible);
        Refusal.If(Balance(player, currency) < amount, currency == Currency.Diamonds ? Code.NotEnoughDiamonds : Code.NotEnoughGold);
        Change(player, currency, -amount);
    }

    public void Earn(Player player, Currency currency, long amount) => Change(player, currency, Math.Max(amount, 0));

    private static uint Balance(Player player, Currency currency) => currency == Currency.Diamonds ? player.Role.Diamond : player.Role.Gold;

    private static void Change(Player player, Currency currency, long by)
    {
        if (by == 0) return;
        // The sum is a long, so 4,294,967,290 plus 10 stops at 4,294,967,295 and doesn't wrap
        // round to 4.
        uint balance = (uint)Math.Clamp(Balance(player, currency) + by, 0, uint.MaxValue);
        if (currency == Currency.Diamonds) player.Role.Diamond = balance;
        else player.Role.Gold = balance;
        player.IsChanged = true;
        player.Push(new s2c_onMoneyChanged { Type = (s2c_onMoneyChanged.Types.E_moneyType)currency, Num = balance }, ("money", currency));
    }
}
