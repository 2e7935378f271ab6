/*
 * Plays the server for the heroes of a made-up player. Fill puts them into the entry message and,
 * through Hero, keeps the same objects in _heroes. Answer parses a request by its route and builds
 * the reply; for a level-up it hands the kept hero to Raise, which changes him, so later answers
 * build on earlier ones. Fill has to run before a level-up is asked for, or the lookup in _heroes
 * throws.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The heroes of the made-up player: most are his, one is on trial, one he doesn't have.</summary>
public sealed class SampleHeroes : ISamplePlayer
{
    /// <summary>
    /// Two days and five hours in seconds: 172800 + 18000 = 190800.
    /// </summary>
    private const int SecondsOfTrial = 2 * 86400 + 5 * 3600;
    private const int NotEnoughFragments = 1304;

    /// <summary>
    /// By hero ID. These are the very objects in the entry message, not copies, so a change made by
    /// Raise shows there too.
    /// </summary>
    private readonly Dictionary<int, roleInfo.Types.heroInfo> _heroes = [];

    private static ChooseHeroMgr Heroes => Hub.ChooseHeroData;

    public void Fill(s2c_connector_main_enter entry)
    {
        roleInfo role = entry.Role;
        role.HeroId = 1001;
        role.Heros.Add(Hero(1001, 4, skin: 102, pieces: 96, exp: 1320, 101, 102));
        role.Heros.Add(Hero(1002, 3, skin: 201, pieces: 22, exp: 410, 201, 203));
        role.Heros.Add(Hero(1003, 1, skin: 301, pieces: 10, exp: 60, 301));
        role.Heros.Add(Hero(1004, 7, skin: 401, pieces: 12, exp: 3900, 401));
        roleInfo.Types.heroInfo trial = Hero(1005, 1, skin: 501, pieces: 0, exp: 0, 501);
        // Added to the sample clock's present, so the trial has the same time left whenever the
        // sample is filled.
        trial.TimeLimit = SamplePlayer.Now + SecondsOfTrial;
        role.Heros.Add(trial);
        role.PublicTowerSkins.Add(101);
        role.PublicFaces.Add([101001, 102001, 103001, 104001, 105001, 106001]);
        role.PublicVoices.Add([40805001, 40805002, 40805003, 40805004, 40805005, 40805006]);
        // Skin 203 is also among the skins of hero 1002 above; this entry is what puts an end to
        // it.
        role.TimeLimitItem.Add(new roleInfo.Types.ItimeLimitItem { T = s2c_onAddTimeLimitItem.Types.E_timeLimitItem.HeroSkin, Id = 203, Time = SamplePlayer.Now + SecondsOfTrial });
    }

    public IMessage? Answer(string route, byte[] request)
    {
        switch (route)
        {
            case "info.role.heroChoose":
                return new s2c_info_role_heroChoose { HeroId = c2s_info_role_heroChoose.Parser.ParseFrom(request).HeroId };
            case "info.role.heroLvUp":
                return Raise(_heroes[c2s_info_role_heroLvUp.Parser.ParseFrom(request).HeroId]);
            case "info.role.heroSkinChoose":
                c2s_info_role_heroSkinChoose skin = c2s_info_role_heroSkinChoose.Parser.ParseFrom(request);
                return new s2c_info_role_heroSkinChoose { HeroId = skin.HeroId, SkinId = skin.SkinId };
            case "info.role.heroTowerSkinChoose":
                c2s_info_role_heroTowerSkinChoose tower = c2s_info_role_heroTowerSkinChoose.Parser.ParseFrom(request);
                return new s2c_info_role_heroTowerSkinChoose { HeroId = tower.HeroId, TowerSkinId = tower.TowerSkinId };
            case "info.role.heroFaceVoiceSet":
                return new s2c_info_role_heroFaceVoiceSet();
            // A route that isn't listed gets null, not an empty message.
            default:
                return null;
        }
    }

    public object? SubjectOf(WidgetEnum widget) => widget switch
    {
        WidgetEnum.HeroLevelUp => new[] { 1001, 4 },
        WidgetEnum.HeroInfo => new UIWidget_HeroInfo.HeroInfo(Heroes.GetCurHeroAttr(1001, 4), Heroes.GetHeroDes(1001)),
        _ => null,
    };

    /// <summary>
    /// Builds a hero and registers him. His own face and voice follow from the ID: 1001 gives face
    /// 111001 and voice 40805011.
    /// </summary>
    private roleInfo.Types.heroInfo Hero(int id, int level, int skin, int pieces, int exp, params int[] skins)
    {
        roleInfo.Types.heroInfo hero = new()
        {
            HeroId = id, Lv = level, SkinId = skin, Skins = { skins }, TowerSkinId = 101, Piece = pieces, Exp = exp,
            Faces = { 110001 + (id - 1000) * 1000 }, Voices = { 40805010 + id - 1000 },
        };
        // Slots 0 to 3 get faces 101001 to 104001 and voices 40805001 to 40805004, which Fill
        // lists as public.
        for (int i = 0; i < 4; i++) hero.FaceVoice.Add(new roleInfo.Types.IfaceVoice { Index = i, Face = 101001 + i * 1000, Voice = 40805001 + i });
        return _heroes[id] = hero;
    }

    private static s2c_info_role_heroLvUp Raise(roleInfo.Types.heroInfo hero)
    {
        // The row for the present level holds the price of the next one. It is read before the
        // level changes; a level without a row throws here.
        Herodebrisup cost = SqliteHelper.DB.GetTableRuntime().Where("Level={0}", hero.Lv).ToSearch<Herodebrisup>()[0];
        // Refused before anything is changed. Having exactly the needed number is enough.
        if (hero.Piece < cost.Debris) return new s2c_info_role_heroLvUp { Code = NotEnoughFragments };
        (hero.Lv, hero.Piece) = (cost.NextLevel, hero.Piece - cost.Debris);
        SampleBag.Pay(Currency.Gold, -Prices.Of(cost));
        // Carries what is left after paying, not the difference: 96 pieces less a price of 50
        // would be sent as 46.
        Hub.Pushes.Run(new s2c_onGetHeroPiece { HeroId = hero.HeroId, Num = hero.Piece });
        return new s2c_info_role_heroLvUp { HeroId = hero.HeroId, Lv = hero.Lv };
    }
}
