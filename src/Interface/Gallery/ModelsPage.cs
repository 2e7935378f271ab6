/*
 * Shows a hero model that follows the centre of a carousel. Init fills the carousel, Open builds
 * the preview for the hero in the centre, and later selections swap the model in that same
 * preview. Close clears it, so _preview is null while the page is closed, and Select uses this to
 * ignore selections until Open has run.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>A hero to turn around, chosen with a carousel.</summary>
[GalleryPage(50, "Models", "Samples/Gallery/Models")]
public sealed class ModelsPage(Node transform) : GalleryPage(transform)
{
    private static readonly string[] _moves = ["attack", "skill1", "skill2", "greet", "win"];

    private RenderTextureModel? _preview;
    private int _clicks;

    [TransformPath("model")] private readonly Node _model = null!;
    [TransformPath("name")] private readonly Text _name = null!;
    [TransformPath("carousel")] private readonly EnhanceScrollView _carousel = null!;
    [TransformPath("left")] private readonly IButton _left = null!;
    [TransformPath("right")] private readonly IButton _right = null!;

    public override void Init()
    {
        base.Init();
        _carousel.onItemInit = (index, cell) =>
        {
            cell.Need<Image>("hero").Sprite = HeroPictures.Square(index);
            EnhanceItem item = cell.Need<EnhanceItem>();
            item.onSelect.AddListener(() => Select(index, cell, true));
            item.notSelect.AddListener(() => Select(index, cell, false));
        };
        _left.onClick.AddListener(_carousel.OnBtnLeftClick);
        _right.onClick.AddListener(_carousel.OnBtnRightClick);
        // Set before InitData, which builds the carousel; index 2 is the third hero.
        _carousel.startCenterIndex = 2;
        _carousel.InitData(HeroPictures.Count, "Samples/Gallery/Skin");
    }

    /// <summary>What stands before a camera is drawn in every frame: it goes with the page.</summary>
    public override void Close()
    {
        base.Close();
        _preview?.Clear();
        _preview = null;
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        // Needs a centre item, so Init must have filled the carousel before the page is opened.
        ShowHero(_carousel.curCenterItem!.CurveOffSetIndex);
    }

    private void Select(int index, Node cell, bool isCenter)
    {
        cell.Need("chosen").Active = isCenter;
        // The mark on the cell is updated in either case, but without a preview no model is
        // loaded.
        if (isCenter && _preview is not null) ShowHero(index);
    }

    private void ShowHero(int index)
    {
        // Indexes start at 0 and the model names at 1: index 2 loads hero03_model01_h.
        ModelInfo hero = new($"HighModel/Hero/hero0{index + 1}_model01_h", new Vector3(0, -1.41f, 3.7f), new Vector3(0, 180, 0));
        _name.text = $"英雄 {index + 1}";
        if (_preview is not null)
        {
            _preview.UpdateModel(hero);
            return;
        }
        _preview = new RenderTextureModel(_model, new RenderTextureModel.RenderInfo(isDrag: true, isOnclick: true, width: 900, height: 680), hero);
        // Added once per preview, as the branch above returns early. The model is looked up at the
        // click, so the listener does not hold on to an earlier hero. The moves go round: the
        // sixth click is attack again, and the count carries on after the page is reopened.
        _preview.button!.onClick.AddListener(() => _preview.modelList[0]?.GetAll<Animator>()[0].SetTrigger(_moves[_clicks++ % _moves.Length]));
    }
}
