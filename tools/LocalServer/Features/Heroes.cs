/*
 * Serves the heroes a player owns: choosing and raising them, their skins, turrets and emotes, and
 * the end of what was lent for a time. The request methods look the hero up with Get and write
 * straight to the entry in player.Role.Heros. A lent hero that is chosen is given up by EndTrial,
 * on entering and on ticks while the player is online; a lent skin ends when EndSkin is called
 * with its trial. The overrides at the end supply the base class with the list, the new entry and
 * the messages that are particular to heroes.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

internal sealed class Heroes(World world) : Companions<roleInfo.Types.heroInfo>(world)
{
    private const int Slots = 6;

    /// <summary>
    /// Gives null for a hero the player does not have, which EndTrial relies on.
    /// </summary>
    public static roleInfo.Types.heroInfo? Find(Player player, int hero) => player.Role.Heros.FirstOrDefault(info => info.HeroId == hero);

    public s2c_info_role_heroChoose Choose(Player player, c2s_info_role_heroChoose request)
    {
        player.Role.HeroId = Get(player, request.HeroId).HeroId;
        World.Teams.TellLooks(player);
        return new s2c_info_role_heroChoose { HeroId = request.HeroId };
    }

    public s2c_info_role_heroLvUp Raise(Player player, c2s_info_role_heroLvUp request)
    {
        roleInfo.Types.heroInfo hero = Get(player, request.HeroId);
        // The row is looked up with the level the hero has before the call, so a step from 3 to 4
        // uses row 3. The reply below reads Lv again, after the call.
        Raise(player, hero, Tables.Get<Herodebrisup>(hero.Lv));
        World.Deeds.Count(player, Deed.HeroLevel);
        return new s2c_info_role_heroLvUp { HeroId = hero.HeroId, Lv = hero.Lv };
    }

    public s2c_info_role_heroSkinChoose ChooseSkin(Player player, c2s_info_role_heroSkinChoose request)
    {
        roleInfo.Types.heroInfo hero = Get(player, request.HeroId);
        Refusal.If(!hero.Skins.Contains(request.SkinId), Code.NotOwned);
        hero.SkinId = request.SkinId;
        World.Teams.TellLooks(player);
        return new s2c_info_role_heroSkinChoose { HeroId = hero.HeroId, SkinId = hero.SkinId };
    }

    public s2c_info_role_heroTowerSkinChoose ChooseTurret(Player player, c2s_info_role_heroTowerSkinChoose request)
    {
        roleInfo.Types.heroInfo hero = Get(player, request.HeroId);
        // A turret skin may belong to the hero or to the player for all heroes; either is enough.
        Refusal.If(!hero.TowerSkins.Contains(request.TowerSkinId) && !player.Role.PublicTowerSkins.Contains(request.TowerSkinId), Code.NotOwned);
        hero.TowerSkinId = request.TowerSkinId;
        return new s2c_info_role_heroTowerSkinChoose { HeroId = hero.HeroId, TowerSkinId = hero.TowerSkinId };
    }

    public s2c_info_role_heroFaceVoiceSet SetEmotes(Player player, c2s_info_role_heroFaceVoiceSet request)
    {
        roleInfo.Types.heroInfo hero = Get(player, request.HeroId);
        // This pass only checks and the next one only writes, so a bad third entry does not leave
        // the first two applied. Slots run from 0 to 5, and a face or voice of 0 leaves the slot
        // empty and needs no ownership.
        foreach (roleInfo.Types.IfaceVoice slot in request.Arr)
        {
            Refusal.If(slot.Index is < 0 or >= Slots, Code.NotPossible);
            Refusal.If(slot.Face != 0 && !hero.Faces.Contains(slot.Face) && !player.Role.PublicFaces.Contains(slot.Face), Code.NotOwned);
            Refusal.If(slot.Voice != 0 && !hero.Voices.Contains(slot.Voice) && !player.Role.PublicVoices.Contains(slot.Voice), Code.NotOwned);
        }
        foreach (roleInfo.Types.IfaceVoice slot in request.Arr)
        {
            // Keeps one entry for a slot: the old one goes before the new one is added. If a
            // request names slot 2 twice, the later entry wins; slots it does not name stay as
            // they are.
            if (hero.FaceVoice.FirstOrDefault(known => known.Index == slot.Index) is { } old) hero.FaceVoice.Remove(old);
            hero.FaceVoice.Add(slot);
        }
        return new s2c_info_role_heroFaceVoiceSet();
    }

    public override void OnEnter(Player player) => EndTrial(player);

    public override void OnTick()
    {
        foreach (Player player in World.Players.All)
        {
            // Players who are offline are left for OnEnter, which makes the same check when they
            // return.
            if (player.IsOnline) EndTrial(player);
        }
    }

    /// <summary>The end of the trial is told last: alone it would leave the skin for good.</summary>
    public void EndSkin(Player player, roleInfo.Types.ItimeLimitItem trial)
    {
        if (player.Role.Heros.FirstOrDefault(hero => hero.Skins.Contains(trial.Id)) is not { } hero) return;
        hero.Skins.Remove(trial.Id);
        player.Push(new s2c_onDelHeroSkin { HeroId = hero.HeroId, SkinId = trial.Id });
        // Falls back to the first skin that remains, so a hero must own at least one besides the
        // lent one, or the index fails.
        if (hero.SkinId == trial.Id) hero.SkinId = hero.Skins[0];
        player.Push(new s2c_onHeroSkinChoosed { HeroId = hero.HeroId, SkinId = hero.SkinId });
        player.Push(new s2c_onDelTimeLimitItem { T = trial.T, Id = trial.Id });
        World.Teams.TellLooks(player);
    }

    private void EndTrial(Player player)
    {
        // Goes on only if the chosen hero has a limit and that limit lies in the past; 0 means no
        // limit. With a TimeLimit of 100 the hero is still usable when Now is 100 and is given up
        // at 101.
        if (Find(player, player.Role.HeroId) is not { TimeLimit: not 0 } chosen || chosen.TimeLimit >= Now) return;
        // First throws on no match, so each player must own a hero without a limit. The expired
        // hero stays in the list; only the choice moves.
        player.Role.HeroId = player.Role.Heros.First(hero => hero.TimeLimit == 0).HeroId;
        player.IsChanged = true;
        player.Push(new s2c_onHeroChoosed { HeroId = player.Role.HeroId });
        World.Teams.TellLooks(player);
    }

    /// <summary>
    /// Hands out the list itself and not a copy, so what the base class adds to it lands in the
    /// player's role.
    /// </summary>
    protected override IList<roleInfo.Types.heroInfo> Of(Player player) => player.Role.Heros;

    protected override roleInfo.Types.heroInfo New(int id) => NewRole.NewHero(Tables, id);

    /// <summary>
    /// The clone keeps later changes to the stored hero out of a message that has already been
    /// made.
    /// </summary>
    protected override IMessage Arrival(roleInfo.Types.heroInfo one) => new s2c_onGetHero { Hero = one.Clone() };

    protected override IMessage LongerTrial(roleInfo.Types.heroInfo one) => new s2c_onHeroTimeLimitChanged { HeroId = one.HeroId, TimeLimit = one.TimeLimit };

    protected override IMessage Fragments(roleInfo.Types.heroInfo one) => new s2c_onGetHeroPiece { HeroId = one.HeroId, Num = one.Piece };
}
