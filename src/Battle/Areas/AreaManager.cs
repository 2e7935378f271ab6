/*
 * Builds an area from the class registered under the number of its type, and runs Init before
 * InitData so that a subclass reads its row with place, camp and bounds already set.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Makes the areas of a map from the classes that carry their tags.</summary>
public sealed class AreaManager : ManagerBase<AreaManager, AreaAttribute>
{
    public BaseArea? CreateArea(UnitModel root, int id, EAreaType type, ECamp camp, SVector3 pos, SVector3 forward,
        List<TerrainSpositionInfo>? bounds, int dataId)
    {
        if (GetClassData((int)type) is null)
        {
            Log.Error($"未实现的枚举地形:{type}");
            return null;
        }

        BaseArea? area = CreateInstance<BaseArea>((int)type);
        if (area is null) return null;
        // Init reads the list at once, so missing bounds become an empty list.
        area.Init(root, id, type, camp, pos, forward, bounds ?? []);
        area.InitData(dataId);
        return area;
    }
}
