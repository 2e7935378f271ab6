/*
 * Shows a hero, pet, skin or trial card as a rendered model with its names and, for a trial, how
 * long it lasts. OpenUI takes the item from the owner and its look from ItemLook. The render is
 * kept while the page is reopened and given up in Close.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Somebody new, or something new to wear, as a model.</summary>
public sealed class SubWindow_ObtainSkin(Node transform, UIWidget_ObtainItem parent) : ObtainPage(transform, parent)
{
    private const int SomebodyNew = 40001, YouGotCard = 92400106;
    private const float LargeName = 2.1f;

    private static readonly RenderTextureModel.RenderInfo _picture = new(width: 1000, height: 950);

    private static readonly int[] _trialTexts = [91800103, 91800104, 91800114, 91800115];

    [TransformPath("title")] private readonly Text _titleText = null!;
    [TransformPath("model")] private readonly Node _model = null!;
    [TransformPath("txt_Name")] private readonly Text _nameText = null!;
    [TransformPath("txt_SkinName")] private readonly Text _skinNameText = null!;
    [TransformPath("txt_Limit")] private readonly Text _limitText = null!;

    private RenderTextureModel? _render;

    public override void Close()
    {
        // Dropping the reference makes the next OpenUI build a new render instead of updating the
        // cleared one.
        _render?.Clear();
        _render = null;
        base.Close();
    }

    protected override void OpenUI()
    {
        ItemInfo item = praent.itemInfo!;
        ItemLook? look = ItemLook.Of(item.GetItemConfig()!);
        // The card title needs both a trial item and a cache whose isUse is false; every other
        // case gets the usual title.
        AnalysisInTranslate.SetText(_titleText, IsTrial(item) && praent.cache is { isUse: false } ? YouGotCard : YouGot);
        ShowName(_nameText, look?.Name ?? 0, item.GetItemQuality());
        ShowName(_skinNameText, look?.Skin ?? 0, item.GetItemQuality());
        // Whoever comes himself gets the large letters that else a skin has.
        _nameText.Node.LocalScale = new(look is { Skin: 0 } ? LargeName : 1);
        _limitText.text = SecondsOfTrial(item) is { } seconds ? TimeLeft.Tell(seconds, _trialTexts) : "";
        UIWindowEffect.ShowWindow_Scale(_model);
        PlaySound(SomebodyNew);
        if (look is null) return;
        // The owner does not close a page that it opens twice running, so a second skin finds the
        // render still there and only changes its model.
        if (_render is null) _render = new RenderTextureModel(_model, _picture, look.Model);
        else _render.UpdateModel(look.Model);
    }

    /// <summary>
    /// A name of 0 means there is none: the label is emptied, so no text remains from the item
    /// before.
    /// </summary>
    private static void ShowName(Text label, int name, int quality)
    {
        label.text = name == 0 ? "" : AnalysisInTranslate.GetTableInTranslate(name);
        label.Color = QualityTableTool.GetColor(quality);
    }

    private static bool IsTrial(ItemInfo item) => item.GetItemType() is ItemType.RoleExperienceCard or ItemType.SkinExperienceCard;

    /// <summary>
    /// Null means no limit is shown. An end of 1000 at server time 940 gives 60 seconds, and a time
    /// already past gives 0. For OnceUsed the number is itself the length, so no clock is
    /// subtracted.
    /// </summary>
    private static long? SecondsOfTrial(ItemInfo item)
    {
        if (!IsTrial(item)) return null;
        int end = item.GetOverTimeStamp(out int type);
        return (ValidityKind)type switch
        {
            ValidityKind.UntilDate or ValidityKind.OnceObtained => Math.Max(0, end - Hub.mUserInfo.GetStampServerTime()),
            ValidityKind.OnceUsed => end,
            _ => null,
        };
    }
}
