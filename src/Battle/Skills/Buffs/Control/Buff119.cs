using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Its owner walks the other way than it is steered.</summary>
[Buff((int)EBuffType.E119)]
public sealed class Buff119 : BaseBuff
{
    public override void OnExecute()
    {
        Listen(Owner.SignalSet.OnSetMoveDirSignal, TurnBack);
        base.OnExecute();
    }

    private static void TurnBack(MoveData move) => move.Arg1 += 180;
}
