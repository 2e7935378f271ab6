/*
 * Checks the player's heroes as the server's pushes change them: trials, upgrades, proficiency,
 * marks for new things, the selection and the quick chat. Own gives the player a hero by the same
 * push the server would send, and further pushes add fragments, gold, emotes or skins. Results are
 * read from Heroes or, through Badge, from the hero's branch of the badge tree.
 */
using CsMsg;
using Valley.Client;
using Valley.Foundation;
using static CsMsg.s2c_onAddTimeLimitItem.Types;

namespace Valley.Tests.Client;

public sealed class HeroRosterTests : LobbyTest
{
    private const int Hero = 1002, Skin = 202, Emote = 112001;

    private static ChooseHeroMgr Heroes => Hub.ChooseHeroData;

    private static int Now => Hub.mUserInfo.GetStampServerTime();

    [Fact]
    public void A_trial_ends_after_its_last_second()
    {
        // Hero and skin get limits of their own, so that each can run out without the other.
        Own(new roleInfo.Types.heroInfo { HeroId = Hero, Skins = { Skin }, TimeLimit = Now + 60 });
        Hub.Pushes.Run(new s2c_onAddTimeLimitItem { T = E_timeLimitItem.HeroSkin, Id = Skin, Time = Now + 60 });
        // The same id for a pet's skin, long expired: it must not end the trial of the hero's
        // skin.
        Hub.Pushes.Run(new s2c_onAddTimeLimitItem { T = E_timeLimitItem.PetSkin, Id = Skin, Time = 1 });
        Assert.True(Heroes.IsHeroSkinUnlock(Hero, Skin));
        // Only the skin's time has passed here, so the hero himself stays unlocked until his own
        // limit changes.
        Hub.Pushes.Run(new s2c_onUpdateTimeLimitItem { T = E_timeLimitItem.HeroSkin, Id = Skin, Time = Now - 1 });
        Assert.True(Heroes.IsHeroUnlock(Hero));
        Assert.False(Heroes.IsHeroSkinUnlock(Hero, Skin));
        Hub.Pushes.Run(new s2c_onHeroTimeLimitChanged { HeroId = Hero, TimeLimit = Now - 1 });
        Assert.False(Heroes.IsHeroUnlock(Hero));
    }

    /// <summary>
    /// The numbers are added to the exact cost: exactly enough will do, one fragment or one gold
    /// less will not. At level 99 even plenty does not help.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, true)]
    [InlineData(1, -1, 0, false)]
    [InlineData(1, 0, -1, false)]
    [InlineData(99, 1000, 100000, false)]
    public void A_level_costs_fragments_and_gold(int level, int moreFragments, int moreGold, bool canRise)
    {
        // The first row of the table serves as the cost of rising from level 1.
        Herodebrisup cost = SqliteHelper.DB.GetTable<Herodebrisup>().First();
        (int fragments, uint gold) = (cost.Debris + moreFragments, (uint)(cost.Gold + moreGold));
        Own(new roleInfo.Types.heroInfo { HeroId = Hero, Lv = level });
        Hub.Pushes.Run(new s2c_onGetHeroPiece { HeroId = Hero, Num = fragments });
        Hub.Pushes.Run(new s2c_onMoneyChanged { Type = s2c_onMoneyChanged.Types.E_moneyType.Gold, Num = gold });
        Assert.Equal(canRise, Heroes.CanUpgradeHero(Hero));
        // The badge has to agree with CanUpgradeHero after the pushes alone, with no call to
        // refresh it.
        Assert.Equal(canRise ? 1 : 0, Badge(ChooseHeroMgr.Upgrade));
    }

    /// <summary>
    /// The first grade takes 100 points and the second 200: 350 - 100 - 200 leaves 50 in grade 3.
    /// The first five take 3100 together, so 9000 leaves 5900 in grade 6, and that rest is not cut
    /// off.
    /// </summary>
    [Theory]
    [InlineData(99, 1, 99)]
    [InlineData(100, 2, 0)]
    [InlineData(350, 3, 50)]
    [InlineData(9000, 6, 5900)]
    public void Proficiency_fills_one_grade_after_another(int points, int grade, int rest)
    {
        HeroClientInfo hero = new(new roleInfo.Types.heroInfo { Exp = points });
        Assert.Equal((grade, rest), (hero.GetProficiencyLevel(), hero.GetCurProficiency()));
    }

