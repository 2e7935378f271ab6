using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Its owner walks the other way than it is steered.</summary>
[Buff((int)EBuffType.E119)]
public sealed class Buff119 : BaseBuff
{
    public override void OnExecute()
    {
        Owner.SignalSet.OnSetMoveDirSignal.AddListener(TurnBack);
        base.OnExecute();
    }

    public override void OnEnd()
    {
        Owner.SignalSet.OnSetMoveDirSignal.RemoveListener(TurnBack);
        base.OnEnd();
    }

    private static void TurnBack(MoveData move) => move.Arg1 += 180;
}
