using CsMsg;
using Valley.Foundation;

namespace Valley.Servers;

internal sealed class Pets(World world) : Feature(world)
{
    public static roleInfo.Types.petInfo? Find(Player player, int pet) => player.Role.Pets.FirstOrDefault(info => info.PetId == pet);

    public static void EndSkin(Player player, int skin)
    {
        if (player.Role.Pets.FirstOrDefault(pet => pet.Skins.Contains(skin)) is not { } pet) return;
        pet.Skins.Remove(skin);
        if (pet.SkinId == skin) pet.SkinId = pet.Skins[0];
    }

    public roleInfo.Types.petInfo Get(Player player, int pet)
    {
        roleInfo.Types.petInfo? info = Find(player, pet);
        Refusal.If(info is null || info.TimeLimit != 0 && info.TimeLimit < Now, Code.NotOwned);
        return info!;
    }

    public void Add(Player player, int pet, int timeLimit)
    {
        if (Find(player, pet) is { } known) known.TimeLimit = timeLimit;
        else player.Role.Pets.Add(NewRole.NewPet(Tables, pet, timeLimit));
        player.Push(new s2c_onGetPet { Pet = Find(player, pet)!.Clone() });
    }

    public void Try(Player player, int pet, int seconds)
    {
        if (Find(player, pet) is { } known && known.TimeLimit >= Now)
        {
            known.TimeLimit += seconds;
            player.Push(new s2c_onPetTimeLimitChanged { PetId = pet, TimeLimit = known.TimeLimit });
            return;
        }
        Add(player, pet, Now + seconds);
    }

    public void AddFragments(Player player, roleInfo.Types.petInfo pet, int by)
    {
        pet.Piece += by;
        player.Push(new s2c_onGetPetPiece { PetId = pet.PetId, Num = pet.Piece }, ("pet pieces", pet.PetId));
    }

    public s2c_info_role_petChoose Choose(Player player, c2s_info_role_petChoose request)
    {
        player.Role.PetId = Get(player, request.PetId).PetId;
        return new s2c_info_role_petChoose { PetId = request.PetId };
    }

    public s2c_info_role_petLvUp Raise(Player player, c2s_info_role_petLvUp request)
    {
        roleInfo.Types.petInfo pet = Get(player, request.PetId);
        LevelCost cost = Tables.Get<Petdebrisup>(pet.Lv);
        World.Heroes.PayLevel(player, cost, pet.Piece);
        AddFragments(player, pet, -cost.Debris);
        pet.Lv = cost.NextLevel;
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
        if (Find(player, player.Role.PetId) is { TimeLimit: not 0 } chosen && chosen.TimeLimit < Now) player.Role.PetId = player.Role.Pets.First(pet => pet.TimeLimit == 0).PetId;
    }
}
