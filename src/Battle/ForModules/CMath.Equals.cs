namespace Valley.Battle;

public static partial class CMath
{
    /// <summary>For views. Beside its sisters in the client it would lose to the exact comparison that every class has.</summary>
    public static bool Equals(float fLhs, float fRhs)
    {
        const double epsilon = 0.0001f;
        return fRhs >= fLhs - epsilon && fRhs <= fLhs + epsilon;
    }
}
