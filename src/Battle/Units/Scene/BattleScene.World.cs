/*
 * Walks the map elements once, and Create sorts each by its tile type into a unit, an area or
 * nothing. Units are built through EntityFactory with attributes from the monster table, areas
 * through AreaManager. The camps must exist before InitWorld runs, because AddArea looks up the
 * camp of a born area and silently skips a missing one.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>From the elements of the map file to units and areas, in the order of the file.</summary>
public sealed partial class BattleScene
{
    public void InitWorld(MapData mapData)
    {
        foreach (ElementItemData element in mapData.ElementsDataList)
        {
            // Caught per element, so one bad entry costs only itself and the rest of the map is
            // still built.
            try
            {
                Create(element);
            }
            catch (Exception fault)
            {
                Log.Error($"[策划]: map element {element.UId} ({element.ElementTileType}) is left out", fault);
            }
        }
    }

    private void Create(ElementItemData element)
    {
        // The two mappings share no tile type, so an element yields one unit or one area at most.
        // EPortal, for example, gives ENone here and EAreaType.EPortal below.
        EUnitType unit = GetUnitType(element.ElementTileType);
        if (unit != EUnitType.ENone) CreateUnit(element, unit);

        EAreaType area = GetAreaType(element.ElementTileType);
        if (area != EAreaType.ENone) CreateArea(element, area);
    }

    private static EUnitType GetUnitType(ETileType tile) => tile switch
    {
        ETileType.EBase => EUnitType.EBase,
        ETileType.EDefTower => EUnitType.ETower,
        ETileType.EAtkTower => EUnitType.EAtkTower,
        ETileType.ENeutralGuard => EUnitType.EGuard,
        _ => EUnitType.ENone,
    };

    private static EAreaType GetAreaType(ETileType tile) => tile switch
    {
        ETileType.EBorn => EAreaType.EBorn,
        ETileType.EWild => EAreaType.EWildBorn,
        ETileType.EProp => EAreaType.EProp1,
        ETileType.EGrass => EAreaType.EGrass,
        ETileType.EMachine => EAreaType.EMachine,
        ETileType.EScarecrow => EAreaType.EScarecrowBorn,
        ETileType.EDrawingBorn => EAreaType.EPaper,
        ETileType.EFireTrap or ETileType.EWallThornTrap or ETileType.ESpikeTrap or ETileType.ERockfall => EAreaType.EPitFall1,
        ETileType.EPortal => EAreaType.EPortal,
        ETileType.EAirWall => EAreaType.EAirWall,
        _ => EAreaType.ENone,
    };

    private static void CreateUnit(ElementItemData element, EUnitType type)
    {
        // Without a row in the attribute table there is no unit, and nothing is logged.
        if (TableBattleTool.GetMonsterAttributeById(element.LogicID) is not { } row) return;

        AttrData data = AttrData.Of(row);
        // Only guards take their return time from the row here, and they are neutral whatever camp
        // the map file names.
        if (type == EUnitType.EGuard) data.RebornTime = row.RebornTime;
        ECamp camp = type == EUnitType.EGuard ? ECamp.ENeutral : element.Camp;
        BaseEntity unit = EntityFactory.CreateEntity(
            PvpTool.GenerateUnitId(), element.Model, type, camp, element.Anchor, element.Forward, data);

        // Attack towers rise only when their camp has taken the capture point.
        if (type == EUnitType.EAtkTower) unit.SetDie(true);
    }

    private void CreateArea(ElementItemData element, EAreaType type)
    {
        // Other areas become neutral even if the element carries a camp.
        bool hasCamp = type is EAreaType.EBorn or EAreaType.EMachine or EAreaType.EPaper;
        BaseArea? area = AreaManager.Inst.CreateArea(element.Model, element.UId, type, hasCamp ? element.Camp : ECamp.ENeutral,
            element.Anchor, element.Forward, element.SpositionInfo, element.LogicID);

        // Born areas of monsters have done all they do when they are made.
        if (area is null || type is EAreaType.EWildBorn or EAreaType.EScarecrowBorn) return;

        // An air wall receives its element before it is enabled and joins the scene.
        if (type == EAreaType.EAirWall) area.SetData(element);
        // Machines start disabled; other areas that get this far are enabled at once.
        area.SetEnable(type != EAreaType.EMachine);
        // From here on the area is ticked, and a born area becomes known to its camp.
        AddArea(area);
        if (type == EAreaType.EMachine) BlockCore(element);
    }

    private void BlockCore(ElementItemData machine)
    {
        // An element without a cell list blocks nothing.
        foreach (CellData cell in machine.CellList ?? [])
        {
            // Cells for which the map returns null are passed over.
            if (BattleMap[cell.x, cell.z] is { } place) place.mFlagValue = 1;
        }
    }
}
