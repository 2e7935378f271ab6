/*
 * Changes the owner's hit points each period by a flat Args[0] plus Args[1] thousandths of its
 * HpLimit.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Heals, or hurts, again and again.</summary>
[Buff((int)EBuffType.E115, Args = 2)]
public class Buff115 : PeriodicBuff
{
    /// <summary>
    /// The flat part outweighs the share: 50 and 20 compare as 50020.
    /// </summary>
    public override bool MaxEffect(Buffinfo buffInfo) =>
        IsWeaker(Args[0] * 1000L + Args[1], buffInfo.BuffArgs[0] * 1000L + buffInfo.BuffArgs[1]);

    protected override void OnPeriod() =>
        Change(Creater, Owner, Args[0] + Ratio.Of(Owner.UnitAttr.GetValue(EAttrType.HpLimit), Args[1]));
}
