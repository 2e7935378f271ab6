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
        .. Hero(10, 0xC98A52, Squirrels.Walnuts, Squirrels.IceSkater, Squirrels.AcornGuard),
        .. Hero(11, 0xD8C08A, Sheep.Crook, Sheep.StormCloud, Sheep.Candyfloss),
        .. Hero(12, 0xE0924A, MatchSellers.Hedgehog, MatchSellers.Birthday, MatchSellers.SeaUrchin),
        .. Hero(13, 0xD070A0, Knitters.Needles, Knitters.SundayBest, Knitters.DeepSea),
        .. Hero(14, 0xD8A848, Drummers.Badger, Drummers.Thunderhead, Drummers.SundayKitchen),
        .. Pet(1, 0xE8A25A, Foxes.RedFox, Foxes.Frosting),
        .. Pet(2, 0xD8B84A, Turtles.GoldenShell, Turtles.Watermelon, Turtles.Teapot),
        .. Pet(3, 0x9A6AE0, Toads.VioletToad, Toads.JamJar),
        .. Pet(4, 0x6AC8D8, Floaters.Jellyfish, Floaters.Balloon, Floaters.PaperLantern),
        .. Pet(5, 0xF0B45A, Rodents.Popcorn, Rodents.Blossom),
        .. Pet(6, 0xA8C05A, Lizards.Pistachio, Lizards.Suitcase),
        .. Pet(7, 0xC08A5A, Fliers.Pecan, Fliers.Typist),
        .. Pet(8, 0xE0A83C, Lizards.Vindaloo, Lizards.Toaster),
        .. Pet(9, 0xD8B890, Pugs.Dumpling, Pugs.Steamer),
        .. Pet(10, 0xE8A0B8, Lizards.Tapioca, Lizards.Matcha),
        .. Pet(11, 0xE8C070, Jumpers.Pudding, Jumpers.BerryJelly),
        .. Pet(12, 0xD8925A, Rays.Pancake, Rays.FlyingCarpet),
        .. Pet(13, 0xA87A5C, Rodents.Cocoa, Rodents.Deckchair),
        .. Pet(14, 0xE0B06A, Jumpers.Popover, Jumpers.MailRabbit),
        .. Pet(15, 0xE0A080, Octopuses.Noodle, Octopuses.BallOfWool),
        .. Pet(16, 0xE8C050, Fliers.Crumble, Fliers.TeaBee),
        new("Pagoda", "turret02_model01", Turrets.Beehive), new("Pagoda", "turret_hero01_model01", Turrets.Oven),
    ];

    /// <summary>Only in battle, by resource path.</summary>
    public static readonly (string Path, Func<Figure> Make)[] BattleOnly =
    [
        ("MobaBattle/Monster/monster01_model01", Monsters.Golem), ("MobaBattle/Monster/monster02_model01", Monsters.Mushroom),
        ("MobaBattle/Monster/scarecrow01_model01", Puppets.Scarecrow), ("MobaBattle/Monster/TotemMonster", Puppets.Totem),
        ("MobaBattle/Building/main_base", Buildings.MainBase), ("MobaBattle/Building/defence_tower", Buildings.DefenceTower),
        ("MobaBattle/Building/attack_tower", Buildings.AttackTower), ("MobaBattle/Building/guard", Monsters.Sentinel),
        ("MobaBattle/Building/capture_point", Places.CapturePoint),
        ("MobaBattle/Prop/flask_heal", Pickups.Flask), ("MobaBattle/Prop/boot_haste", Pickups.Boot), ("MobaBattle/Prop/sword_might", Pickups.Sword),
        ("MobaBattle/Paper/scroll_red", () => Pickups.Scroll(0xe0523c)), ("MobaBattle/Paper/scroll_blue", () => Pickups.Scroll(0x3f7ae0)),
        ("MobaBattle/Paper/scroll_green", () => Pickups.Scroll(0x3fae5a)),
        // One name serves battle and windows.
        ("MobaBattle/Pagoda/defenderblue07_model01_l", Turrets.Ballista), ("HighModel/Pagoda/defenderblue07_model01_l", Turrets.Ballista),
        // Stands in where a row names no file of its own.
        ("MobaBattle/Prop/scroll02_model10_l", Pickups.Flask), ("MobaBattle/Paper/scroll02_model01_l", () => Pickups.Scroll(0xe0a23c)),
    ];

    private static IEnumerable<CastMember> Hero(int number, uint ground, params Func<Figure>[] looks) => Looks("Hero", $"hero{number:00}", ground, looks);

    private static IEnumerable<CastMember> Pet(int number, uint ground, params Func<Figure>[] looks) => Looks("Pet", $"pet{number:00}", ground, looks);

    private static IEnumerable<CastMember> Looks(string folder, string who, uint ground, Func<Figure>[] looks) =>
        looks.Select((make, i) => new CastMember(folder, $"{who}_model{i + 1:00}", make, ground));
}
