namespace Valley.Foundation;

/// <summary>A buff table with columns like those of Buffinfo. The client does not read it.</summary>
public sealed record Buff : ITableRow
{
    public string sss1 { get; set; } = "";
    public string sss2 { get; set; } = "";
    public int Id { get; set; }
    public int GroupId { get; set; }
    public int BuffName { get; set; }
    public int BuffDesc { get; set; }
    public int BuffStack { get; set; }
    public int Buffceng { get; set; }
    public int StackCount { get; set; }
    public int IsBuff { get; set; }
    public int BuffFirst { get; set; }
    public List<int> OverType { get; set; } = [];
    public int LastTime { get; set; }
    public int BuffInterval { get; set; }
    public int HaloRadius { get; set; }
    public List<int> BufTtarget { get; set; } = [];
    public int IsBind { get; set; }
    public int EffectType { get; set; }
    public List<int> Value1 { get; set; } = [];
    public int BuffEffect { get; set; }
    public int Location { get; set; }
    public int BUffIcon { get; set; }
    public int BuffIconVision { get; set; }
    public int BuffSign { get; set; }
}
