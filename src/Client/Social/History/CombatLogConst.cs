namespace Valley.Client;

/// <summary>Texts and pictures of the list of played battles.</summary>
public static class CombatLogConst
{
    public const int particulars = 92600102;

    /// <summary>Whoever taps his own picture is told that it's him.</summary>
    public const int main = 92600107;
    public const int log = 92600108;
    public const int nullinfo = 92600109;

    /// <summary>The pictures of victory and defeat.</summary>
    public const int p1 = 30807025;
    public const int p2 = 30807026;
}
