using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Fragments of a hero or pet: the bar fills up towards the next level.</summary>
public sealed class SubWindow_ObtainFragment(Node transform, UIWidget_ObtainItem parent) : ObtainItemPage(transform, parent)
{
    private const float FillSeconds = 0.8f;
    private const int Fragments = 30003;
    private const int LevelUpPicture = 30807079;

    [TransformPath("words/txt_Name")] private readonly Text _nameText = null!;
    [TransformPath("words/sld_Frg")] private readonly Slider _fragmentSlider = null!;
    [TransformPath("words/img_LevelUp")] private readonly Image _levelUpImage = null!;
    [TransformPath("Anim/vq_LevelUpAnim")] private readonly VqScalingAnimator _levelUpAnimator = null!;

    /// <summary>How much of what the player got has run into the bar, from 0 to 1.</summary>
    private float _filled;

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
        AnalysisInTranslate.SetText(_nameText, item.GetNameID());
        ShowItem(item);
        _levelUpImage.Sprite = AnalysisInTranslate.GetResourceObj(LevelUpPicture) as Sprite;
        SetSlider(config, got);
        PlaySound(Fragments);
    }

    private void SetSlider(ItemConfig fragment, int got)
    {
        _levelUpImage.Node.Active = false;
        Tweens.Kill(this);
        Fill(fragment, got, 0);
        Tweens.To(this, () => _filled, part => Fill(fragment, got, part), 1, FillSeconds).SetEase(Ease.OutCubic);
    }

    /// <summary>The server counts the fragments before the pop-up tells of them, or a moment later: so every step asks again.</summary>
    private void Fill(ItemConfig fragment, int got, float part)
    {
        _filled = part;
        FragmentProgress now = FragmentProgress.Of(fragment);
        now = now with { Held = Math.Max(0, now.Held - (int)(got * (1 - part))) };
        new FragmentBar(_fragmentSlider).Show(now.Level, now.Held, now.Needed);
        if (!now.IsEnough || _levelUpImage.Node.Active) return;
        _levelUpImage.Node.Active = true;
        _levelUpAnimator.Play();
    }
}
