namespace Valley.Client;

/// <summary>Pictures of the kill banner.</summary>
public static class KillBroadcastConst
{
    /// <summary>For whoever has no picture.</summary>
    public const string neutralIcon = "Img/Dynamic_Monster/creeps_02";

    /// <summary>Ground and rim of a portrait: blue, then red.</summary>
    public const string head_001 = "Img/Dynamic_KillBroadcast/kill_head_001";
    public const string head_002 = "Img/Dynamic_KillBroadcast/kill_head_002";
    public const string head_003 = "Img/Dynamic_KillBroadcast/kill_head_003";
    public const string head_004 = "Img/Dynamic_KillBroadcast/kill_head_004";

    public const string blue_001 = "Img/Dynamic_KillBroadcast/kill_bottom_blue_001";
}
