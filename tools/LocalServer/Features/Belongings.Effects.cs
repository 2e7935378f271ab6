/*
 * Decides what a thing does once it is had. IsOfUse says whether it would still change anything
 * for this player, and Apply then carries it out. Give and Use ask IsOfUse first, and Apply relies
 * on that where it takes a hero, pet or list for granted. Lasting looks and voices are ids on
 * lists of the player or of one hero; the methods at the end find the right list and return null
 * if its hero is not there.
 */
using CsMsg;
using Google.Protobuf.Collections;
using Valley.Foundation;

namespace Valley.Servers;

internal sealed partial class Belongings
{
    /// <summary>A hero's own things are kept with him, so they are of no use to those who don't have him.</summary>
    public bool IsOfUse(Player player, Item item) => item.Type switch
    {
        ItemType.Hero => Heroes.Find(player, item.Subject) is not { TimeLimit: 0 },
        ItemType.Pet => Pets.Find(player, item.Subject) is not { TimeLimit: 0 },
        ItemType.RoleExperienceCard when item.Owner == ItemOwner.Hero => Heroes.Find(player, item.Subject) is not { TimeLimit: 0 },
        ItemType.RoleExperienceCard => Pets.Find(player, item.Subject) is not { TimeLimit: 0 },
        ItemType.Fragment when item.Owner == ItemOwner.Hero => Heroes.Find(player, item.Subject) is not null,
        ItemType.Fragment => Pets.Find(player, item.Subject) is not null,
        ItemType.Skin or ItemType.SkinExperienceCard => SkinsOf(player, TrialKind(item), item.Subject) is { } skins && (!skins.Contains(item.Subject) || FindTrial(player, item) is not null),
        ItemType.TowerSkin => TurretSkinsOf(player, item.Subject) is { } skins && !skins.Contains(item.Subject),
        ItemType.Face => FacesOf(player, item.Subject) is { } faces && !faces.Contains(item.Subject),
        ItemType.Voice => VoicesOf(player, item.Subject) is { } voices && !voices.Contains(item.Subject),
        ItemType.Head => !player.Role.HeadIdArr.Contains(item.Subject),
        ItemType.HeadFrame => !player.Role.FrameIdArr.Contains(item.Subject),
        _ => true,
    };

    /// <summary>
    /// Call it only after IsOfUse has said yes for the same player and item: the null-forgiving
    /// lookups below depend on it. Types without a case change nothing here.
    /// </summary>
    private void Apply(Player player, Item item, int count)
    {
        // Set once for all cases, since those that only add to a list don't mark the player
        // themselves.
        player.IsChanged = true;
        switch (item.Type)
        {
            case ItemType.Money:
                // Widened before multiplying, because the product may not fit an int: 300,000
                // times 10,000 is 3,000,000,000, above 2,147,483,647.
                World.Wallet.Earn(player, item.Currency, (long)item.Content * count);
                break;
            case ItemType.Hero:
                // A limit of 0 means for good. IsOfUse lets a hero on trial through, and Add then
                // overwrites his limit, so the trial becomes lasting.
                World.Heroes.Add(player, item.Subject, timeLimit: 0);
                break;
            case ItemType.Pet:
                World.Pets.Add(player, item.Subject, timeLimit: 0);
                break;
            case ItemType.RoleExperienceCard when item.Owner == ItemOwner.Hero:
                // Cards used together add up: three cards of 3,600 seconds make one trial of
                // 10,800.
                World.Heroes.Try(player, item.Subject, SecondsOfTrial(item) * count);
                break;
            case ItemType.RoleExperienceCard:
                World.Pets.Try(player, item.Subject, SecondsOfTrial(item) * count);
                break;
            case ItemType.Fragment:
                AddFragments(player, item, item.Content * count);
                break;
            case ItemType.Skin:
                AddSkin(player, item);
                break;
            case ItemType.SkinExperienceCard:
                TrySkin(player, item, SecondsOfTrial(item) * count);
                break;
            case ItemType.TowerSkin:
                // IsOfUse has found this list and seen that the id is not on it, so nothing is
                // listed twice. Faces and voices below rely on the same check.
                TurretSkinsOf(player, item.Subject)!.Add(item.Subject);
                player.Push(new s2c_onGetTowerSkin { TowerSkinId = item.Subject });
                break;
            case ItemType.Face:
                FacesOf(player, item.Subject)!.Add(item.Subject);
                player.Push(new s2c_onGetFace { FaceId = item.Subject });
                break;
            case ItemType.Voice:
                VoicesOf(player, item.Subject)!.Add(item.Subject);
                player.Push(new s2c_onGetVoice { VoiceId = item.Subject });
                break;
            case ItemType.Head:
                player.Role.HeadIdArr.Add(item.Subject);
                player.Push(new s2c_onGetHeadInfoRes { Type = s2c_onGetHeadInfoRes.Types.E_headInfo.HeadId, Id = item.Subject });
                break;
            case ItemType.HeadFrame:
                player.Role.FrameIdArr.Add(item.Subject);
                player.Push(new s2c_onGetHeadInfoRes { Type = s2c_onGetHeadInfoRes.Types.E_headInfo.FrameId, Id = item.Subject });
                break;
            case ItemType.Gift:
                // Open passes what it draws to Give, so a chest with automatic use inside a chest
                // comes back here, after RefuseFlood has checked its own count.
                World.Chests.Open(player, item.Id, count);
                break;
        }
    }

    /// <summary>
    /// Only a validity that counts from use sets the length of a trial; with any other kind it
    /// lasts a day.
    /// </summary>
    private static int SecondsOfTrial(Item item) => item.Validity is { Kind: ValidityKind.OnceUsed, Seconds: int length } ? length : Seconds.PerDay;

    private void AddFragments(Player player, Item item, int count)
    {
        // IsOfUse asks only that the hero or pet is found, so one on trial can collect fragments
        // too.
        if (item.Owner == ItemOwner.Hero) World.Heroes.AddFragments(player, Heroes.Find(player, item.Subject)!, count);
        else World.Pets.AddFragments(player, Pets.Find(player, item.Subject)!, count);
    }

    /// <summary>
    /// A skin with a row in Personpagodaskin belongs to that row's hero, any other to the player
    /// himself. Null means that he lacks the hero; Give then pays the skin out.
    /// </summary>
    private RepeatedField<int>? TurretSkinsOf(Player player, int skin) => Tables.Find<Personpagodaskin>(skin) is { } own
        ? Heroes.Find(player, own.HeroId)?.TowerSkins
        : player.Role.PublicTowerSkins;

    /// <summary>
    /// FaceBelong 1 puts a face on the player's own list. Otherwise it goes to the first hero whose
    /// row names it, or the result is null.
    /// </summary>
    private RepeatedField<int>? FacesOf(Player player, int face) => Tables.Find<Publicface>(face) is { FaceBelong: 1 }
        ? player.Role.PublicFaces
        : OwnerOf(player, hero => hero.Hero_Face.Contains(face))?.Faces;

    private RepeatedField<int>? VoicesOf(Player player, int voice) => Tables.Find<Musicpublic>(voice) is { LineBelong: 1 }
        ? player.Role.PublicVoices
        : OwnerOf(player, hero => hero.Hero_Line.Contains(voice))?.Voices;

    /// <summary>
    /// If no row fits, id 0 is looked up.
    /// </summary>
    private roleInfo.Types.heroInfo? OwnerOf(Player player, Func<Hero, bool> isHis) => Heroes.Find(player, Tables.All<Hero>().FirstOrDefault(isHis)?.Id ?? 0);
}
