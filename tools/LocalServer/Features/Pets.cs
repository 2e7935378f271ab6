/*
 * Looks up, chooses, raises and dresses the pets in a player's role. The request handlers fetch
 * the pet with Get before they change anything, and raising goes on in the base class with the
 * table row for the pet's level. The overrides at the end give that base class the list to work
 * on, a new entry and the messages to send. OnEnter replaces a chosen pet whose time has run out.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

internal sealed class Pets(World world) : Companions<roleInfo.Types.petInfo>(world)
{
    public static roleInfo.Types.petInfo? Find(Player player, int pet) => player.Role.Pets.FirstOrDefault(info => info.PetId == pet);

    /// <summary>Clients see it by themselves.</summary>
    public static void EndSkin(Player player, int skin)
    {
        if (player.Role.Pets.FirstOrDefault(pet => pet.Skins.Contains(skin)) is not { } pet) return;
        pet.Skins.Remove(skin);
        // Another skin must be left at this point, because the first one remaining becomes the
        // worn one.
        if (pet.SkinId == skin) pet.SkinId = pet.Skins[0];
    }

    public s2c_info_role_petChoose Choose(Player player, c2s_info_role_petChoose request)
    {
        player.Role.PetId = Get(player, request.PetId).PetId;
        return new s2c_info_role_petChoose { PetId = request.PetId };
    }

    public s2c_info_role_petLvUp Raise(Player player, c2s_info_role_petLvUp request)
    {
        roleInfo.Types.petInfo pet = Get(player, request.PetId);
        Raise(player, pet, Tables.Get<Petdebrisup>(pet.Lv));
        return new s2c_info_role_petLvUp { PetId = pet.PetId, Lv = pet.Lv };
    }

    public s2c_info_role_petSkinChoose ChooseSkin(Player player, c2s_info_role_petSkinChoose request)
    {
        roleInfo.Types.petInfo pet = Get(player, request.PetId);
        Refusal.If(!pet.Skins.Contains(request.SkinId), Code.NotOwned);
        pet.SkinId = request.SkinId;
        return new s2c_info_role_petSkinChoose { PetId = pet.PetId, SkinId = pet.SkinId };
    }

    public override void OnEnter(Player player)
    {
        // A TimeLimit of 0 means no end, so only a trial can run out, and one that ends exactly at
        // Now still holds. First needs a pet without an end in the list to fall back on.
        if (Find(player, player.Role.PetId) is { TimeLimit: not 0 } chosen && chosen.TimeLimit < Now) player.Role.PetId = player.Role.Pets.First(pet => pet.TimeLimit == 0).PetId;
    }

    protected override IList<roleInfo.Types.petInfo> Of(Player player) => player.Role.Pets;

    protected override roleInfo.Types.petInfo New(int id) => NewRole.NewPet(Tables, id);

    protected override IMessage Arrival(roleInfo.Types.petInfo one) => new s2c_onGetPet { Pet = one.Clone() };

    protected override IMessage LongerTrial(roleInfo.Types.petInfo one) => new s2c_onPetTimeLimitChanged { PetId = one.PetId, TimeLimit = one.TimeLimit };

    protected override IMessage Fragments(roleInfo.Types.petInfo one) => new s2c_onGetPetPiece { PetId = one.PetId, Num = one.Piece };
}
