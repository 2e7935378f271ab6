/*
 * Fills the carousel of SkinShelf with a hero's own skins: the list, ownership and wearing come
 * from the hero manager, picture and grade from the Heroskin table.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class HeroSkinShelf(Node group, Action<SkinShelf> picked) : HeroShelf(group, "Windows/ChooseHero/HeroSkinItem", ChooseHeroMgr.HeroSkinNew, picked)
{
    public override int Worn(int heroID) => Heroes.GetCurHeroSkinID(heroID);

    public override bool IsOwned(int heroID, int skin) => Heroes.IsHeroSkinUnlock(heroID, skin);

    public override void Wear(int heroID, int skin) => Heroes.ReqEquipHeroSkin(heroID, skin);

    protected override List<int> Read(int heroID) => Heroes.GetTotalHeroSkinIDList(heroID);

    /// <summary>
    /// A skin without a row, or a row without an image, falls back to resource 0.
    /// </summary>
    protected override Sprite? PictureOf(int skin) =>
        BResources.Load<Sprite>(AnalysisInTranslate.GetResourcePath(SqliteHelper.DB.FindRow<Heroskin>(skin)?.HeroSkinImage ?? 0));

    protected override void Describe(int skin, Node card)
    {
        card.Need<Text>("txt_SkinName").text = AnalysisInTranslate.GetTableInTranslate(Heroes.GetSkinNameID(skin));
        // A skin without a row counts as grade 1, so colour and name still have a grade to look
        // up.
        int grade = SqliteHelper.DB.FindRow<Heroskin>(skin)?.Quality ?? 1;
        card.Need<Image>("grade").Color = QualityTableTool.GetColor(grade);
        card.Need<Text>("grade/txt_SkinQuality").text = QualityTableTool.GetName(grade);
    }
}
