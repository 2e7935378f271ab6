namespace Valley.Interface;

/// <summary>The phases of the lobby. Those of the battles have no screen of their own.</summary>
public enum ScreenViewTag
{
    Logo = 0,
    Login = 1,
    Main = 2,
    CreateRole = 3,
    NewBattle = 4,
    DungeonBattle = 5,
    PlotBattle = 6,
    ArenaBattle = 7,
}
