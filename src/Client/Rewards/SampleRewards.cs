/*
 * Supplies the pop-up for obtained items with a made-up ObtainInfo: a box, a skill and a row of
 * items with their amounts.
 */
using Valley.Foundation;

namespace Valley.Client;

/// <summary>One reward of each kind.</summary>
public sealed class SampleRewards : ISamplePlayer
{
    private static readonly (int Id, int Num)[] _items =
        [(Goods.Gold, 1500), (411001, 12), (421002, 4), (110303, 1), (201004, 1), (1601003, 1), (1510101, 1), (511005, 2), (700001, 3), (1400001, 1)];

    public object? SubjectOf(WidgetEnum widget)
    {
        // Null lets SampleGateway.SubjectOf go on to the next feature.
        if (widget != WidgetEnum.ObtainItem) return null;
        ObtainInfo obtained = new();
        obtained.SetBoxInfo(1200004);
        // Takes whatever skill comes first in the table, so the table must have at least one row.
        obtained.SetSkillID(SqliteHelper.DB.GetTable<Skillinfo>()[0].Id);
        foreach ((int id, int num) in _items) obtained.Add(id, num);
        return obtained;
    }
}
