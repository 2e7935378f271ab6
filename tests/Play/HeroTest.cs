/*
 * Chooses a hero and raises him with pieces that a server command supplies, waiting for the
 * client's own data after each request.
 */
using Valley.Client;

namespace Valley.Tests.Play;

public sealed class HeroTest : OnlineTest
{
    private const int Hero = 1002;

    [Fact]
    public void A_player_chooses_a_hero_and_raises_him()
    {
        LogIn();
        ChooseHeroMgr heroes = Hub.ChooseHeroData;
        heroes.ReqSelectHero(Hero);
        RunUntil(() => heroes.m_HeroID == Hero);

        Assert.True(Server.Command(Hub.mUserInfo.Uid, $"addheropiece {Hero} 100"));
        RunUntil(() => heroes.CanUpgradeHero(Hero));
        long gold = Hub.mUserInfo.Gold;
        heroes.ReqUpgradeHero(Hero);
        // Level, pieces and gold must all show the upgrade, which costs both.
        RunUntil(() => heroes.GetHeroInfoByID(Hero) is { level: 2, frg: < 100 } && Hub.mUserInfo.Gold < gold);
    }
}
