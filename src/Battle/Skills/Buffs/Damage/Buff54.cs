/*
 * Adds Args[1] to the owner's Exp each time the PeriodicBuff timer reaches Args[0] ms.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Experience again and again.</summary>
[Buff((int)EBuffType.E54, Args = 2)]
public sealed class Buff54 : PeriodicBuff
{
    /// <summary>
    /// Compares the experience of one period only; how long the periods are doesn't count.
    /// </summary>
    public override bool MaxEffect(Buffinfo buffInfo) => IsWeaker(Args[1], buffInfo.BuffArgs[1]);

    protected override int Period => Args[0];

    protected override void OnPeriod()
    {
        Owner.UnitAttr.SetValue(EAttrType.Exp, Owner.UnitAttr.GetValue(EAttrType.Exp) + Args[1]);
        if (BDebug.IsOn(LogType.UI)) BDebug.Log($"{BuffId}, 每{Args[0]}ms, 获取{Args[1]}经验值", LogType.UI);
    }
}
