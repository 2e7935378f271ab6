/*
 * Looks up skills, buffs, reinforcements and the skills of pagodas. Where the id is the table's
 * key, Find answers from a dictionary; where another column decides, FindFirst or FindAll walks
 * the rows in the order they were read. Those scans log nothing themselves, so an empty list from
 * a filter is a normal answer, while GetAll reports an empty table.
 */
using Valley.Foundation;

namespace Valley.Battle;

public static partial class TableBattleTool
{
    private static readonly BattleTable<Skillinfo> _skills = new(row => row.Id);

    private static readonly BattleTable<Buffinfo> _buffs = new(row => row.Id);

    private static readonly BattleTable<Buffstateinfo> _buffStates = new(row => row.Id);

    private static readonly BattleTable<Skillbattleground> _battleGrounds = new(row => row.Id);

    private static readonly BattleTable<Skillinitiative> _initiatives = new(row => row.Id);

    private static readonly BattleTable<Skillreinforce> _reinforces = new(row => row.Id);

    /// <summary>
    /// GetSkillInitiativeDefaultList filters this table on other columns and returns SkillId, not
    /// the Id that is the key here.
    /// </summary>
    private static readonly BattleTable<Handbook> _handbooks = new(row => row.Id);

    private static readonly BattleTable<Skillpagoda> _skillPagodas = new(row => row.Id);

    public static Skillinfo? GetSkillInfoDataById(int skillId) => _skills.Find(skillId, "SkillInfo 表里查无此 id= ");

    public static Buffinfo? GetBuffInfoDataById(int buffId) => _buffs.Find(buffId, "BuffInfo 表里查无此 id= ");

    public static List<Buffstateinfo> GetBuffStateList() => _buffStates.GetAll("BuffStateInfo 表没有数据");

    public static Skillbattleground? GetSkillBattleGroundById(int battlegroundId) =>
        _battleGrounds.Find(battlegroundId, "SkillBattleground 表里查无此 id= ");

    /// <summary>Passive skills of one <see cref="EClassify"/>.</summary>
    public static List<Skillbattleground> GetSkillBattleGroundByClassify(int classify) =>
        _battleGrounds.FindAll(row => row.Variety == classify);

    public static List<Skillinitiative> GetSkillInitiativeList() => _initiatives.GetAll("SkillInitiative 表没有数据");

    /// <summary>The battle skills that every player may be offered.</summary>
    public static List<int> GetSkillInitiativeDefaultList() =>
        _handbooks.FindAll(row => row.Showpage == 1 && row.SkillReleaseCupsNum <= 0).ConvertAll(row => row.SkillId);

    /// <summary>
    /// The argument is compared with the Skill column, not with the key: for 7, a row with Id 3 and
    /// Skill 7 is found, one with Id 7 and Skill 9 is not.
    /// </summary>
    public static Skillinitiative? GetSkillInitiativeBySkillId(int skillId)
    {
        // If several rows name the same skill, the one read first wins.
        Skillinitiative? row = _initiatives.FindFirst(row => row.Skill == skillId);
        // FindFirst returns null without a word, so the fault of the table has to be logged here.
        if (row is null) Log.Error($"[策划]: SkillInitiative 表里无此 Skill={skillId}");
        return row;
    }

    /// <summary>The reinforcements of one battle skill.</summary>
    public static List<Skillreinforce> GetSkillReinforceByClassify(int skillId) =>
        _reinforces.FindAll(row => row.Genera == skillId);

    public static Skillpagoda? GetSkillPagodaDataById(int id) => _skillPagodas.Find(id, "SkillPagoda 表里查无此 Id= ");

    public static List<Skillpagoda> GetSkillPagodaList() => _skillPagodas.GetAll("SkillPagoda 表没有数据");
}
