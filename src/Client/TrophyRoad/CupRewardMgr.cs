/*
 * Keeps which season rewards the player has claimed and which skills they brought, and decides
 * which can be claimed now. Enter fills this state from the login message, and later only a claim
 * the server accepts adds to it. The red dot is counted afresh when trophies change, when the
 * player has entered and after each accepted claim.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The rewards along the trophies of a season.</summary>
public sealed class CupRewardMgr : LobbyManager
{
    private readonly HashSet<int> _seasonAward = [];

    public CupRewardMgr()
    {
        Hub.redPointMgr.RegisterRedPoint(Windows.CupReward);
        Hub.personalDateMgr.TrophiesChanged.AddListener(SetRemind);
        Hub.PlayerEntered.AddListener(SetRemind);
    }

    public LobbySignal<List<int>> SkillsUnlocked { get; } = new();

    /// <summary>The skills that came with rewards.</summary>
    public List<int> unlockSkill { get; } = [];

    /// <summary>By their trophies.</summary>
    public List<Cupreward> GetCupRewardList { get; } = [.. SqliteHelper.DB.GetTable<Cupreward>().OrderBy(row => row.Cuprewardscore)];

    /// <summary>
    /// On the same clock as GetStampServerTime. ResetData leaves it alone; Enter overwrites it.
    /// </summary>
    public int seasonEndTime { get; private set; }

    private static int SeasonTrophy => Hub.personalDateMgr.personalDateInfo.seasonTrophy;

    public override void ResetData()
    {
        _seasonAward.Clear();
        unlockSkill.Clear();
    }

    public bool IsRewardGetByID(int id) => _seasonAward.Contains(id);

    public bool CanGetReward(int id) => GetCupRewardList.Exists(row => row.Id == id && CanGet(row));

    public bool IsSkillUnlock(int skillID) => unlockSkill.Contains(skillID);

    /// <summary>Seconds until the season ends, below 0 when it is over.</summary>
    public long GetRemainTime() => seasonEndTime - Hub.mUserInfo.GetStampServerTime();

    /// <summary>Where the player wants to look: the first reward that waits for him, else the next one, else the last.</summary>
    public int GetFocus()
    {
        int waiting = GetCupRewardList.FindIndex(CanGet);
        // Relies on the list's order by score. With scores 100, 200, 300 and 250 trophies, the
        // first two claimed, this gives index 2. An empty list ends in -1.
        int next = GetCupRewardList.FindIndex(row => row.Cuprewardscore >= SeasonTrophy);
        return waiting >= 0 ? waiting : next >= 0 ? next : GetCupRewardList.Count - 1;
    }

    public void ReqGetCupReward(int id, Action? callback = null) => Gateway.Request<s2c_info_role_getCupReward>(
        new c2s_info_role_getCupReward { Id = id }, reply =>
        {
            if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
            _seasonAward.Add(id);
            UnlockSkills(GetCupRewardList.Find(row => row.Id == id)?.RewardSkill ?? []);
            // The claim is already recorded here, so a view redrawn by the callback shows it as
            // taken. A refused claim never gets this far.
            callback?.Invoke();
            SetRemind();
        });

    private bool CanGet(Cupreward row) => SeasonTrophy >= row.Cuprewardscore && !IsRewardGetByID(row.Id);

    private void UnlockSkills(List<int> skills)
    {
        // Also true for an empty list, so a reward without skills sends no signal.
        if (skills.TrueForAll(IsSkillUnlock)) return;
        // Except drops known skills and repeats: with 1 and 2 known, 2, 3, 3 adds only 3. The
        // signal still carries the reward's whole list.
        unlockSkill.AddRange(skills.Except(unlockSkill).ToArray());
        SkillsUnlocked.Dispatch(skills);
    }

    public override void Enter(s2c_connector_main_enter entry)
    {
        // Without this, entering again would mix the old claims with the new and list skills
        // twice.
        ResetData();
        roleInfo role = entry.Role;
        _seasonAward.UnionWith(BitTool.GetFlags(role.SeasonAward));
        unlockSkill.AddRange(role.UnlockedSkill);
        seasonEndTime = role.SeasonEndTime;
    }

    private void SetRemind() => Hub.redPointMgr.SetRedPointNum(Windows.CupReward, GetCupRewardList.Count(CanGet));
}

public sealed partial class UserNetData
{
    public CupRewardMgr cupRewardMgr => Get<CupRewardMgr>();
}
