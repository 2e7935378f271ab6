namespace Valley.Client;

/// <summary>How reconnecting during a battle has ended.</summary>
public enum BattleReentry
{
    Refused = 0,
    Entered = 1,
    GivenUp = 2,
}
