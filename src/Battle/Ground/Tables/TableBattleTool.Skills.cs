using Valley.Foundation;

namespace Valley.Battle;

public static partial class TableBattleTool
{
    private static readonly BattleTable<Skillinfo> Skills = new(row => row.Id);

    private static readonly BattleTable<Buffinfo> Buffs = new(row => row.Id);

    private static readonly BattleTable<Buffstateinfo> BuffStates = new(row => row.Id);

    private static readonly BattleTable<Skillbattleground> BattleGrounds = new(row => row.Id);

    private static readonly BattleTable<Skillinitiative> Initiatives = new(row => row.Id);

    private static readonly BattleTable<Skillreinforce> Reinforces = new(row => row.Id);

    private static readonly BattleTable<Handbook> Handbooks = new(row => row.Id);

    private static readonly BattleTable<Skillpagoda> SkillPagodas = new(row => row.Id);

    public static Skillinfo? GetSkillInfoDataById(int skillId) => Skills.Find(skillId, "SkillInfo 表里查无此 id= ");

    public static Buffinfo? GetBuffInfoDataById(int buffId) => Buffs.Find(buffId, "BuffInfo 表里查无此 id= ");

    public static Buffstateinfo? GetBuffStateInfo(int buffType) => BuffStates.Find(buffType);

    public static List<Buffstateinfo> GetBuffStateList() => BuffStates.GetAll("BuffStateInfo 表没有数据");

    public static Skillbattleground? GetSkillBattleGroundById(int battlegroundId) =>
        BattleGrounds.Find(battlegroundId, "SkillBattleground 表里查无此 id= ");

    /// <summary>Passive skills of one <see cref="EClassify"/>.</summary>
    public static List<Skillbattleground> GetSkillBattleGroundByClassify(int classify) =>
        BattleGrounds.FindAll(row => row.Variety == classify);

    public static List<Skillinitiative> GetSkillInitiativeList() => Initiatives.GetAll("SkillInitiative 表没有数据");

    /// <summary>The battle skills that every player may be offered.</summary>
    public static List<int> GetSkillInitiativeDefaultList() =>
        Handbooks.FindAll(row => row.Showpage == 1 && row.SkillReleaseCupsNum <= 0).ConvertAll(row => row.SkillId);

    public static Skillinitiative? GetSkillInitiativeById(int initiativeId) =>
        Initiatives.Find(initiativeId, "SkillInitiative 表里查无此 id= ");

    public static Skillinitiative? GetSkillInitiativeBySkillId(int skillId)
    {
        Skillinitiative? row = Initiatives.FindFirst(row => row.Skill == skillId);
        if (row is null) Log.Error($"[策划]: SkillInitiative 表里无此 Skill={skillId}");
        return row;
    }

    public static Skillreinforce? GetSkillReinforceById(int reinforceId) =>
        Reinforces.Find(reinforceId, "SkillReinforce 表里查无此 id= ");

    /// <summary>The reinforcements of one battle skill.</summary>
    public static List<Skillreinforce> GetSkillReinforceByClassify(int skillId) =>
        Reinforces.FindAll(row => row.Genera == skillId);

    public static Skillpagoda? GetSkillPagodaDataById(int id) => SkillPagodas.Find(id, "SkillPagoda 表里查无此 Id= ");

    public static List<Skillpagoda> GetSkillPagodaList() => SkillPagodas.GetAll("SkillPagoda 表没有数据");
}