    [Fact]
    public void New_things_are_marked_until_they_are_seen_and_as_long_as_they_are_owned()
    {
        Own(new roleInfo.Types.heroInfo { HeroId = Hero });
        // The same emote comes twice but is listed and marked once.
        for (int i = 0; i < 2; i++) Hub.Pushes.Run(new s2c_onGetFace { FaceId = Emote });
        // Another emote, which must not add to this hero's list or badge.
        Hub.Pushes.Run(new s2c_onGetFace { FaceId = 107001 });
        Hub.Pushes.Run(new s2c_onGetHeroSkin { HeroSkinId = Skin });
        Assert.Equal((1, 1), (Badge(ChooseHeroMgr.HeroPhizNew), Badge(ChooseHeroMgr.HeroSkinNew)));
        Assert.Equal([Emote], Heroes.GetHeroInfoByID(Hero).phizList);
        Heroes.New(ChooseHeroMgr.HeroPhizNew, Hero).MarkSeen(Emote);
        Assert.Equal(0, Badge(ChooseHeroMgr.HeroPhizNew));

        // The player comes back without the skin.
        Hub.NetSetBaseInfo(Server.Entry());
        // Both the badge and the mark behind it are gone, so a skin that is no longer owned leaves
        // nothing to be seen.
        Assert.Equal(0, Badge(ChooseHeroMgr.HeroSkinNew));
        Assert.False(Heroes.New(ChooseHeroMgr.HeroSkinNew, Hero).Has(Skin));
    }

    [Fact]
    public void The_hero_window_keeps_its_hero_when_a_new_one_moves_up_in_the_list()
    {
        Heroes.SortShowIDList();
        // The index depends on the order of the list, so the id is noted as well to recognise the
        // hero later.
        Heroes.selectIndex = 5;
        int shown = Heroes.selectID;
        Assert.False(Heroes.IsHeroUnlock(shown));
        // A limit of 1 is long past, so 1002 no longer counts as unlocked.
        Hub.Pushes.Run(new s2c_onHeroTimeLimitChanged { HeroId = 1002, TimeLimit = 1 });
        Own(new roleInfo.Types.heroInfo { HeroId = shown });
        // The place changes from 5 to 4 while the id stays: the selection follows the hero and not
        // the position.
        Assert.Equal((4, shown), (Heroes.selectIndex, Heroes.selectID));
    }

    [Fact]
    public void A_changed_slot_of_the_quick_chat_is_noted_once_and_kept()
    {
        HeroClientInfo hero = Heroes.GetHeroInfoByID(Hero);
        // The cookie writes through to the hero it was made for. Changing both emote and voice of
        // slot 5 notes that slot once in operation.
        PhizeVoiceCookie cookie = new(hero);
        cookie.SetPhize(5, Emote);
        cookie.SetVoice(5, 40805012);
        Assert.Equal([5], cookie.operation);
        Assert.Equal(new PhizeAndVoice(Emote, 40805012), hero.phizeAndVoiceArray[5]);
    }

    [Fact]
    public void The_server_may_choose_another_hero()
    {
        List<int> chosen = [];
        // Listening starts before the push, since the event is raised while it runs.
        Heroes.HeroChosen.AddListener(chosen.Add);
        Hub.Pushes.Run(new s2c_onHeroChoosed { HeroId = 1003 });
        Assert.Equal(1003, Heroes.m_HeroID);
        Assert.Equal([1003], chosen);
    }

    private static void Own(roleInfo.Types.heroInfo hero) => Hub.Pushes.Run(new s2c_onGetHero { Hero = hero });

    private static int Badge(string leaf) => Hub.redPointMgr.GetRedPointNum(ChooseHeroMgr.BadgeOf(Hero, leaf));
}
