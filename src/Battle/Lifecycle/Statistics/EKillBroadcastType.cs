namespace Valley.Battle;

/// <summary>The words over a kill; the value is the resource id of their picture.</summary>
public enum EKillBroadcastType
{
    FirstBlood = 30806001,
    Defeat = 30806002,
    DoubleKill = 30806003,
    TripleKill = 30806004,
    ShutDown = 30806005,
    Ace = 30806006,
    KillingSpree = 30806007,
    Rampage = 30806008,
    Dominating = 30806009,
    GodLike = 30806010,
    Legendary = 30806011,
}
