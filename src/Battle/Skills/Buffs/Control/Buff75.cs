using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Pulls its owner three metres toward the creator.</summary>
[Buff((int)EBuffType.E75)]
public sealed class Buff75 : BaseBuff
{
    private const int Speed = 8000;

    public override void OnExecute()
    {
        base.OnExecute();
        SVector3 direction = (Creater.LogicPos - Owner.LogicPos).normalizedXz;
        Owner.UnitMove.Move(Owner.LogicPos + direction * 3, Speed, false, EMoveType.EHurtMove, OnEndMove);
    }

    /// <summary>The last step may come after the buff's time.</summary>
    private void OnEndMove()
    {
        Owner.EntityView.EndMove(false, Owner.LogicPos);
        RemoveSelf();
    }
}
