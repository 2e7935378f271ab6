using Valley.Foundation;

namespace Valley.Battle;

public static partial class TableBattleTool
{
    private static readonly BattleTable<Landform> Landforms = new(row => row.Id);

    private static readonly BattleTable<Prop> Props = new(row => row.Id);

    private static readonly BattleTable<Common> Commons = new(row => row.Id);

    private static readonly BattleTable<Experienceallocation> ExperienceAllocations = new(row => row.CostarQuantity);

    private static readonly BattleTable<Experiencelevel> ExperienceLevels = new(row => row.LevelDifference);

    private static readonly BattleTable<Expkillpeople> ExpKillPeople = new(row => row.Id);

    private static readonly BattleTable<Expautomatic> ExpAutomatics = new(row => row.Id);

    private static readonly BattleTable<Resurrectionlevel> ResurrectionLevels = new(row => row.TimeOfLevel);

    private static readonly BattleTable<Resurrectiontime> ResurrectionTimes = new(row => row.Id);

    private static readonly BattleTable<Noviceresource> NoviceSources = new(row => row.Id);

    private static readonly BattleTable<Novice> Novices = new(row => row.Id);

    public static Landform? GetLandformDataById(int id) => Landforms.Find(id, "Landform 表里查无此 id= ");

    public static Prop? GetPropDataById(int id) => Props.Find(id, "Prop 表里查无此 Id= ");

    public static int GetCommonValue(int id) => (int)(Commons.Find(id, "Common 表里查无此 Id= ")?.Value ?? 0);

    public static List<Experienceallocation> GetExperienceAllocationTable() =>
        ExperienceAllocations.GetAll("ExperienceAllocation 表没有数据");

    public static List<Experiencelevel> GetExperienceLevelTable() => ExperienceLevels.GetAll("ExperienceLevel 表没有数据");

    public static List<Expkillpeople> GetExpKillPeopleTable() => ExpKillPeople.GetAll("ExpKillPeople 表没有数据");

    public static List<Expautomatic> GetExpAutomaticTable() => ExpAutomatics.GetAll("ExpAutomatic 表没有数据");

    public static Resurrectionlevel? GetResurrectionDataByHeroLevel(int level) =>
        ResurrectionLevels.Find(level, "ResurrectionLevel 表里查无此 TimeOfLevel= ");

    public static List<Resurrectiontime> GetResurrectionTimeTable() =>
        ResurrectionTimes.GetAll("ResurrectionTime 表没有数据");

    public static List<Noviceresource> GetNoviceSourceTable() => NoviceSources.GetAll("NovicereSource 表没有数据");

    public static Noviceresource? GetNoviceSourceById(int id) => NoviceSources.Find(id, "NovicereSource 表里查无此 Id= ");

    public static List<Novice> GetNoviceTable() => Novices.GetAll("Novice 表没有数据");
}
