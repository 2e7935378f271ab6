namespace Valley.Battle;

public static class BattleSceneAreas
{
    extension(BattleScene scene)
    {
        /// <summary>The capture point, if the map has one.</summary>
        public AreaMachine? FindMachine() => scene.GetAreasByType(EAreaType.EMachine).FirstOrDefault() as AreaMachine;
    }
}
