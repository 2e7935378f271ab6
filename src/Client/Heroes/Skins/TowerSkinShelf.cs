/*
 * Fills the carousel of SkinShelf with the tower skins open to a hero, all of it asked from the
 * hero manager.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class TowerSkinShelf(Node group, Action<SkinShelf> picked) : HeroShelf(group, "Windows/ChooseHero/TowerSkinItem", ChooseHeroMgr.HeroTowerNew, picked)
{
    public override int Worn(int heroID) => Heroes.GetCurTowerSkinID(heroID);

    /// <summary>
    /// The manager takes the skin first here, the other way round from its check for hero skins.
    /// </summary>
    public override bool IsOwned(int heroID, int skin) => Heroes.IsHeroTowerSkinUnlock(skin, heroID);

    public override void Wear(int heroID, int skin) => Heroes.ReqEquipTowerSkin(heroID, skin);

    protected override List<int> Read(int heroID) => Heroes.GetTotalTowerSkinIDList(heroID);

    protected override Sprite? PictureOf(int skin) =>
        BResources.Load<Sprite>(AnalysisInTranslate.GetResourcePath(Heroes.GetTowerSkinInfo(skin)?.skinImageID ?? 0) + "_card");
}
