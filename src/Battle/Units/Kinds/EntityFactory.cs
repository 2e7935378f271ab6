/*
 * Builds the object for a unit's kind, gives it a view, a place, a facing and attributes, and only
 * then adds it to the scene. The view comes before place and facing because the unit passes both
 * straight on to it.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Makes every unit of a battle but the natural one, and puts it into the world.</summary>
public static class EntityFactory
{
    public static BaseEntity CreateEntity(
        int nId, UnitModel model, EUnitType eUnitType, ECamp eCamp, SVector3 sPos, SVector3 sForward, AttrData attrData)
    {
        // A missing model is only logged; the unit is still built and added to the battle.
        if (model.IsNone)
        {
            Log.Error(
                $"模型加载为null, nId={nId}, EUnitType={eUnitType}, ECamp={eCamp}, TemplateId={attrData.TemplateId}");
        }

        BaseEntity entity = Construct(nId, eUnitType, eCamp, sPos, sForward);
        entity.SetEntityView(Stage.Art.CreateView(eUnitType, model));
        // For a hero this already runs the area and prop checks, before his attributes are filled.
        entity.SetLogicPos(sPos);
        entity.SetForward(sForward, true);
        entity.InitAttr(attrData);
        entity.EntityView.BindEntity(entity);
        BattleScene.instance.AddEntity(entity);
        return entity;
    }

    /// <summary>
    /// Takes exactly one kind: ENatual, ENone or a sum of kinds such as 3 throws.
    /// </summary>
    private static BaseEntity Construct(int id, EUnitType type, ECamp camp, SVector3 pos, SVector3 forward) => type switch
    {
        EUnitType.EHero => new HeroEntity(id, type, camp, pos, forward),
        EUnitType.EWild => new WildEntity(id, type, camp, pos, forward),
        EUnitType.EGuard => new GuardEntity(id, type, camp, pos, forward),
        EUnitType.ETower => new TowerEntity(id, type, camp, pos, forward),
        EUnitType.EBase => new MainBaseEntity(id, type, camp, pos, forward),
        EUnitType.EArtificialGun => new ArtificialGunEntity(id, type, camp, pos, forward),
        EUnitType.EAtkTower => new AtkTowerEntity(id, type, camp, pos, forward),
        EUnitType.EScarecrow => new ScarecrowEntity(id, type, camp, pos, forward),
        EUnitType.ESummon1 => new TotemEntity(id, type, camp, pos, forward),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "错误的单位类型, 不应出现"),
    };
}
