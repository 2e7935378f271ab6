namespace Valley.Battle;

/// <summary>Finding units and areas.</summary>
public sealed partial class BattleScene
{
    private readonly List<BaseArea> _areaLst = [];

    public BattleCamp? GetBattleCamp(ECamp camp) => _dicBattleCamp.TryGetValue(camp, out BattleCamp? found) ? found : null;

    public BaseEntity? GetEntityById(int entityId)
    {
        foreach (BaseEntity entity in AllEntitys)
        {
            if (entity.EntityId == entityId) return entity;
        }

        return null;
    }

    public HeroEntity? GetHeroEntityByServerId(int serverId)
    {
        foreach (HeroEntity hero in AllHeroEntities)
        {
            if (hero.ServerId == serverId) return hero;
        }

        return null;
    }

    public List<BaseEntity> GetEntitiesByUnitType(EUnitType[] types)
    {
        List<BaseEntity> found = [];
        foreach (BaseEntity entity in AllEntitys)
        {
            foreach (EUnitType type in types)
            {
                if (entity.UnitType == type) found.Add(entity);
            }
        }

        return found;
    }

    public List<BaseEntity> GetEntityByTemplateId(int templateId)
    {
        List<BaseEntity> found = [];
        foreach (BaseEntity entity in AllEntitys)
        {
            if (entity.TemplateId == templateId) found.Add(entity);
        }

        return found;
    }

    public BaseArea? GetAreaById(int areaId)
    {
        foreach (BaseArea area in _lstArea)
        {
            if (area.Id == areaId) return area;
        }

        return null;
    }

    public List<BaseArea> GetAreasByType(EAreaType type)
    {
        List<BaseArea> found = [];
        foreach (BaseArea area in _lstArea)
        {
            if (area.AreaType == type) found.Add(area);
        }

        return found;
    }

    /// <summary>For each step of each hero: the list is valid until the next query.</summary>
    public List<BaseArea> GetAreaByRange(SVector3 pos, int radius)
    {
        _areaLst.Clear();
        foreach (BaseArea area in _lstArea)
        {
            if (area.IsIncludePoint(pos, radius)) _areaLst.Add(area);
        }

        return _areaLst;
    }

    public BaseEntity? FindTarget(BaseEntity entity, ETargetType targetType, int targetUnitType, Func<BaseEntity, bool>? filter = null)
    {
        foreach (BaseEntity unit in AllEntitys)
        {
            if (IsTarget(unit, entity, targetType, targetUnitType, filter)) return unit;
        }

        return null;
    }

    public List<BaseEntity> FindAllTargets(
        BaseEntity entity, ETargetType targetType, int targetUnitType, Func<BaseEntity, bool>? filter = null)
    {
        List<BaseEntity> found = [];
        foreach (BaseEntity unit in AllEntitys)
        {
            if (IsTarget(unit, entity, targetType, targetUnitType, filter)) found.Add(unit);
        }

        return found;
    }

    public static bool HasTargetType(ETargetType targetType, BaseEntity target, BaseEntity reference) => targetType switch
    {
        ETargetType.ENone => true,
        ETargetType.ESelf => target.EntityId == reference.EntityId,
        ETargetType.EEnemyAll => target.Camp != reference.Camp,
        ETargetType.EOurAll => target.Camp == reference.Camp,
        ETargetType.EOurUnit => target.Camp == reference.Camp && target.EntityId != reference.EntityId,
        _ => false,
    };

    private static bool IsTarget(
        BaseEntity unit, BaseEntity entity, ETargetType targetType, int targetUnitType, Func<BaseEntity, bool>? filter) =>
        ((int)unit.UnitType & targetUnitType) == (int)unit.UnitType
        && HasTargetType(targetType, unit, entity)
        && (filter is null || filter(unit));
}
