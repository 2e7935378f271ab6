using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Fragments of a hero or pet: the bar fills up towards the next level.</summary>
public sealed class SubWindow_ObtainFragment(Node transform, UIWidget_ObtainItem praent) : ObtainItemPage(transform, praent)
{
    private const float FillSeconds = 0.8f;
    private const int Fragments = 30003;
    private const int LevelUpPicture = 30807079;

    [TransformPath("txt_Name")] private readonly Text txt_Name = null!;
    [TransformPath("sld_Frg")] private readonly Slider sld_Frg = null!;
    [TransformPath("img_LevelUp")] private readonly Image img_LevelUp = null!;
    [TransformPath("Anim/vq_LevelUpAnim")] private readonly VqScalingAnimator vq_LevelUpAnim = null!;

    private int shown;

    public override void Close()
    {
        Tweens.Kill(this);
        base.Close();
    }

    protected override void OpenUI()
    {
        ItemInfo item = praent.itemInfo!;
        ItemConfig config = item.GetItemConfig()!;
        int got = config.AmountIn(item.num);
        AnalysisInTranslate.SetText(txt_Name, item.GetNameID());
        ShowItem(item, got);
        img_LevelUp.Sprite = AnalysisInTranslate.GetResourceObj(LevelUpPicture) as Sprite;
        SetSlider(FragmentProgress.Of(config), got);
        PlaySound(Fragments);
    }

    /// <summary>The fragments have been counted already when the pop-up tells of them.</summary>
    private void SetSlider(FragmentProgress now, int got)
    {
        img_LevelUp.Node.Active = false;
        Tweens.Kill(this);
        Count(now with { Held = Math.Max(0, now.Held - got) });
        Tweens.To(this, () => shown, held => Count(now with { Held = held }), now.Held, FillSeconds).SetEase(Ease.OutCubic);
    }

    private void Count(FragmentProgress progress)
    {
        shown = progress.Held;
        new FragmentBar(sld_Frg).Show(progress.Level, progress.Held, progress.Needed);
        if (!progress.IsEnough || img_LevelUp.Node.Active) return;
        img_LevelUp.Node.Active = true;
        vq_LevelUpAnim.Play();
    }
}
