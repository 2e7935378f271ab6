/*
 * Recalculates the target whenever the base, addition or ratio it is registered under changes.
 */
namespace Valley.Battle;

/// <summary>Keeps an attribute equal to addition + base × (1000 + ratio) / 1000.</summary>
public sealed class UnitAttrRelateChanged2(
    UnitAttr attr, EAttrType baseType, EAttrType addType, EAttrType ratioType, EAttrType targetType) : IRelateChanged
{
    public void Handler()
    {
        int value = attr.GetValue(baseType);
        int ratio = attr.GetValue(ratioType);
        int add = attr.GetValue(addType);
        // Base 500, ratio 200 and addition 30 give 630. The product is taken as long because it
        // can exceed int; the division drops the fraction.
        attr.SetValue(targetType, add + (int)((long)value * (ratio + 1000) / 1000));
    }

    /// <summary>
    /// The container zeroes the target along with its parts, so the equation still holds.
    /// </summary>
    public void Reset()
    {
    }
}
