namespace Valley.Foundation;

/// <summary>A buff table with most of the columns of Buffinfo. The client does not read it.</summary>
public sealed record Prebuff : ITableRow
{
    public int Id { get; set; }
    public int GroupId { get; set; }
    public int BuffName { get; set; }
    public int BuffDesc { get; set; }
    public int BuffStackType { get; set; }
    public int BuffMaxStack { get; set; }
    public int BuffTriggerStack { get; set; }
    public int IsGainBuff { get; set; }
    public int BuffPriority { get; set; }
    public List<int> EndConditions { get; set; } = [];
    public int BuffTime { get; set; }
    public int BuffInterval { get; set; }
    public int HaloRadius { get; set; }
    public List<int> BuffTarget { get; set; } = [];
    public int IsBind { get; set; }
    public int BuffType { get; set; }
    public List<int> BuffArgs { get; set; } = [];
    public int HangPoint { get; set; }
    public int BuffEffect { get; set; }
    public int BuffIcon { get; set; }
    public int BuffIconVisible { get; set; }
    public int BuffSignVisible { get; set; }
}
