/*
 * Checks what the client knows of the player's pets: their order, skins, trials and badges. A test
 * enters the lobby with one pet in the player's role, lets pushes run as if the server had sent
 * them, and reads the result from the pet manager or the badge count. Trial times are set relative
 * to the server's time, so the tests need not wait for a clock.
 */
using CsMsg;
using Valley.Client;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class PetRosterTests : LobbyTest
{
    private const int Fox = 1001, FoxLooks = 102, Jelly = 1004;

    private static PetSelectUiMgr Pets => Hub.petDateMgr;

    /// <summary>
    /// The numbers are added to the exact cost of the table's first row. Pieces may just equal the
    /// cost, but gold must exceed it: one coin more gives a badge, the exact sum gives none. One
    /// piece too few, or a time limit other than 0, also gives none.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 1)]
    [InlineData(0, 0, 0, 0)]
    [InlineData(0, -1, 1, 0)]
    [InlineData(1, 0, 1, 0)]
    public void A_badge_counts_the_pets_that_can_be_raised_now(int trialEnd, int morePieces, int moreGold, int badge)
    {
        Petdebrisup cost = SqliteHelper.DB.GetTable<Petdebrisup>().First();
        Enter((uint)(cost.Gold + moreGold), new roleInfo.Types.petInfo { PetId = Fox, Lv = 1, Piece = cost.Debris + morePieces, TimeLimit = trialEnd, SkinId = 101, Skins = { 101 } });
        Assert.Equal(badge, Hub.redPointMgr.GetRedPointNum((Windows.PetSelectUi, "lv")));
    }

    [Fact]
    public void A_new_pet_comes_before_those_that_are_locked_and_is_new_until_it_was_seen()
    {
        Enter(gold: 0, new roleInfo.Types.petInfo { PetId = Fox, Lv = 1, SkinId = 101, Skins = { 101 } });
        Hub.Pushes.Run(new s2c_onGetPet { Pet = new roleInfo.Types.petInfo { PetId = Jelly, Lv = 1, SkinId = 401, Skins = { 401 } } });
        // Allpet holds the locked pets too, so only its first two are compared.
        Assert.Equal([Fox, Jelly], Pets.Allpet.Take(2));
        Assert.True(Pets.NewPets.Has(Jelly));
        Pets.NewPets.MarkSeen(Jelly);
        Assert.Equal(0, Hub.redPointMgr.GetRedPointNum((Windows.PetSelectUi, "newPet")));
    }

    [Fact]
    public void A_skin_is_new_once_and_only_to_its_own_pet()
    {
        Enter(gold: 0, new roleInfo.Types.petInfo { PetId = Fox, Lv = 1, SkinId = 101, Skins = { 101 } });
        // The second push repeats the first, and 401 is a skin of the other pet. Both must leave
        // the list and the count of new skins as they were.
        foreach (int skin in (int[])[FoxLooks, FoxLooks, 401]) Hub.Pushes.Run(new s2c_onGetPetSkin { PetId = Fox, PetSkinId = skin });
        Assert.Equal([101, FoxLooks], Pets.Info(Fox).skinList);
        Assert.Equal((1, true), (Pets.NewSkins[Fox].Count, Pets.NewSkins[Fox].Has(FoxLooks)));
    }

    [Theory]
    [InlineData(-1, false)]
    [InlineData(3600, true)]
    public void A_skin_on_trial_is_the_players_until_its_end(int secondsLeft, bool isOwned)
    {
        // The skin stands among the pet's skins in both cases, so the time limit alone decides:
        // one second ago is over, an hour ahead is not.
        Enter(gold: 0, new roleInfo.Types.petInfo { PetId = Fox, Lv = 1, SkinId = 101, Skins = { 101, FoxLooks } }, trial: secondsLeft);
        Assert.Equal(isOwned, Pets.HasSkin(Fox, FoxLooks));
        Assert.Equal(isOwned, Pets.experienceSkil.ContainsKey(FoxLooks));
    }

    [Fact]
    public void A_trial_that_ends_while_nobody_looks_leaves_the_pet_its_own_skin()
    {
        Enter(gold: 0, new roleInfo.Types.petInfo { PetId = Fox, Lv = 1, SkinId = FoxLooks, Skins = { 101, FoxLooks } }, trial: 3600);
        Assert.Equal(FoxLooks, Pets.CarriedSkin);
        // Moves the clock to the end of the trial without a push or a frame. The answers below can
        // therefore be right only if the time is compared when they are asked for.
        Hub.mUserInfo.SetD_ServieTime(Hub.mUserInfo.GetStampServerTime() + 3600);
        Assert.Equal((false, 101), (Pets.HasSkin(Fox, FoxLooks), Pets.CarriedSkin));
    }

    [Fact]
    public void Skins_stand_as_the_player_got_them_with_what_is_lent_behind_and_what_he_lacks_last()
    {
        Enter(gold: 0, new roleInfo.Types.petInfo { PetId = Jelly, Lv = 1, SkinId = 401, Skins = { 403, 401 } });
        // 403 and 401 keep the order of the role's list, and 402, which the player lacks, follows.
        // Once 403 gets a time limit it falls behind 401 but stays before 402.
        Assert.Equal([403, 401, 402], Pets.SortSkins(Jelly));
        Hub.Pushes.Run(new s2c_onAddTimeLimitItem
        {
            T = s2c_onAddTimeLimitItem.Types.E_timeLimitItem.PetSkin, Id = 403, Time = Hub.mUserInfo.GetStampServerTime() + 100,
        });
        Assert.Equal([401, 403, 402], Pets.SortSkins(Jelly));
    }

    /// <summary>
    /// Whatever pet is given, the role carries Fox and a trial concerns FoxLooks. A null trial adds
    /// no limit, while a negative one adds a limit that has already passed.
    /// </summary>
    private static void Enter(uint gold, roleInfo.Types.petInfo pet, int? trial = null)
    {
        roleInfo role = new() { Gold = gold, PetId = Fox, Pets = { pet } };
        if (trial is { } seconds)
            role.TimeLimitItem.Add(new roleInfo.Types.ItimeLimitItem
            {
                T = s2c_onAddTimeLimitItem.Types.E_timeLimitItem.PetSkin, Id = FoxLooks, Time = Hub.mUserInfo.GetStampServerTime() + seconds,
            });
        Enter(role);
    }
}
