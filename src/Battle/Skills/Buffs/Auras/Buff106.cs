/*
 * Looks up the row to give once, in OnExecute, and adds it to the owner whenever the base class
 * calls OnPeriod.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Gives its owner another buff again and again.</summary>
[Buff((int)EBuffType.E106, Args = 2)]
public sealed class Buff106 : PeriodicBuff
{
    private Buffinfo? _buffInfo;

    protected override int Period => Args[0];

    public override void OnExecute()
    {
        // The row takes this buff's level; if it is null, AddBuff logs that and gives nothing.
        _buffInfo = GetChildRow(Args[1]);
        base.OnExecute();
    }

    protected override void OnPeriod() => BuffManager.instance.AddBuff(Owner, Owner, _buffInfo);
}
