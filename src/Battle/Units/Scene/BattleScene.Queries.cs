/*
 * Answers lookups by scanning the scene's lists, which keep the order of joining, so results come
 * in the same order on each run. Dead units stay in AllEntitys, so lookups by id or type can
 * return them and callers must check IsDie. HasTargetType compares two units by camp and id alone.
 */
namespace Valley.Battle;

/// <summary>Finding units and areas.</summary>
public sealed partial class BattleScene
{
    private readonly List<BaseArea> _areasInReach = [];

    /// <summary>
    /// Init registers only red and blue, so ENeutral gives null.
    /// </summary>
    public BattleCamp? GetBattleCamp(ECamp camp) => _camps.TryGetValue(camp, out BattleCamp? found) ? found : null;

    public BaseEntity? GetEntityById(int entityId) => AllEntitys.Find(entity => entity.EntityId == entityId);

    /// <summary>For each command of each frame: it leaves no garbage behind.</summary>
    public HeroEntity? GetHeroEntityByServerId(int serverId)
    {
        foreach (HeroEntity hero in AllHeroEntities)
        {
            if (hero.ServerId == serverId) return hero;
        }

        return null;
    }

    public List<BaseEntity> GetEntitiesByUnitType(EUnitType[] types) => AllEntitys.FindAll(entity => types.Contains(entity.UnitType));

    public LivingUnits LivingWithin(SVector3 middle, int radius) => new(AllEntitys, middle, radius);

    public BaseArea? GetAreaById(int areaId) => _areas.Find(area => area.Id == areaId);

    public List<BaseArea> GetAreasByType(EAreaType type) => _areas.FindAll(area => area.AreaType == type);

    /// <summary>For each step of each hero: the list is valid until the next query.</summary>
    public List<BaseArea> GetAreaByRange(SVector3 pos, int radius)
    {
        // The list is one shared field: a caller that keeps the result, or queries again while
        // walking it, must copy it first.
        _areasInReach.Clear();
        foreach (BaseArea area in _areas)
        {
            if (area.IsIncludePoint(pos, radius)) _areasInReach.Add(area);
        }

        return _areasInReach;
    }

    /// <summary>
    /// Camps are compared for equality only, so to a red unit a neutral monster counts as
    /// EEnemyAll. EOurAll includes the reference itself, EOurUnit leaves it out, and an unlisted
    /// type matches nobody.
    /// </summary>
    public static bool HasTargetType(ETargetType targetType, BaseEntity target, BaseEntity reference) => targetType switch
    {
        ETargetType.ENone => true,
        ETargetType.ESelf => target.EntityId == reference.EntityId,
        ETargetType.EEnemyAll => target.Camp != reference.Camp,
        ETargetType.EOurAll => target.Camp == reference.Camp,
        ETargetType.EOurUnit => target.Camp == reference.Camp && target.EntityId != reference.EntityId,
        _ => false,
    };
}
