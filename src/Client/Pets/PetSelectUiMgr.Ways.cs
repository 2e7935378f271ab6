using Valley.Foundation;

namespace Valley.Client;

/// <summary>How the player can come by what he lacks: numbers that <see cref="WaysToGet"/> knows.</summary>
public sealed partial class PetSelectUiMgr
{
    private const int PetCard = (int)ItemType.RoleExperienceCard, SkinCard = (int)ItemType.SkinExperienceCard;

    public List<int> WayGetPet(int skin)
    {
        List<int> ways = [.. SqliteHelper.DB.FindRow<Petskin>(skin)?.Access ?? []];
        if (TrialCard(skin) > 0) ways.Add(WaysToGet.Trial);
        return ways;
    }

    /// <summary>The card in the player's bag that lends him this skin, or -1. A pet is lent with its default skin.</summary>
    public int TrialCard(int skin)
    {
        const int pets = (int)ItemOwner.Pet;
        return MRskin(skin) == skin ? Hub.BagMgr.ExperienceCard(PetCard, Getid(skin), pets) : Hub.BagMgr.ExperienceCard(SkinCard, skin, pets);
    }
}
