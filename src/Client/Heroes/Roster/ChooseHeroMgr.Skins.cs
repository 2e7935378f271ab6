/*
 * Answers from the tables which skins heroes and towers can wear, to whom a skin belongs and which
 * picture, model, name or sound goes with it. Heroes' skins are looked up row by row, while both
 * tower skin tables are merged into one list at first use and kept, as they don't depend on the
 * player. Only HeroFigure and HeroFace ask the roster what a hero wears now. Unknown ids mostly
 * give -1, 0, an empty text or an empty list, so callers must expect these.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The looks of heroes and of their towers.</summary>
public sealed partial class ChooseHeroMgr
{
    /// <summary>
    /// Stands in when a skin's own model has no path; a skin without a row gives an empty path
    /// instead.
    /// </summary>
    private const int FallbackModel = 10102002;

    /// <summary>Public ones first.</summary>
    private readonly Lazy<List<TowerSkinInfo>> _towerSkins = new(ReadTowerSkins);

    /// <summary>
    /// The first skin in the hero's row counts as his default, so the order in the table matters.
    /// Skins 301, 302 give 301; an unknown hero or an empty list gives -1.
    /// </summary>
    public int GetHeroCommonSkinID(int heroID) => GetHeroConfigByID(heroID)?.HeroSkin is [var first, ..] ? first : -1;

    public List<int> GetTotalHeroSkinIDList(int id) => GetHeroConfigByID(id)?.HeroSkin ?? [];

    /// <summary>
    /// Searches the heroes' skin lists and returns -1 when none has the skin. MRskin builds on it:
    /// with skins 301, 302 in one row, 302 leads to that hero and back to 301.
    /// </summary>
    public int GetHeroIDByHeroSkinID(int skinID) => OwnerOf(skinID, hero => hero.HeroSkin);

    /// <summary>The default skin of the hero to whom this one belongs.</summary>
    public int MRskin(int skinid) => GetHeroCommonSkinID(GetHeroIDByHeroSkinID(skinid));

    public int GetSkinNameID(int skinID) => SqliteHelper.DB.FindRow<Heroskin>(skinID)?.Name ?? -1;

    public string GetHeroSkinPath(int skinID) => SqliteHelper.DB.FindRow<Heroskin>(skinID) is { } skin
        ? AnalysisInTranslate.GetResourcePath(skin.HighPolygonModel) ?? AnalysisInTranslate.GetResourcePath(FallbackModel) ?? ""
        : "";

    /// <summary>The whole hero as he looks now, on a clear ground.</summary>
    public Sprite? HeroFigure(int heroID) => BResources.Load<Sprite>(FigureOf(GetCurHeroSkinID(heroID)));

    /// <summary>His face as he looks now, in a circle.</summary>
    public Sprite? HeroFace(int heroID)
    {
        int skin = GetCurHeroSkinID(heroID);
        // The default skin uses the hero's portrait, and so does a skin without a row. A hero
        // missing from the roster counts as wearing his default skin, so he gets the portrait too.
        return skin != GetHeroCommonSkinID(heroID) && SqliteHelper.DB.FindRow<Heroskin>(skin) is { } look
            ? BResources.Load<Sprite>(AnalysisInTranslate.GetResourcePath(look.HeroSkinImage) + "_round")
            : HeroPicture(heroID);
    }

    /// <summary>The picture of the whole hero in this skin.</summary>
    public static string? FigureOf(int skinID) =>
        SqliteHelper.DB.FindRow<Heroskin>(skinID) is { } skin ? AnalysisInTranslate.GetResourcePath(skin.HeroSkinImage) + "_figure" : null;

    /// <summary>Head and shoulders in this skin.</summary>
    public Sprite? BustOf(int skinID) => MRskin(skinID) == skinID
        ? HeroPicture(GetHeroIDByHeroSkinID(skinID), EHeroIconType.IconSquare)
        : BResources.Load<Sprite>(AnalysisInTranslate.GetResourcePath(SqliteHelper.DB.FindRow<Heroskin>(skinID)?.HeroSkinImage ?? 0) + "_icon");

    /// <summary>
    /// The first call reads the tables. Should an id stand in both, the public skin is found, as
    /// those come first.
    /// </summary>
    public TowerSkinInfo? GetTowerSkinInfo(int id) => _towerSkins.Value.Find(skin => skin.ID == id);

    public string GetTowerSkinPath(int skinID) =>
        GetTowerSkinInfo(skinID) is { } skin ? AnalysisInTranslate.GetResourcePath(skin.highModelPathID) ?? "" : "";

    public int GetTowerDesID(int id) => GetTowerSkinInfo(id)?.desID ?? -1;

    /// <summary>
    /// The type is compared with a hero's Fortress when GetTotalTowerSkinIDList asks.
    /// </summary>
    public List<int> GetPublicTowerSkinList(int towerType) =>
        [.. _towerSkins.Value.Where(skin => skin.IsPublicSkin() && skin.towerType == towerType).Select(skin => skin.ID)];

    /// <summary>All that this hero's tower can wear.</summary>
    public List<int> GetTotalTowerSkinIDList(int id) =>
        GetHeroConfigByID(id) is { } hero ? [.. GetPublicTowerSkinList(hero.Fortress), .. hero.Fortess_Skin] : [];

    /// <summary>
    /// Goes by the heroes' own lists, so a public skin that no hero lists gives -1, and
    /// OnGetTowerSkin passes that on in its signal.
    /// </summary>
    public int GetHeroIDByTowerSkinID(int skinID) => OwnerOf(skinID, hero => hero.Fortess_Skin);

    /// <summary>The sound with which the tower is built, or 0.</summary>
    public int TowerMusic(int id) => Row<Musicpagoda>(GetTowerSkinInfo(id)?.musicID)?.BuildSound ?? 0;

    /// <summary>
    /// Public rows bring their tower type along and are marked Everybody; personal rows take the
    /// type from their hero's Fortress. A personal row whose hero isn't in the table is left out,
    /// so GetTowerSkinInfo returns null for it. Static because a field initializer can't use the
    /// instance.
    /// </summary>
    private static List<TowerSkinInfo> ReadTowerSkins() =>
    [
        .. SqliteHelper.DB.GetTableRuntime().ToSearch<Publicpagodaskin>().Select(row => new TowerSkinInfo(
            row.Id, row.Skin_Type, row.Music, row.PublicPagodaSkinDescription, row.LowPolygonModel, row.HighPolygonModel,
            row.PersonalSkinImage, TowerSkinInfo.Everybody)),
        .. from row in SqliteHelper.DB.GetTableRuntime().ToSearch<Personpagodaskin>()
        let hero = SqliteHelper.DB.FindRow<Hero>(row.HeroId)
        where hero is not null
        select new TowerSkinInfo(
            row.Id, hero.Fortress, row.Music, row.PersonalPagodaSkinDescription, row.LowPolygonModel, row.HighPolygonModel,
            row.PersonalSkinImage, row.HeroId),
    ];
}
