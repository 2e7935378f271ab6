namespace Valley.Battle;

/// <summary>What a player of an offline battle does beside the operations in the frames.</summary>
public enum ELocalInput
{
    None = 0,

    /// <summary>A click that the tutorial asked for.</summary>
    GuideClick = 1,

    /// <summary>The key of the sandbox that gives a buff: uid of the unit, id of the buff.</summary>
    TestBuff = 2,
}
