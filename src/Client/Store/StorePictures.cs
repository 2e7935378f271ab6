using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The pictures on the cards of the store: people and their skins as large as the card allows, all else as an item.</summary>
public static class StorePictures
{
    private const int HeroKind = 1;

    public static void Show(Node card, ItemConfig item)
    {
        Image picture = card.Find<Image>("img_Item")!;
        PropTableTool.SetMark(card.Find<Image>("img_Mark")!, item.type);
        if (card.Find<Image>("img_Cover") is not { } cover)
        {
            PropTableTool.SetItemIcon(picture, item.id);
            return;
        }
        Sprite? figure = BResources.Load<Sprite>(FigureOf(item));
        cover.Node.Active = figure is not null;
        cover.Sprite = figure;
        picture.Node.Active = figure is null;
        if (figure is null) PropTableTool.SetItemIcon(picture, item.id);
        AnalysisInTranslate.SetText(card.Find<Text>("img_Quality/txt_Quality"), QualityTableTool.GetNameID(item.quality));
        card.Find<Image>("img_Quality")!.Color = QualityTableTool.GetColor(item.quality);
        card.Find<Text>("txt_Owner")!.text = OwnerOf(item);
    }

    private static string? FigureOf(ItemConfig item) => item.type switch
    {
        ItemType.Hero => ChooseHeroMgr.GetHeroIcon(item.TypeValue(0), EHeroIconType.IconRectangle),
        ItemType.Skin when item.TypeValue(0) == HeroKind && SqliteHelper.DB.FindRow<Heroskin>(item.TypeValue(1)) is { } skin =>
            AnalysisInTranslate.GetResourcePath(skin.HeroSkinImage),
        _ => null,
    };

    private static string OwnerOf(ItemConfig item) => item.type switch
    {
        ItemType.Hero => Hub.ChooseHeroData.GetHeroOccupationName(item.TypeValue(0)),
        ItemType.Skin when ItemLook.Of(item) is { Name: not 0 and var name } => AnalysisInTranslate.GetTableInTranslate(name),
        _ => "",
    };
}
