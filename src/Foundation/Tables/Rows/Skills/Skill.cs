namespace Valley.Foundation;

/// <summary>A skill table with columns like those of Skillinfo. The client does not read it.</summary>
public sealed record Skill : ITableRow
{
    public string sss { get; set; } = "";
    public int Id { get; set; }
    public int SkillName { get; set; }
    public int SkillDescribe { get; set; }
    public int SkillIcon { get; set; }
    public int SkillCooling { get; set; }
    public int SkillNature { get; set; }
    public int SkillUse { get; set; }
    public List<int> TargetType1 { get; set; } = [];
    public List<int> TargetType2 { get; set; } = [];
    public int SkillDistance { get; set; }
    public int SkillRange { get; set; }
    public int SkillPointRadius { get; set; }
    public int BulletType { get; set; }
    public int BulletNum { get; set; }
    public int BulletInterval { get; set; }
    public int BulletFlytime { get; set; }
    public int SkillActTotalTime { get; set; }
    public int SkillAtkTime { get; set; }
    public int SkillValue { get; set; }
    public int SkillMultiple { get; set; }
    public int LaunchEffect { get; set; }
    public int LaunchLocation { get; set; }
    public int BulletEffect { get; set; }
    public int BruiseEffect { get; set; }
    public int BruiseLocation { get; set; }
    public List<int> SkillExtra01 { get; set; } = [];
}
