/*
 * InitWorld walks the map's elements and Create turns each tile type into a unit, an area or a
 * machine. Units get their attributes from a table row and come from EntityFactory; areas come
 * from MakeArea, and CreateArea and CreateMachine also register them with AddArea. Bases, towers,
 * birth and paper areas and machines take the camp of their element, the others are neutral.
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
            // Caught for each element by itself: one that fails is logged, and those after it are
            // still created.
            try
            {
                Create(element);
            }
            catch (Exception fault)
            {
                Log.Error($"[策划]: map element {element.UId} ({element.ElementTileType}): {fault}");
            }
        }
    }

    private void Create(ElementItemData element)
    {
        // A tile type without a case creates nothing and logs nothing.
        switch (element.ElementTileType)
        {
            case ETileType.EBase:
                CreateUnit(element, EUnitType.EBase, element.Camp);
                break;
            case ETileType.EDefTower:
                CreateUnit(element, EUnitType.ETower, element.Camp);
                break;
            case ETileType.EAtkTower:
                // An attack tower starts out dead; the call is skipped when no unit was made.
                CreateUnit(element, EUnitType.EAtkTower, element.Camp)?.SetDie(true);
                break;
            case ETileType.ENeutralGuard:
                CreateUnit(element, EUnitType.EGuard, ECamp.ENeutral);
                break;
            case ETileType.EBorn:
                CreateArea(element, EAreaType.EBorn, element.Camp);
                break;
            case ETileType.EDrawingBorn:
                CreateArea(element, EAreaType.EPaper, element.Camp);
                break;
            case ETileType.EProp:
                CreateArea(element, EAreaType.EProp1, ECamp.ENeutral);
                break;
            case ETileType.EGrass:
                CreateArea(element, EAreaType.EGrass, ECamp.ENeutral);
                break;
            case ETileType.EFireTrap or ETileType.EWallThornTrap or ETileType.ESpikeTrap or ETileType.ERockfall:
                CreateArea(element, EAreaType.EPitFall1, ECamp.ENeutral);
                break;
            case ETileType.EPortal:
                CreateArea(element, EAreaType.EPortal, ECamp.ENeutral);
                break;
            case ETileType.EAirWall:
                CreateArea(element, EAreaType.EAirWall, ECamp.ENeutral);
                break;
            case ETileType.EMachine:
                CreateMachine(element);
                break;
            case ETileType.EWild:
                // Goes to MakeArea directly: this area, like the scarecrow's below, stays disabled
                // and is not passed to AddArea.
                MakeArea(element, EAreaType.EWildBorn, ECamp.ENeutral)?.SetEnable(false);
                break;
            case ETileType.EScarecrow:
                MakeArea(element, EAreaType.EScarecrowBorn, ECamp.ENeutral)?.SetEnable(false);
                break;
        }
    }

    private static BaseEntity? CreateUnit(ElementItemData element, EUnitType type, ECamp camp)
    {
        // An unknown LogicID yields no unit and no log entry, so callers must expect null.
        if (TableBattleTool.GetMonsterAttributeById(element.LogicID) is not { } row) return null;

        AttrData data = AttrData.Of(row);
        // Only a guard has its rebirth time copied from the row here; other types keep what
        // AttrData.Of gives.
        if (type == EUnitType.EGuard) data.RebornTime = row.RebornTime;
        return EntityFactory.CreateEntity(
            PvpTool.GenerateUnitId(), element.Model, type, camp, element.Anchor, element.Forward, data);
    }

    private void CreateArea(ElementItemData element, EAreaType type, ECamp camp)
    {
        if (MakeArea(element, type, camp) is not { } area) return;

        // Comes before SetEnable, so an air wall has the data of its element when it is switched
        // on.
        if (type == EAreaType.EAirWall) area.SetData(element);
        area.SetEnable(true);
        AddArea(area);
    }

    private void CreateMachine(ElementItemData element)
    {
        if (MakeArea(element, EAreaType.EMachine, element.Camp) is not { } area) return;

        // Registered like other areas, but switched off at first.
        area.SetEnable(false);
        AddArea(area);
        // A missing cell list counts as empty, and a cell for which BattleMap gives null is passed
        // over; only the others are flagged.
        foreach (CellData cell in element.CellList ?? [])
        {
            if (BattleMap[cell.x, cell.z] is { } place) place.mFlagValue = 1;
        }
    }

    private static BaseArea? MakeArea(ElementItemData element, EAreaType type, ECamp camp) => AreaManager.Inst.CreateArea(
        element.Model, element.UId, type, camp, element.Anchor, element.Forward, element.SpositionInfo, element.LogicID);
}
