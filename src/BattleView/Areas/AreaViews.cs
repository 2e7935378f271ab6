using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Gives a picture to the areas that show something. They listen to their areas, which forget them at the end.</summary>
internal static class AreaViews
{
    public static void Bind()
    {
        if (BattleScene.instance.FindMachine() is { } machine) _ = new MachineView(machine, NodeOf(machine));
        foreach (BaseArea area in BattleScene.instance.GetAreasByType(EAreaType.EPaper)) _ = new PaperSpotView(area, NodeOf(area));
        foreach (BaseArea area in BattleScene.instance.GetAreasByType(EAreaType.EBorn)) ShowSpring(NodeOf(area), Sides.IsOwn(area.Camp));
        foreach (BaseArea area in BattleScene.instance.GetAreasByType(EAreaType.EAirWall)) ShowWall(area, NodeOf(area));
    }

    /// <summary>The object that the map has for the area; an empty one in its place when there is none.</summary>
    private static Node NodeOf(BaseArea area)
    {
        Node map = MobaGameSys.instance.MapRoot;
        return map.Find(area.Trans.Path ?? "") is { } found && found != map
            ? found
            : new Node($"{area.AreaType}", map) { Position = area.LogicPos.InMetres };
    }

    /// <summary>Each spring heals its own side and burns the other.</summary>
    private static void ShowSpring(Node spring, bool isOwn)
    {
        spring.Find("heals")?.Active = isOwn;
        spring.Find("burns")?.Active = !isOwn;
    }

    private static void ShowWall(BaseArea area, Node wall)
    {
        wall.Active = area.IsEnable;
        area.SignalSet.OnChangeAreaEnableSignal.AddListener(isThere => wall.Active = isThere);
    }
}
