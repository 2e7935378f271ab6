/*
 * Parts of the unit side of the battle: stored times, turning, speed, and searching or removing
 * entities of the scene. The searches share one test and walk AllEntitys in its order, so the
 * single search returns the earliest match and the other returns a list of all matches.
 */
namespace Valley.Battle;

public partial class ChangedContainer
{
    public virtual int GetLastTime(int key)
    {
        int index = Find(key);
        // A missing key reads as 0, just like a stored 0.
        return index < 0 ? 0 : _times[index];
    }
}

public abstract partial class BaseEntity
{
    /// <param name="type">Why the unit turns. No rule has ever asked for it.</param>
    public void SetForward(SVector3 forward, bool immediately, EForwardType type) => SetForward(forward, immediately);

    public bool CanForward(EForwardType type) => true;
}

public sealed partial class PetAvatar
{
    public int PetId => PetData.Id;
}

public sealed partial class UnitMove
{
    public void ChangeSpeed(int speed)
    {
        if (speed == _speed) return;

        _speed = speed;
        // A standing unit only stores the speed; the view is told when it is moving.
        if (_isMoving) TellView();
    }
}

public sealed partial class BattleScene
{
    public List<BaseEntity> GetEntityByTemplateId(int templateId) => AllEntitys.FindAll(entity => entity.TemplateId == templateId);

    public BaseEntity? FindTarget(BaseEntity entity, ETargetType targetType, int targetUnitType, Func<BaseEntity, bool>? filter = null) =>
        AllEntitys.Find(unit => IsTarget(unit, entity, targetType, targetUnitType, filter));

    public List<BaseEntity> FindAllTargets(BaseEntity entity, ETargetType targetType, int targetUnitType, Func<BaseEntity, bool>? filter = null) =>
        AllEntitys.FindAll(unit => IsTarget(unit, entity, targetType, targetUnitType, filter));

    /// <summary>
    /// Each bit of the unit's type must be in the mask: type 2 passes mask 6, as 2 &amp; 6 is 2,
    /// but fails mask 4. The filter runs last and sees only units that passed the other tests.
    /// </summary>
    private static bool IsTarget(
        BaseEntity unit, BaseEntity entity, ETargetType targetType, int targetUnitType, Func<BaseEntity, bool>? filter) =>
        ((int)unit.UnitType & targetUnitType) == (int)unit.UnitType
        && HasTargetType(targetType, unit, entity)
        && (filter is null || filter(unit));

    public void RemoveEntity(BaseEntity? entity)
    {
        if (entity is null) return;

        // The signal is dispatched while the entity is still in AllEntitys.
        SignalSet.RemoveEntitySignal.Dispatch(entity);
        AllEntitys.Remove(entity);
    }
}
