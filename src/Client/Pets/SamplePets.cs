using CsMsg;
using Google.Protobuf;

namespace Valley.Client;

/// <summary>The pets of the made-up player: one that can be raised, one on trial, and some that he doesn't have.</summary>
public sealed class SamplePets : ISamplePlayer
{
    /// <summary>Half an hour more than the card says, which else would change within the first second.</summary>
    private const int SecondsOfTrial = 86400 + 3600 + 1800;

    private readonly Dictionary<int, int> _levels = [];

    public void Fill(s2c_connector_main_enter entry)
    {
        entry.Role.PetId = 1001;
        entry.Role.Pets.Add([Pet(1001, 4, 78, 0, 101, 102), Pet(1002, 2, 9, 0, 201, 202), Pet(1003, 1, 0, SamplePlayer.Now + SecondsOfTrial, 301)]);
    }

    public IMessage? Answer(string route, byte[] request)
    {
        switch (route)
        {
            case "info.role.petChoose":
                return new s2c_info_role_petChoose { PetId = c2s_info_role_petChoose.Parser.ParseFrom(request).PetId };
            case "info.role.petSkinChoose":
                c2s_info_role_petSkinChoose skin = c2s_info_role_petSkinChoose.Parser.ParseFrom(request);
                return new s2c_info_role_petSkinChoose { PetId = skin.PetId, SkinId = skin.SkinId };
            case "info.role.petLvUp":
                int pet = c2s_info_role_petLvUp.Parser.ParseFrom(request).PetId;
                return new s2c_info_role_petLvUp { PetId = pet, Lv = ++_levels[pet] };
            default:
                return null;
        }
    }

    private roleInfo.Types.petInfo Pet(int id, int level, int pieces, int timeLimit, params int[] skins)
    {
        _levels[id] = level;
        return new roleInfo.Types.petInfo { PetId = id, Lv = level, Piece = pieces, TimeLimit = timeLimit, SkinId = skins[0], Skins = { skins } };
    }
}
