/*
 * Shows a hero model that can be turned, picked with a carousel of portraits. Init builds the
 * carousel, Open creates the preview for the portrait in the centre, and Close clears it. In
 * between, each new centre swaps the model within the same preview. The preview field also tells
 * whether the page is open: while it is null, Select only marks the portrait.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>A hero to turn around, chosen with a carousel.</summary>
[GalleryPage(50, "Models", "Samples/Gallery/Models")]
public sealed class ModelsPage(Node transform) : GalleryPage(transform)
{
    private static readonly string[] moves = ["attack", "skill1", "skill2"];

    private RenderTextureModel? preview;
    private int clicks;

    [TransformPath("model")] private readonly Node model = null!;
    [TransformPath("name")] private readonly Text name = null!;
    [TransformPath("carousel")] private readonly EnhanceScrollView carousel = null!;
    [TransformPath("left")] private readonly IButton left = null!;
    [TransformPath("right")] private readonly IButton right = null!;

    public override void Init()
    {
        base.Init();
        carousel.onItemInit = (index, cell) =>
        {
            cell.Find<Image>("hero")!.Sprite = HeroPictures.Square(index);
            EnhanceItem item = cell.Get<EnhanceItem>()!;
            item.onSelect.AddListener(() => Select(index, cell, true));
            item.notSelect.AddListener(() => Select(index, cell, false));
        };
        left.onClick.AddListener(carousel.OnBtnLeftClick);
        right.onClick.AddListener(carousel.OnBtnRightClick);
        // The start index and the item callback must be in place before InitData builds the items.
        carousel.startCenterIndex = 2;
        carousel.InitData(HeroPictures.Count, "Samples/Gallery/Skin");
    }

    /// <summary>What stands before a camera is drawn in every frame: it goes with the page.</summary>
    public override void Close()
    {
        base.Close();
        preview?.Clear();
        // Null makes the next Open build a new preview instead of updating the cleared one.
        preview = null;
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        ShowHero(carousel.curCenterItem!.CurveOffSetIndex);
    }

    private void Select(int index, Node cell, bool isCenter)
    {
        cell.Find("chosen")!.Active = isCenter;
        // A selection that comes before Open, such as during Init, loads no model; ShowHero in
        // Open does that.
        if (isCenter && preview is not null) ShowHero(index);
    }

    private void ShowHero(int index)
    {
        // The index counts from zero, the model names from one: index 2 loads hero03.
        ModelInfo hero = new($"HighModel/Hero/hero0{index + 1}_model01_h", new Vector3(0, -1.41f, 3.7f), new Vector3(0, 180, 0));
        name.text = $"英雄 {index + 1}";
        if (preview is not null)
        {
            preview.UpdateModel(hero);
            return;
        }
        preview = new RenderTextureModel(model, new RenderTextureModel.RenderInfo(isDrag: true, isOnclick: true, width: 900, height: 680), hero);
        // Added only when the preview is created, so changing heroes doesn't stack listeners.
        // Clicks play attack, skill1, skill2 and attack again; while the model is null the whole
        // call is skipped, and clicks doesn't advance either.
        preview.button!.onClick.AddListener(() => preview.modelList[0]?.GetAll<Animator>()[0].SetTrigger(moves[clicks++ % moves.Length]));
    }
}
