namespace Valley.Battle;

/// <summary>How much of a shape lies in a box.</summary>
public enum ECoverage
{
    None = 0,
    Partly = 1,
    Whole = 2,
}
