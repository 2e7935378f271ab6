using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A page with the cell of one item and how many of it there are.</summary>
public abstract class ObtainItemPage(Node transform, UIWidget_ObtainItem parent) : ObtainPage(transform, parent)
{
    /// <summary>A prize stands free in the light, so it may be larger than the cell that it has elsewhere.</summary>
    private const float ThingSize = 1.1f, FigureSize = 1.65f, FigureLift = 27;

    private static readonly Vector2 _atShoulder = new(-26, -52);

    [TransformPath("Item")] private readonly Node _item = null!;
    [TransformPath("words")] private readonly Node _words = null!;
    [TransformPath("words/txt_Num")] private readonly Text _numText = null!;

    private Node _itemTemplate = null!;

    public override void Init()
    {
        base.Init();
        _itemTemplate = PropTableTool.AddCell(_item);
        // A press on the item goes on as one beside it does.
        _itemTemplate.Need("btn").Active = false;
        _itemTemplate.Need("PropType_getProp/numtex").Active = false;
    }

    private static bool IsOfSomebody(ItemType type) => type is ItemType.Fragment or ItemType.RoleExperienceCard or ItemType.SkinExperienceCard;

    /// <summary>With as many as the player counts.</summary>
    protected void ShowItem(ItemInfo item)
    {
        ItemConfig config = item.GetItemConfig()!;
        PropTableTool.SetItemDate(EPropType.getProp, item.itemId, item.num, _itemTemplate, showTips: false, isShowBg: true);
        PropTableTool.ShineInsteadOfFrame(_itemTemplate, config.quality);
        Image picture = _itemTemplate.Need<Image>("ico");
        Sprite? figure = IsOfSomebody(config.type) ? ItemLook.FigureOf(config) : null;
        if (figure is not null) picture.Sprite = figure;
        picture.Node.LocalScale = new Vector3(figure is null ? ThingSize : FigureSize);
        picture.Rect.AnchoredPosition = new Vector2(0, figure is null ? 0 : FigureLift);
        _itemTemplate.Need("img_Mark").Rect!.AnchoredPosition = figure is null ? Vector2.Zero : _atShoulder;
        _numText.text = $"X{config.AmountIn(item.num):N0}";
        praent.Stand.Throw(_itemTemplate, Vector2.Zero, _words);
        Node count = _numText.Node;
        Tweens.Kill(count);
        count.LocalScale = Vector3.Zero;
        count.ScaleTo(1, PopSeconds).SetDelay(PopSeconds).SetEase(Ease.OutBack);
    }
}
