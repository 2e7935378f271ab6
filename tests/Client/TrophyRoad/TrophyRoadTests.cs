using CsMsg;
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class TrophyRoadTests : LobbyTest
{
    private const int SkillReward = 2;

    private static CupRewardMgr Road => Hub.cupRewardMgr;

    private static int Badge => Hub.redPointMgr.GetRedPointNum(Windows.CupReward);

    [Fact]
    public void New_trophies_bring_new_rewards()
    {
        Enter(new roleInfo { Score = 99, SeasonAward = { 0b10 } });
        Assert.Equal((0, 1), (Badge, Road.GetFocus()));
        Hub.Pushes.Run(new s2c_onWinInfo { Score = 300 });
        Assert.Equal((4, 1), (Badge, Road.GetFocus()));
    }

    [Fact]
    public void A_skill_is_learned_once()
    {
        Enter(new roleInfo { Score = 100 });
        int learned = 0;
        Road.SkillsUnlocked.AddListener(() => learned++);
        Road.ReqGetCupReward(SkillReward);
        Assert.Equal((1, 1, false, 1), (learned, Road.unlockSkill.Count, Road.CanGetReward(SkillReward), Badge));
        Enter(new roleInfo { Score = 100, UnlockedSkill = { Road.unlockSkill[0] } });
        Road.ReqGetCupReward(SkillReward);
        Assert.Equal((1, 1), (learned, Road.unlockSkill.Count));
    }
}
