/*
 * Lays out the seats of a battle, side by side, from the people who take part and invented heroes
 * for the places left over. Fill seats blue and then red through Add, which takes the data of a
 * person from Describe and that of a hero from Invent. The growing list of seats is shared by both
 * sides: it yields the chair numbers, the names already in use and the person whose level the
 * invented heroes copy.
 */
using CsMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Seats the people of a battle and fills up with heroes of the server's own.</summary>
internal sealed class SeatPlan(World world, BattleMap map)
{
    /// <summary>Everybody can read these, whatever language he plays in: in a fight names are called.</summary>
    private static readonly string[] _names =
    [
        "Zoë", "Nanfeng", "Acheng", "Crowfoot", "RedFang", "Mirabel", "Juniper", "Bramble", "Rook", "Xiaoman", "Moonwell", "Tamsin", "Laozhou", "Pepper",
        "Osric", "Axia", "Thistle", "Quill", "Qinghe", "Marlow", "Saffron", "Wren", "Yizhou", "Hobnail",
    ];

    /// <summary>
    /// Numbers the invented heroes 1, 2, 3 and so on as their Uid, across both sides, so no two of
    /// one plan share it.
    /// </summary>
    private int _filled;

    /// <summary>
    /// Blue must come first for the chair numbers: with three seats a side, blue has 0 to 2 and red
    /// 3 to 5.
    /// </summary>
    public Seat[] Fill(Player[] blue, Player[] red)
    {
        List<Seat> seats = [];
        Add(seats, blue, ECamp.EBlue);
        Add(seats, red, ECamp.ERed);
        return [.. seats];
    }

    /// <summary>
    /// Takes down what the player has chosen at this moment. The chosen hero and pet must be among
    /// his own. Camp and chair are left to Add.
    /// </summary>
    private static s2c_onGameStart.Types.playerInfo Describe(Player player)
    {
        roleInfo role = player.Role;
        roleInfo.Types.heroInfo hero = Heroes.Find(player, role.HeroId)!;
        roleInfo.Types.petInfo pet = Pets.Find(player, role.PetId)!;
        return new s2c_onGameStart.Types.playerInfo
        {
            Uid = role.Uid, Nickname = role.Nickname, HeroId = hero.HeroId, HeroSkinId = hero.SkinId, HeroLv = hero.Lv, TowerSkinId = hero.TowerSkinId,
            PetId = pet.PetId, PetSkinId = pet.SkinId, PetLv = pet.Lv, Score = role.Score, HeadId = role.HeadInfo.HeadId, FrameId = role.HeadInfo.FrameId,
            ShowId = role.HeadInfo.ShowId, UnlockedSkill = { role.UnlockedSkill },
        };
    }

    private void Add(List<Seat> seats, Player[] people, ECamp camp)
    {
        // Holds the heroes of all people of the side from the start, so that an invented one can't
        // clash with a person. The other side has its own list and may field the same hero.
        List<int> heroes = [.. people.Select(player => player.Role.HeroId)];
        // The map decides the number of seats; people beyond it get none.
        for (int i = 0; i < map.SeatsOfASide; i++)
        {
            Player? person = i < people.Length ? people[i] : null;
            s2c_onGameStart.Types.playerInfo info = person is null ? Invent(heroes, seats) : Describe(person);
            (info.Camp, info.ChairId) = ((int)camp, seats.Count);
            // A seat without a person counts as filled by the server for good.
            seats.Add(new Seat(info, person));
        }
    }

    /// <summary>A hero whom his side doesn't have yet, about as good as the people.</summary>
    private s2c_onGameStart.Types.playerInfo Invent(List<int> heroes, List<Seat> seats)
    {
        // At least one hero must be left that the side doesn't have.
        Hero[] left = [.. world.Tables.All<Hero>().Where(hero => !heroes.Contains(hero.Id))];
        Hero hero = left[world.Chance.Next(left.Length)];
        heroes.Add(hero.Id);
        Pet pet = world.Tables.All<Pet>().ElementAt(world.Chance.Next(world.Tables.All<Pet>().Count));
        // Names are unique over both sides, as far as they are seated by now.
        string[] names = [.. _names.Where(name => !seats.Exists(seat => seat.Info.Nickname == name))];
        Portrait[] faces = [.. world.Tables.All<Portrait>()];
        // The first person seated so far lends his levels and score. As long as there is none, the
        // levels are 1 and the score is 0.
        s2c_onGameStart.Types.playerInfo? example = seats.Find(seat => seat.Person is not null)?.Info;
        return new s2c_onGameStart.Types.playerInfo
        {
            Uid = ++_filled, Nickname = names[world.Chance.Next(names.Length)], HeroId = hero.Id, HeroSkinId = hero.HeroSkin[0], HeroLv = example?.HeroLv ?? 1,
            TowerSkinId = world.Tables.All<Publicpagodaskin>().First().Id, PetId = pet.Id, PetSkinId = pet.PetSkin[0], PetLv = example?.PetLv ?? 1,
            Score = example?.Score ?? 0, HeadId = faces[world.Chance.Next(faces.Length)].Id, FrameId = world.Tables.All<Portraitframe>().First().Id,
            ShowId = world.Tables.All<Ingameperformance>().First().Id,
        };
    }
}
