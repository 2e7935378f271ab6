using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The pictures on the cards of the store: people and their skins as large as the card allows, all else as an item.</summary>
public static class StorePictures
{
    /// <summary>What gold comes in, from which amount on.</summary>
    private static readonly (int Amount, string Picture)[] _gold =
        [(10000, "item_gold_5"), (5000, "item_gold_4"), (2000, "item_gold_3"), (1000, "item_gold_2"), (0, "item_gold_1")];

    public static void Show(Node card, ItemConfig item, int amount)
    {
        Image picture = card.Find<Image>("img_Item")!;
        PropTableTool.SetMark(card.Find<Image>("img_Mark")!, item.type);
        if (card.Find<Image>("img_Cover") is not { } cover)
        {
            ShowItem(picture, item, amount);
            return;
        }
        Sprite? figure = BResources.Load<Sprite>(FigureOf(item));
        cover.Node.Active = figure is not null;
        cover.Sprite = figure;
        picture.Node.Active = figure is null;
        if (figure is null) ShowItem(picture, item, amount);
        AnalysisInTranslate.SetText(card.Find<Text>("img_Quality/txt_Quality"), QualityTableTool.GetNameID(item.quality));
        card.Find<Image>("img_Quality")!.Color = QualityTableTool.GetColor(item.quality);
        card.Find<Text>("txt_Owner")!.text = OwnerOf(item);
    }

    private static void ShowItem(Image picture, ItemConfig item, int amount)
    {
        if (item.id != Goods.Gold) PropTableTool.SetItemIcon(picture, item.id);
        else picture.Sprite = BResources.Load<Sprite>("Img/Dynamic_ItemIcon/" + _gold.First(gold => amount >= gold.Amount).Picture);
    }

    private static string? FigureOf(ItemConfig item) => item.type switch
    {
        ItemType.Hero => ChooseHeroMgr.GetHeroIcon(item.Subject, EHeroIconType.IconRectangle),
        ItemType.Skin when item.Owner == ItemOwner.Pet => PetSelectUiMgr.CardOf(item.Subject),
        ItemType.Skin when SqliteHelper.DB.FindRow<Heroskin>(item.Subject) is { } skin => AnalysisInTranslate.GetResourcePath(skin.HeroSkinImage),
        ItemType.Pet when SqliteHelper.DB.FindRow<Pet>(item.Subject) is { PetSkin: [var first, ..] } => PetSelectUiMgr.CardOf(first),
        _ => null,
    };

    private static string OwnerOf(ItemConfig item) => item.type switch
    {
        ItemType.Hero => Hub.ChooseHeroData.GetHeroOccupationName(item.Subject),
        ItemType.Skin when ItemLook.Of(item) is { Name: not 0 and var name } => AnalysisInTranslate.GetTableInTranslate(name),
        _ => "",
    };
}
