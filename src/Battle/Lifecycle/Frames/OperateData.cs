namespace Valley.Battle;

/// <summary>One operation of a player.</summary>
public struct OperateData
{
    /// <summary>The uid of the player whose hero acts.</summary>
    public int EntityId;

    public InputType Act;

    /// <summary>Whole degrees for moves and casts, the picture of an emote.</summary>
    public int Arg1;

    /// <summary>How far a cast is aimed in thousandths, the voice of an emote.</summary>
    public int Arg2;

    public override readonly string ToString() => $"{EntityId}, {Act}, {Arg1}, {Arg2}";
}
