/*
 * Answers for the general rules of a battle: landforms, props, common values, experience,
 * resurrection and novice data. Each getter asks its BattleTable, which reads the database on
 * first use and hands out copies. A key without a row and a list without rows are logged with the
 * text given here. A table added here must also join Tables, or Load won't read it ahead and Clear
 * won't forget it.
 */
using Valley.Foundation;

namespace Valley.Battle;

public static partial class TableBattleTool
{
    private static readonly BattleTable<Landform> _landforms = new(row => row.Id);

    private static readonly BattleTable<Prop> _props = new(row => row.Id);

    private static readonly BattleTable<Common> _commons = new(row => row.Id);

    /// <summary>
    /// The key is CostarQuantity, but the getter below hands out the whole list, which keeps even
    /// rows whose keys repeat.
    /// </summary>
    private static readonly BattleTable<Experienceallocation> _experienceAllocations = new(row => row.CostarQuantity);

    private static readonly BattleTable<Experiencelevel> _experienceLevels = new(row => row.LevelDifference);

    private static readonly BattleTable<Expkillpeople> _expKillPeople = new(row => row.Id);

    private static readonly BattleTable<Expautomatic> _expAutomatics = new(row => row.Id);

    private static readonly BattleTable<Resurrectionlevel> _resurrectionLevels = new(row => row.TimeOfLevel);

    private static readonly BattleTable<Resurrectiontime> _resurrectionTimes = new(row => row.Id);

    private static readonly BattleTable<Noviceresource> _noviceSources = new(row => row.Id);

    private static readonly BattleTable<Novice> _novices = new(row => row.Id);

    public static Landform? GetLandformDataById(int id) => _landforms.Find(id, "Landform 表里查无此 id= ");

    public static Prop? GetPropDataById(int id) => _props.Find(id, "Prop 表里查无此 Id= ");

    /// <summary>
    /// A missing row is logged and counts as 0, so a caller can't tell it from a row that holds 0.
    /// </summary>
    public static int GetCommonValue(int id) => (int)(_commons.Find(id, "Common 表里查无此 Id= ")?.Value ?? 0);

    public static List<Experienceallocation> GetExperienceAllocationTable() =>
        _experienceAllocations.GetAll("ExperienceAllocation 表没有数据");

    public static List<Experiencelevel> GetExperienceLevelTable() => _experienceLevels.GetAll("ExperienceLevel 表没有数据");

    public static List<Expkillpeople> GetExpKillPeopleTable() => _expKillPeople.GetAll("ExpKillPeople 表没有数据");

    public static List<Expautomatic> GetExpAutomaticTable() => _expAutomatics.GetAll("ExpAutomatic 表没有数据");

    /// <summary>
    /// The level must match exactly: with rows for 1 and 5, level 3 gives null and a log line, not
    /// the row of 1.
    /// </summary>
    public static Resurrectionlevel? GetResurrectionDataByHeroLevel(int level) =>
        _resurrectionLevels.Find(level, "ResurrectionLevel 表里查无此 TimeOfLevel= ");

    public static List<Resurrectiontime> GetResurrectionTimeTable() =>
        _resurrectionTimes.GetAll("ResurrectionTime 表没有数据");

    public static Noviceresource? GetNoviceSourceById(int id) => _noviceSources.Find(id, "NovicereSource 表里查无此 Id= ");

    public static List<Novice> GetNoviceTable() => _novices.GetAll("Novice 表没有数据");
}
