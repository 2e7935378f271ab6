/*
 * Pairs the names of models with the functions that draw them. Cast is filled through Hero and
 * Pet, which pass their numbers and looks to Looks; it gives back one CastMember for each look,
 * and two turrets are added by hand with names written out. BattleOnly is a plain list of full
 * paths, and a figure may stand in it under several of them. Both tables hold functions, not
 * figures, so filling them draws nothing: a figure comes into being when somebody calls Make. The
 * order of the looks in a row matters, because a look's place there becomes part of its name.
 */
namespace Valley.Art;

/// <summary>Every figure by the name of its battle model, as the tables give it.</summary>
public static class Catalogue
{
    /// <summary>These have a second template, for windows.</summary>
    public static readonly CastMember[] Cast =
    [
        .. Hero(1, 0xE08A3C, Vanguards.Knight, Vanguards.BreadKnight, Vanguards.PaperGeneral),
        .. Hero(2, 0x6FBF4A, Marksmen.Ranger, Marksmen.Beekeeper, Marksmen.ForestPost),
        .. Hero(3, 0x8A5AD8, Mages.Wizard, Mages.GoodNight, Mages.MushroomSage),
        .. Hero(4, 0xB8C83C, Assassins.Cat, Assassins.FreshCatch, Assassins.CatBurglar),
        .. Hero(5, 0xE89AB8, Supports.Healer, Supports.TeaTime, Supports.SnowHare),
        .. Hero(6, 0x3FA894, Guardians.Bull, Guardians.MovingDay, Guardians.BathTime),
        .. Hero(7, 0x7FC8A4, Steeplejacks.Weathercock, Steeplejacks.LighthouseKeeper, Steeplejacks.HarvestHome),
        .. Hero(8, 0xB79AD0, FrostPainters.Ruff, FrostPainters.Gingerbread, FrostPainters.FirstNight),
        .. Hero(9, 0xE8C23C, KiteFliers.StarKite, KiteFliers.BeachDay, KiteFliers.SkyLantern),
        .. Hero(10, 0x5FA8A0, Squirrels.Walnuts, Squirrels.IceSkater, Squirrels.AcornGuard),
        .. Hero(11, 0x7A9AE0, Sheep.Crook, Sheep.StormCloud, Sheep.Candyfloss),
        .. Hero(12, 0x6A78C8, MatchSellers.Hedgehog, MatchSellers.Birthday, MatchSellers.SeaUrchin),
        .. Hero(13, 0xD070A0, Knitters.Needles, Knitters.SundayBest, Knitters.DeepSea),
        .. Hero(14, 0x6FB0D8, Drummers.Badger, Drummers.Thunderhead, Drummers.SundayKitchen),
        .. Pet(1, 0x46B0C8, Foxes.RedFox, Foxes.Frosting),
        .. Pet(2, 0xE0788C, Turtles.GoldenShell, Turtles.Watermelon, Turtles.Teapot),
        .. Pet(3, 0xA4C452, Toads.VioletToad, Toads.JamJar),
        .. Pet(4, 0xB488E0, Floaters.Jellyfish, Floaters.Balloon, Floaters.PaperLantern),
        .. Pet(5, 0x4FA8E0, Rodents.Popcorn, Rodents.Blossom),
        .. Pet(6, 0xE8A060, Lizards.Pistachio, Lizards.Suitcase),
        .. Pet(7, 0x5FB88A, Fliers.Pecan, Fliers.Typist),
        .. Pet(8, 0xB070D8, Lizards.Vindaloo, Lizards.Toaster),
        .. Pet(9, 0xE88AA0, Pugs.Dumpling, Pugs.Steamer),
        .. Pet(10, 0x6CC0A4, Lizards.Tapioca, Lizards.Matcha),
        .. Pet(11, 0x7A8FE0, Jumpers.Pudding, Jumpers.BerryJelly),
        .. Pet(12, 0x58B8C8, Rays.Pancake, Rays.FlyingCarpet),
        .. Pet(13, 0x7FB4E8, Rodents.Cocoa, Rodents.Deckchair),
        .. Pet(14, 0x9A7AE0, Jumpers.Popover, Jumpers.MailRabbit),
        .. Pet(15, 0x48B0A0, Octopuses.Noodle, Octopuses.BallOfWool),
        .. Pet(16, 0x6AA8E8, Fliers.Crumble, Fliers.TeaBee),
        new("Pagoda", "turret02_model01", Turrets.Beehive), new("Pagoda", "turret_hero01_model01", Turrets.Oven),
    ];

