using Valley.Battle;

namespace Valley.BattleView;

/// <summary>The part of <see cref="CMath"/> that works with fractions: for views only, never for a rule.</summary>
public static partial class ViewMath
{
    private const float Epsilon = 0.0001f;

    extension(CMath)
    {
        public static bool IsZero(float value) => (double)value is >= -(double)Epsilon and <= (double)Epsilon;
    }
}
