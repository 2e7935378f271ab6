using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Everything about pets. What only the tables know needs no manager.</summary>
public sealed partial class PetSelectUiMgr
{
    private const string errIcoImg = "Img/Dynamic_Pet/pet_02";

    public static Sprite? GetPetIco(int petid) =>
        SqliteHelper.DB.FindRow<Pet>(petid) is { } pet && AnalysisInTranslate.GetResourceObj(pet.FineArts) is Sprite portrait
            ? portrait
            : BResources.Load<Sprite>(errIcoImg);
}
