/*
 * Follows one skill through the handbook: locked at first, then gained from cup rewards, moved up
 * on its page, and marked as new until it is seen.
 */
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class HandbookTests : LobbyTest
{
    private const int Skill = 10003;

    private static TuJianMgr Handbook => Hub.tuJianMgr;

    [Fact]
    public void A_skill_from_a_reward_moves_up_and_is_new_until_it_is_seen()
    {
        Assert.False(Handbook.Unlock(Skill));
        int before = PlaceOf(Skill);
        // Claims every cup reward that contains the skill, so the test does not depend on a
        // particular row of the table.
        foreach (int reward in Hub.cupRewardMgr.GetCupRewardList.Where(row => row.RewardSkill.Contains(Skill)).Select(row => row.Id))
            Hub.cupRewardMgr.ReqGetCupReward(reward);
        Assert.True(Handbook.Unlock(Skill));
        Assert.True(PlaceOf(Skill) < before);
        Assert.Equal((true, 1), (Handbook.New.Has(Skill), Badge));
        // Seeing the skill removes only the mark and with it the badge.
        Handbook.New.MarkSeen(Skill);
        Assert.Equal(0, Badge);
    }

    private static int Badge => Hub.redPointMgr.GetRedPointNum((Windows.TuJian, TuJianMgr.Badge));

    private static int PlaceOf(int skill) => Handbook.PageOf(TuJianMgr.Page.Active).FindIndex(row => row.SkillId == skill);
}