    /// <summary>Only in battle, by resource path.</summary>
    public static readonly (string Path, Func<Figure> Make)[] BattleOnly =
    [
        ("MobaBattle/Monster/monster01_model01", Monsters.Golem), ("MobaBattle/Monster/monster02_model01", Monsters.Mushroom),
        ("MobaBattle/Monster/scarecrow01_model01", Puppets.Scarecrow), ("MobaBattle/Monster/TotemMonster", Puppets.Totem),
        ("MobaBattle/Building/main_base", Buildings.MainBase), ("MobaBattle/Building/ruin", Ruins.OfMainBase), ("MobaBattle/Building/ruin_of_tower", Ruins.OfTower),
        ("MobaBattle/Building/defence_tower", Buildings.DefenceTower),
        ("MobaBattle/Building/attack_tower", Buildings.AttackTower), ("MobaBattle/Building/guard", Monsters.Sentinel),
        ("MobaBattle/Building/capture_point", CapturePoint.Floor), ("MobaBattle/Building/capture_pillar", CapturePoint.Pillar),
        ("MobaBattle/Building/capture_plaza", ValleyMap.InlaysOfPoint),
        ("MobaBattle/Prop/flask_heal", Pickups.Flask), ("MobaBattle/Prop/boot_haste", Pickups.Boot), ("MobaBattle/Prop/sword_might", Pickups.Sword),
        ("MobaBattle/Paper/scroll_red", () => Pickups.Scroll(0xe0523c)), ("MobaBattle/Paper/scroll_blue", () => Pickups.Scroll(0x3f7ae0)),
        ("MobaBattle/Paper/scroll_green", () => Pickups.Scroll(0x3fae5a)),
        // One name serves battle and windows.
        ("MobaBattle/Pagoda/defenderblue07_model01_l", Turrets.Ballista), ("HighModel/Pagoda/defenderblue07_model01_l", Turrets.Ballista),
        // Stands in where a row names no file of its own.
        ("MobaBattle/Prop/scroll02_model10_l", Pickups.Flask), ("MobaBattle/Paper/scroll02_model01_l", () => Pickups.Scroll(0xe0a23c)),
    ];

    /// <summary>
    /// The number is padded to two digits to fit the names: 7 gives "hero07" and 14 gives "hero14".
    /// All looks in one call share the ground colour, so a look that needs its own can't simply be
    /// added to the row.
    /// </summary>
    private static IEnumerable<CastMember> Hero(int number, uint ground, params Func<Figure>[] looks) => Looks("Hero", $"hero{number:00}", ground, looks);

    /// <summary>
    /// Works as Hero does, but with its own folder and prefix: Pet(3, ...) with two looks gives
    /// "pet03_model01" and "pet03_model02" in the folder "Pet".
    /// </summary>
    private static IEnumerable<CastMember> Pet(int number, uint ground, params Func<Figure>[] looks) => Looks("Pet", $"pet{number:00}", ground, looks);

    /// <summary>
    /// Looks count from 1 in names but from 0 in the array, hence i + 1: the third look of hero 4,
    /// CatBurglar, becomes "hero04_model03". Add a new look at the end of its row; one put in the
    /// middle shifts the names of those behind it, and whoever asks for them by name gets another
    /// figure. A row without looks adds nothing. The query runs only when it's enumerated, which
    /// the spread in Cast does while the table is filled.
    /// </summary>
    private static IEnumerable<CastMember> Looks(string folder, string who, uint ground, Func<Figure>[] looks) =>
        looks.Select((make, i) => new CastMember(folder, $"{who}_model{i + 1:00}", make, ground));
}
