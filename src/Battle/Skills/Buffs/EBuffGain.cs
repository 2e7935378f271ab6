/*
 * Tells gains from reductions, so that UnitBuff.GetBuffList can select by it.
 */
namespace Valley.Battle;

public enum EBuffGain
{
    EReduction = 0,
    EGain = 1,
}
