/*
 * Holds the values of one local player and has no logic of its own. The name, the equipment list
 * and the shop array are never null on a new record, and the array already has one ShopInfo at
 * index 0.
 */
namespace Valley.Foundation;

/// <summary>A player who is kept on the device, without a server.</summary>
public sealed class UserLocalDB
{
    public double Id { get; set; }
    public long uid { get; set; }
    public string userName { get; set; } = "";
    public long exp { get; set; }
    public double Level { get; set; }
    public int gender { get; set; }
    public long createTime { get; set; }
    public double RepairTowerIntegral { get; set; }
    public double TotalTime { get; set; }
    public long gold { get; set; }
    public long lingShi { get; set; }
    public long lingYu { get; set; }
    public long EquipCion { get; set; }
    public List<EquipInfo> EquipsInfoDB { get; set; } = [];
    public ShopInfo[] ShopInfoDB { get; set; } = [new()];
}
