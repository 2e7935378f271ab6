using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the player has of one pet. Its skill's text tells the numbers of its level.</summary>
public sealed partial class PetDate
{
    public PetDate()
    {
    }

    /// <summary>A pet that the player doesn't own.</summary>
    public PetDate(int petId)
    {
        if (SqliteHelper.DB.FindRow<Pet>(petId) is not { } pet) return;
        (id, SelectSkin) = (petId, pet.PetSkin[0]);
    }

    public PetDate(roleInfo.Types.petInfo pet)
    {
        (id, Lv, lvAt, SelectSkin, timeLimit) = (pet.PetId, pet.Lv, pet.Piece, pet.SkinId, pet.TimeLimit);
        skinList.AddRange(pet.Skins);
    }

    public int id { get; }

    public int Lv { get; set; } = 1;

    /// <summary>Fragments for the next level.</summary>
    public int lvAt { get; set; }

    public List<int> skinList { get; } = [];

    /// <summary>The skin that it wears, or -1.</summary>
    public int SelectSkin { get; set; } = -1;

    /// <summary>The end of a trial on the server's clock; 0 for a pet owned for good.</summary>
    public int timeLimit { get; set; }
}
