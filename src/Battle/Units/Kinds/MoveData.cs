namespace Valley.Battle;

/// <summary>A move request on its way to the unit; listeners may rewrite it.</summary>
public sealed class MoveData
{
    public int Arg1 { get; set; }

    public int Arg2 { get; set; }
}
