namespace Valley.Battle;

/// <summary>What all walking states do alike.</summary>
internal static class Walk
{
    /// <summary>Scales the walk of the model to the unit's speed and returns that speed, mm a second.</summary>
    public static int ShowSpeed(BaseEntity unit)
    {
        int speed = unit.UnitAttr.GetValue(EAttrType.MoveSpeed);
        int normal = unit.UnitAttr.GetValue(EAttrType.MoveSpeedBase);
        if (normal > 0) unit.EntityView.SetParameters("MoveSpeed", CMath.Div(speed * 1000, normal));
        return speed;
    }

    /// <summary>Orders the unit along a path whose first point is where it stands.</summary>
    public static void Along(BaseEntity unit, List<SVector3> path)
    {
        path.RemoveAt(0);
        unit.EntityView.SetAnimation("run");
        unit.UnitMove.Move(path, ShowSpeed(unit), true, EMoveType.ENormal);
    }

    public static void Stop(BaseEntity unit)
    {
        unit.UnitMove.Stop();
        unit.EntityView.EndMove(true, unit.LogicPos);
    }

    /// <summary>Whether the unit's normal attack reaches the target from where the unit stands.</summary>
    public static bool IsInAttackDistance(BaseEntity unit, BaseSkillCtrl attack, BaseEntity target) =>
        CPhysics.CheckCircleAndCircle(target.LogicPos, target.Radius, unit.LogicPos, attack.SkillDistance);
}
