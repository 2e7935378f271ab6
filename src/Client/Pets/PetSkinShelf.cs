/*
 * Supplies SkinShelf with what is particular to pets. Order, ownership, the worn skin and the new
 * marks are asked of the pet manager at each call, while picture, name and rarity come from the
 * tables. Wear only sends a request: the worn skin changes once a successful reply has come.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The looks of a pet: the player's own first.</summary>
public sealed class PetSkinShelf(Node group, Action<SkinShelf> picked) : SkinShelf(group, "Windows/Pet/Item_skinpIco02", picked)
{
    private static PetSelectUiMgr Pets => Hub.petDateMgr;

    public override int Worn(int petid) => Pets.WornSkin(petid);

    public override bool IsOwned(int petid, int skin) => Pets.HasSkin(petid, skin);

    public override void Wear(int petid, int skin) => Pets.SendMsg_ChangedSkin(petid, skin);

    protected override List<int> Read(int petid) => Pets.SortSkins(petid);

    protected override NewMarks New(int petid) => Pets.NewSkins[petid];

    protected override Sprite? PictureOf(int skin) =>
        AnalysisInTranslate.GetResourceObj(SqliteHelper.DB.FindRow<Petskin>(skin)?.PetSkinImage ?? 0) as Sprite;

    protected override void Describe(int skin, Node card)
    {
        card.Need<Text>("txt_SkinName").text = AnalysisInTranslate.GetTableInTranslate(PetSelectUiMgr.PetName(skin));
        // In its own look a pet is as rare as it is itself.
        bool isOwnLook = PetSelectUiMgr.MRskin(skin) == skin;
        // The pet isn't passed in, so showPetId must already name the one whose shelf is filled. A
        // missing row gives grade 1.
        int grade = (isOwnLook ? SqliteHelper.DB.FindRow<Pet>(Pets.showPetId)?.Quality : SqliteHelper.DB.FindRow<Petskin>(skin)?.Quality) ?? 1;
        Text quality = card.Need<Text>("txt_SkinQuality");
        (quality.text, quality.Color) = (QualityTableTool.GetName(grade), QualityTableTool.GetColor(grade));
    }
}
