using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Somebody new, or something new to wear, as a model.</summary>
public sealed class SubWindow_ObtainSkin(Node transform, UIWidget_ObtainItem praent) : ObtainPage(transform, praent)
{
    private const int SomebodyNew = 40001;

    private static readonly RenderTextureModel.RenderInfo picture = new(width: 684, height: 649);

    private static readonly int[] trialTexts = [91800103, 91800104, 91800114, 91800115];

    [TransformPath("model")] private readonly Node model = null!;
    [TransformPath("txt_Name")] private readonly Text txt_Name = null!;
    [TransformPath("txt_SkinName")] private readonly Text txt_SkinName = null!;
    [TransformPath("txt_Limit")] private readonly Text txt_Limit = null!;

    private RenderTextureModel? render;

    public override void Close()
    {
        render?.Clear();
        render = null;
        base.Close();
    }

    protected override void OpenUI()
    {
        ItemInfo item = praent.itemInfo!;
        ItemLook? look = ItemLook.Of(item.GetItemConfig()!);
        ShowName(txt_Name, look?.Name ?? 0, item.GetItemQuality());
        ShowName(txt_SkinName, look?.Skin ?? 0, item.GetItemQuality());
        txt_Limit.text = SecondsOfTrial(item) is { } seconds ? TimeLeft.Tell(seconds, trialTexts) : "";
        UIWindowEffect.ShowWindow_Scale(model, PopSeconds);
        PlaySound(SomebodyNew);
        if (look is null) return;
        if (render is null) render = new RenderTextureModel(model, picture, look.Model);
        else render.UpdateModel(look.Model);
    }

    private static void ShowName(Text label, int name, int quality)
    {
        label.text = name == 0 ? "" : AnalysisInTranslate.GetTableInTranslate(name);
        label.Color = QualityTableTool.GetColor(quality);
    }

    private static long? SecondsOfTrial(ItemInfo item)
    {
        if (item.GetItemType() is not (ItemType.RoleExperienceCard or ItemType.SkinExperienceCard)) return null;
        int end = item.GetOverTimeStamp(out int type);
        return type switch
        {
            1 or 2 => Math.Max(0, end - GameDataManager.Inst.UserData!.mUserInfo.GetStampServerTime()),
            3 => end,
            _ => null,
        };
    }
}
