namespace Valley.Battle;

/// <summary>What all walking states do alike.</summary>
internal static class Walk
{
    /// <summary>Scales the walk of the model to the unit's speed and returns that speed, mm a second.</summary>
    public static int ShowSpeed(BaseEntity unit)
    {
        int speed = unit.UnitAttr.GetValue(EAttrType.MoveSpeed);
        int normal = unit.UnitAttr.GetValue(EAttrType.MoveSpeedBase);
        if (normal > 0) unit.EntityView.SetParameters(Motions.MoveSpeed, CMath.Div(speed * 1000, normal));
        return speed;
    }

    /// <summary>Orders the unit along a path whose first point is where it stands. The answer is the number of the move, 0 for none.</summary>
    public static int Along(BaseEntity unit, List<SVector3> path, Action onEnd)
    {
        path.RemoveAt(0);
        unit.EntityView.SetAnimation(Motions.Run);
        return unit.UnitMove.Move(path, ShowSpeed(unit), true, EMoveType.ENormal, onEnd) ? unit.UnitMove.CurMove : 0;
    }

    /// <summary>Ends the move if it is still the unit's own.</summary>
    public static void Stop(BaseEntity unit, int move)
    {
        unit.UnitMove.Stop(move);
        unit.EntityView.EndMove(true, unit.LogicPos);
    }

    /// <summary>Whether the unit's normal attack reaches the target from where the unit stands.</summary>
    public static bool IsInAttackDistance(BaseEntity unit, BaseSkillCtrl attack, BaseEntity target) => target.Overlaps(unit.LogicPos, attack.SkillDistance);
}
