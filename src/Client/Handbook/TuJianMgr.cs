using Valley.Foundation;

namespace Valley.Client;

/// <summary>The skills of the battles: which there are, which the player has, and which of those are new to him.</summary>
public sealed class TuJianMgr : LobbyManager
{
    /// <summary>The badge of the window's first tab.</summary>
    public const string Badge = "initiative";

    private readonly List<Handbook> _rows = SqliteHelper.DB.GetTableRuntime().ToSearch<Handbook>();

    public TuJianMgr()
    {
        Hub.cupRewardMgr.SkillsUnlocked.AddListener(skills => New.Add(skills));
        // What came during an earlier visit is no longer new.
        Hub.PlayerEntered.AddListener(() => New.Forget(Unlock));
    }

    /// <summary>The tabs of the window.</summary>
    public enum Page
    {
        Active = 1,
        Passive = 2,
        Blueprint = 3,
    }

    public NewMarks New { get; } = new((Windows.TuJian, Badge), () => GameDataManager.Inst.LocalSetting.DataObj.newSkill);

    /// <summary>What the player can use comes first.</summary>
    public List<Handbook> PageOf(Page page) =>
        [.. _rows.Where(row => row.Showpage == (int)page).OrderByDescending(row => Unlock(row.SkillId)).ThenBy(row => row.Id)];

    public Handbook? handbook(int skillid) => skillid == 0 ? null : _rows.Find(row => row.SkillId == skillid);

    /// <summary>The trophies at which the skill comes; 0 for one that everybody has.</summary>
    public int SkillReleaseCupsNum(int skillid) => handbook(skillid)?.SkillReleaseCupsNum ?? 0;

    public bool Unlock(int skillid) => SkillReleaseCupsNum(skillid) == 0 || Hub.cupRewardMgr.IsSkillUnlock(skillid);
}

public sealed partial class UserNetData
{
    public TuJianMgr tuJianMgr => Get<TuJianMgr>();
}
