using CsMsg;

namespace Valley.Servers;

/// <summary>Gold and diamonds.</summary>
internal sealed class Wallet(World world) : Feature(world)
{
    public const int Diamonds = 1, Gold = 2;

    public void Pay(Player player, int currency, long amount)
    {
        Refusal.If(amount < 0, Code.NotPossible);
        Refusal.If(Balance(player, currency) < amount, currency == Diamonds ? Code.NotEnoughDiamonds : Code.NotEnoughGold);
        Change(player, currency, -amount);
    }

    public void Earn(Player player, int currency, long amount) => Change(player, currency, Math.Max(amount, 0));

    private static uint Balance(Player player, int currency) => currency == Diamonds ? player.Role.Diamond : player.Role.Gold;

    private static void Change(Player player, int currency, long by)
    {
        if (by == 0) return;
        uint balance = (uint)Math.Clamp(Balance(player, currency) + by, 0, uint.MaxValue);
        if (currency == Diamonds) player.Role.Diamond = balance;
        else player.Role.Gold = balance;
        player.IsChanged = true;
        player.Push(new s2c_onMoneyChanged { Type = (s2c_onMoneyChanged.Types.E_moneyType)currency, Num = balance }, ("money", currency));
    }
}
