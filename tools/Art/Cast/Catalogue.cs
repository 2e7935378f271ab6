namespace Valley.Art;

/// <summary>Every figure by the name of its battle model, as the tables give it.</summary>
public static class Catalogue
{
    /// <summary>These have a second template, for windows.</summary>
    public static readonly (string Folder, string Name, Func<Figure> Make)[] Cast =
    [
        ("Hero", "hero01_model01", Vanguards.Knight), ("Hero", "hero01_model02", Vanguards.BreadKnight),
        ("Hero", "hero02_model01", Marksmen.Ranger), ("Hero", "hero02_model02", Marksmen.Beekeeper), ("Hero", "hero02_model03", Marksmen.ForestPost),
        ("Hero", "hero03_model01", Mages.Wizard), ("Hero", "hero03_model02", Mages.GoodNight), ("Hero", "hero03_model03", Mages.MushroomSage),
        ("Hero", "hero04_model01", Assassins.Cat),
        ("Hero", "hero05_model01", Supports.Healer), ("Hero", "hero05_model02", Supports.TeaTime), ("Hero", "hero05_model03", Supports.SnowHare),
        ("Hero", "hero06_model01", Guardians.Bull),
        ("Hero", "hero07_model01", Steeplejacks.Weathercock), ("Hero", "hero07_model02", Steeplejacks.LighthouseKeeper),
            ("Hero", "hero07_model03", Steeplejacks.HarvestHome),
        ("Hero", "hero08_model01", FrostPainters.Ruff), ("Hero", "hero08_model02", FrostPainters.Gingerbread),
            ("Hero", "hero08_model03", FrostPainters.FirstNight),
        ("Hero", "hero09_model01", KiteFliers.StarKite), ("Hero", "hero09_model02", KiteFliers.BeachDay), ("Hero", "hero09_model03", KiteFliers.SkyLantern),
        ("Hero", "hero10_model01", Squirrels.Walnuts), ("Hero", "hero10_model02", Squirrels.IceSkater), ("Hero", "hero10_model03", Squirrels.AcornGuard),
        ("Hero", "hero11_model01", Sheep.Crook), ("Hero", "hero11_model02", Sheep.StormCloud), ("Hero", "hero11_model03", Sheep.Candyfloss),
        ("Hero", "hero12_model01", MatchSellers.Hedgehog), ("Hero", "hero12_model02", MatchSellers.Birthday),
            ("Hero", "hero12_model03", MatchSellers.SeaUrchin),
        ("Hero", "hero13_model01", Knitters.Needles), ("Hero", "hero13_model02", Knitters.SundayBest), ("Hero", "hero13_model03", Knitters.DeepSea),
        ("Hero", "hero14_model01", Drummers.Badger), ("Hero", "hero14_model02", Drummers.Thunderhead), ("Hero", "hero14_model03", Drummers.SundayKitchen),
        ("Pet", "pet01_model01", Foxes.RedFox), ("Pet", "pet01_model02", Foxes.Frosting),
        ("Pet", "pet02_model01", Turtles.GoldenShell), ("Pet", "pet02_model02", Turtles.Watermelon), ("Pet", "pet02_model03", Turtles.Teapot),
        ("Pet", "pet03_model01", Toads.VioletToad), ("Pet", "pet03_model02", Toads.JamJar),
        ("Pet", "pet04_model01", Floaters.Jellyfish), ("Pet", "pet04_model02", Floaters.Balloon), ("Pet", "pet04_model03", Floaters.PaperLantern),
        ("Pet", "pet05_model01", Rodents.Popcorn), ("Pet", "pet05_model02", Rodents.Blossom),
        ("Pet", "pet06_model01", Lizards.Pistachio), ("Pet", "pet06_model02", Lizards.Suitcase),
        ("Pet", "pet07_model01", Fliers.Pecan), ("Pet", "pet07_model02", Fliers.Typist),
        ("Pet", "pet08_model01", Lizards.Vindaloo), ("Pet", "pet08_model02", Lizards.Toaster),
        ("Pet", "pet09_model01", Pugs.Dumpling), ("Pet", "pet09_model02", Pugs.Steamer),
        ("Pet", "pet10_model01", Lizards.Tapioca), ("Pet", "pet10_model02", Lizards.Matcha),
        ("Pet", "pet11_model01", Jumpers.Pudding), ("Pet", "pet11_model02", Jumpers.BerryJelly),
        ("Pet", "pet12_model01", Rays.Pancake), ("Pet", "pet12_model02", Rays.FlyingCarpet),
        ("Pet", "pet13_model01", Rodents.Cocoa), ("Pet", "pet13_model02", Rodents.Deckchair),
        ("Pet", "pet14_model01", Jumpers.Popover), ("Pet", "pet14_model02", Jumpers.MailRabbit),
        ("Pet", "pet15_model01", Octopuses.Noodle), ("Pet", "pet15_model02", Octopuses.BallOfWool),
        ("Pet", "pet16_model01", Fliers.Crumble), ("Pet", "pet16_model02", Fliers.TeaBee),
        ("Pagoda", "turret02_model01", Turrets.Beehive), ("Pagoda", "turret_hero01_model01", Turrets.Oven),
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
}
