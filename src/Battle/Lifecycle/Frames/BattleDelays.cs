namespace Valley.Battle;

/// <summary>The delays that the local frame server plays, in milliseconds.</summary>
public sealed record BattleDelays
{
    public int UplinkDelayMin { get; set; }

    public int UplinkDelayMax { get; set; }

    public int DownlinkDelayMin { get; set; }

    public int DownlinkDelayMax { get; set; }
}
