using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A push. It ends with the move.</summary>
[Buff((int)EBuffType.EBeatBack, Args = 1)]
public sealed class BuffBeatBack : BaseBuff
{
    private int _push;

    /// <summary>The owner loses control first: that ends his own way and leaves the push alone.</summary>
    public override void OnExecute()
    {
        base.OnExecute();
        if (!IsEnd && Owner.CanBeMove()) Push();
    }

    public override void OnEnd()
    {
        Owner.UnitMove.Stop(_push);
        Owner.EntityView.EndMove(false, Owner.LogicPos);
        base.OnEnd();
    }

    private void Push()
    {
        int distance = Args[0];
        int time = BuffTime > 0 ? BuffTime : FrameSyncSys.LOGIC_FRAME_DELTA;
        SVector3 target = Owner.LogicPos + PushDirection() * distance / 1000;
        if (Owner.UnitMove.Move(target, CMath.Div(distance * 1000, time), false, EMoveType.EHurtMove, RemoveSelf)) _push = Owner.UnitMove.CurMove;
    }

    /// <summary>Along the aim of the creator's cast, else away from the creator.</summary>
    private SVector3 PushDirection() =>
        Creater.UnitSkill.CurSkill is { } skill ? skill.AimDirection(skill.Angle) : (Owner.LogicPos - Creater.LogicPos).normalizedXz;
}
