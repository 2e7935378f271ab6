using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A push. It ends with the move.</summary>
[Buff((int)EBuffType.EBeatBack)]
public sealed class BuffBeatBack : BaseBuff
{
    public override void OnExecute()
    {
        if (Owner.CanBeMove()) Push();
        base.OnExecute();
    }

    public override void OnEnd()
    {
        Owner.UnitMove.Stop();
        Owner.EntityView.EndMove(false, Owner.LogicPos);
        base.OnEnd();
    }

    private void Push()
    {
        var distance = Args[0];
        var time = BuffTime > 0 ? BuffTime : FrameSyncSys.LOGIC_FRAME_DELTA;
        var target = Owner.LogicPos + PushDirection() * distance / 1000;
        Owner.UnitMove.Move(target, CMath.Div(distance * 1000, time), false, EMoveType.EHurtMove);
        Listen(Owner.SignalSet.OnEndMoveSignal, EndMove);
    }

    /// <summary>Along the aim of the creator's cast, else away from the creator.</summary>
    private SVector3 PushDirection() =>
        Creater.UnitSkill.CurSkill is { } skill ? skill.AimDirection(skill.Angle) : (Owner.LogicPos - Creater.LogicPos).normalizedXz;

    private void EndMove(SVector3 place) => RemoveSelf();
}
