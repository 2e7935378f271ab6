namespace Valley.Battle;

/// <summary>Whether scripted heroes would go on fighting when a person of their side wants to give up.</summary>
public static class ScriptedHope
{
    private const int TowersBehind = 2;

    /// <summary>The base is half down and the other isn't, or the others have hardly lost a tower: three of four such battles are lost in the end.</summary>
    public static bool IsLost(ECamp camp)
    {
        if (BattleScene.instance.GetBattleCamp(camp) is not { } own || BattleScene.instance.GetBattleCamp(CampTool.GetEnemyCamp(camp)) is not { } others) return false;
        int life = LifeOfBase(own);
        return (life < 500 && life < LifeOfBase(others)) || CountTowers(own) + TowersBehind <= CountTowers(others);
    }

    private static int LifeOfBase(BattleCamp side) => side.MainTowerEntity is { } home ? ScriptedView.LifeOf(home) : 1000;

    private static int CountTowers(BattleCamp side) => side.TowerEntities.FindAll(static tower => !tower.IsDie).Count;
}
