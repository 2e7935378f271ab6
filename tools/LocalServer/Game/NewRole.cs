/*
 * Builds the starting records of a player from the tables. Create puts the whole role together,
 * with NewHero and NewPet for what he owns at first, and NewPass and NoWins for his progress. The
 * lists of flags and wins are filled with zeros to their full length here.
 */
using CsMsg;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>The record of a new player, complete: clients rely on every nested record and on the lengths of the lists.</summary>
internal static class NewRole
{
    private const int FirstTurretSkin = 101;

    public static roleInfo Create(GameTables tables, int uid)
    {
        // Row 1 holds all that a player starts with. Its lists of heroes, pets, portraits, frames
        // and performances need at least one entry each, because the first becomes the one in use.
        Initialize first = tables.Get<Initialize>(1);
        // The map with the lowest id, as All is sorted by key.
        Copy map = tables.All<Copy>().First();
        // Until he names himself he is called by his code, which reads alike in all languages.
        string code = $"#A{uid}";
        // SeasonAward is sized by the highest id and not by the number of rows, so gaps between
        // the ids do no harm.
        roleInfo role = new()
        {
            Uid = uid, UidCode = code, Nickname = code, Gold = (uint)first.Gold, Diamond = (uint)first.Diamond,
            HeroId = first.Hero[0], PetId = first.Pet[0], PublicTowerSkins = { FirstTurretSkin },
            PublicFaces = { first.Face }, PublicVoices = { first.Line },
            HeadInfo = new roleInfo.Types.IheadInfo { HeadId = first.Portrait[0], FrameId = first.PortraitFrame[0], ShowId = first.IngamePerformance[0] },
            HeadIdArr = { first.Portrait }, FrameIdArr = { first.PortraitFrame }, ShowIdArr = { first.IngamePerformance },
            IfTeamInvite = true, FriendAskOk = 1, MapId = map.Id, TaskInfo = new roleInfo.Types.ItaskInfo(),
            WinInfo = NoWins(),
            MinerInfo = NewPass(tables), SeasonAward = { Flags.Words(tables.All<Cupreward>().Max(row => row.Id)) },
        };
        role.Heros.Add(first.Hero.Select(id => NewHero(tables, id)));
        role.Pets.Add(first.Pet.Select(id => NewPet(tables, id)));
        role.MapList.Add(tables.All<Copy>().Select(row => new I_map { Id = row.Id, Arrange = row.Arrange, IDChild = row.IdChild }));
        return role;
    }

    /// <summary>A hero brings his first skin, his own emotes and lines, and six places for those that everybody has.</summary>
    public static roleInfo.Types.heroInfo NewHero(GameTables tables, int id)
    {
        // An id that isn't in the table throws a Refusal.
        Hero row = tables.Get<Hero>(id);
        Initialize first = tables.Get<Initialize>(1);
        // FaceVoice pairs the starting faces and lines by position, counted from 0. Zip ends with
        // the shorter list, so both need the same length or places go missing.
        return new roleInfo.Types.heroInfo
        {
            HeroId = id, Lv = 1, SkinId = row.HeroSkin[0], Skins = { row.HeroSkin[0] }, TowerSkinId = FirstTurretSkin,
            Faces = { row.Hero_Face }, Voices = { row.Hero_Line },
            FaceVoice = { first.Face.Zip(first.Line, (face, line) => (face, line)).Select((pair, index) => new roleInfo.Types.IfaceVoice { Index = index, Face = pair.face, Voice = pair.line }) },
        };
    }

    public static roleInfo.Types.petInfo NewPet(GameTables tables, int id)
    {
        Pet row = tables.Get<Pet>(id);
        return new roleInfo.Types.petInfo { PetId = id, Lv = 1, SkinId = row.PetSkin[0], Skins = { row.PetSkin[0] } };
    }

    public static roleInfo.Types.IminerInfo NewPass(GameTables tables)
    {
        // Sized so that the number of rows is itself a valid flag: 60 rows give three words, with
        // flag 60 in the last. The values are copied into each of the three lists, so a reward
        // taken in one doesn't show in the others.
        int[] words = Flags.Words(tables.All<Minerreward>().Count);
        return new roleInfo.Types.IminerInfo { Lv = 1, Award1 = { words }, Award2 = { words }, Award3 = { words }, Unlocked = { 0, 0 }, Refreshed = { 0, 0 } };
    }

    public static roleInfo.Types.IroleWinInfo NoWins() => new() { MapMain = { 0, 0 }, MapPk = { 0, 0 }, MapLuan = { 0 }, Boss = { 0, 0 } };
}
