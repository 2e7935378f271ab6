using Valley.Foundation;

namespace Valley.Battle;

public static class BattleSceneAreas
{
    extension(BattleScene scene)
    {
        /// <summary>The capture point of the map; a map without one is named in the log.</summary>
        public AreaMachine? FindMachine()
        {
            foreach (BaseArea area in scene.GetAreasByType(EAreaType.EMachine))
            {
                if (area is AreaMachine machine) return machine;
            }

            Log.Error("MachineGameCore 没有找到机关地形!");
            return null;
        }
    }
}
