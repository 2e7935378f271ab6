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
        Image picture = card.Need<Image>("img_Item");
        PropTableTool.SetMark(card.Need<Image>("img_Mark"), item.type);
        if (card.Find<Image>("img_Cover") is not { } cover)
        {
            ShowItem(picture, item, amount);
            return;
        }
        Sprite? hero = BResources.Load<Sprite>(HeroOf(item)), pet = hero is null ? StandingOf(item) : null;
        (cover.Node.Active, cover.Sprite) = (hero is not null, hero);
        Image whole = card.Need<Image>("img_Pet");
        (whole.Node.Active, whole.Sprite) = (pet is not null, pet);
        picture.Node.Active = hero is null && pet is null;
        if (picture.Node.Active) ShowItem(picture, item, amount);
        ShowGrade(card, item);
    }

    /// <summary>The tag with the grade, and whose it is.</summary>
    public static void ShowGrade(Node card, ItemConfig item)
    {
        AnalysisInTranslate.SetText(card.Find<Text>("img_Quality/txt_Quality"), QualityTableTool.GetNameID(item.quality));
        card.Need<Image>("img_Quality").Color = QualityTableTool.GetColor(item.quality);
        card.Need<Text>("txt_Owner").text = OwnerOf(item);
    }

    private static void ShowItem(Image picture, ItemConfig item, int amount)
    {
        if (item.id != Goods.Gold) PropTableTool.SetItemIcon(picture, item.id);
        else picture.Sprite = BResources.Load<Sprite>("Img/Dynamic_ItemIcon/" + _gold.First(gold => amount >= gold.Amount).Picture);
    }

    /// <summary>The whole hero or pet on a clear ground; nothing for all else.</summary>
    public static Sprite? StandingOf(ItemConfig item) =>
        item.type is ItemType.Hero or ItemType.Pet or ItemType.Skin ? ItemLook.FigureOf(item) : null;

    /// <summary>The picture that fills a card; pets are too small or too wide for one.</summary>
    private static string? HeroOf(ItemConfig item) => item.type switch
    {
        ItemType.Hero => SkinCard(Hub.ChooseHeroData.GetHeroCommonSkinID(item.Subject)),
        ItemType.Skin when item.Owner != ItemOwner.Pet => SkinCard(item.Subject),
        _ => null,
    };

    private static string? SkinCard(int skin) => SqliteHelper.DB.FindRow<Heroskin>(skin) is { } row ? AnalysisInTranslate.GetResourcePath(row.HeroSkinImage) : null;

    private static string OwnerOf(ItemConfig item) => item.type switch
    {
        ItemType.Hero => Hub.ChooseHeroData.GetHeroOccupationName(item.Subject),
        ItemType.Skin when ItemLook.Of(item) is { Name: not 0 and var name } => AnalysisInTranslate.GetTableInTranslate(name),
        _ => "",
    };
}
