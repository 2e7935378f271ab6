namespace Valley.Servers;

/// <summary>What the rules for playing time go by.</summary>
internal static class UserTypes
{
    public const int Guest = 0, Minor = 1, Adult = 2;
}
