using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A prize stands free in the light, and so larger than in the cell that it has elsewhere. Whose it is stands there himself.</summary>
internal static class FreeItem
{
    private const float ThingSize = 1.1f, FigureSize = 1.65f;

    /// <summary>Shares of the cell.</summary>
    private const float FigureLift = 0.11f;

    /// <summary>The lower right corner of the figure: most have their face above it.</summary>
    private static readonly Vector2 _atFeet = new(0.16f, -0.87f);

    public static void Show(Node cell, int itemID, int num, bool showTips)
    {
        if (Hub.BagMgr.GetItemConfigByID(itemID) is not { } config) return;
        PropTableTool.SetItemDate(EPropType.getProp, itemID, num, cell, showTips, isShowBg: true);
        PropTableTool.ShineInsteadOfFrame(cell, config.quality);
        Image picture = cell.Need<Image>("ico");
        Sprite? figure = IsOfSomebody(config.type) ? ItemLook.FigureOf(config) : null;
        if (figure is not null) picture.Sprite = figure;
        float size = cell.Rect!.Width;
        picture.Node.LocalScale = new Vector3(figure is null ? ThingSize : FigureSize);
        picture.Rect.AnchoredPosition = new Vector2(0, figure is null ? 0 : FigureLift * size);
        cell.Need("img_Mark").Rect!.AnchoredPosition = figure is null ? Vector2.Zero : _atFeet * size;
    }

    private static bool IsOfSomebody(ItemType type) =>
        type is ItemType.Fragment or ItemType.RoleExperienceCard or ItemType.SkinExperienceCard or ItemType.Hero or ItemType.Skin or ItemType.Pet;
}
