using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The normal attack darkens while it is held and sends out a ring.</summary>
public sealed class NormalSkillButtonEffect : InterfaceBehaviour
{
    private const float GrowTime = 0.5f, LargestScale = 1.2f;

    private static readonly Color Held = new(0.5f, 0.5f, 0.5f);

    private Tween? _ring;

    public SkillButton? btn_skill { get; set; }
    public Image? img_bg { get; set; }
    public Image? img_icon { get; set; }
    public Image? img_round { get; set; }

    protected override void OnCreated()
    {
        btn_skill?.onDownClick.AddListener(OnDown);
        btn_skill?.onUpClick.AddListener(OnUp);
    }

    private void OnDown()
    {
        SetColor(Held);
        if (img_round is not { } ring) return;
        _ring?.Kill();
        ring.Node.LocalScale = Vector3.One;
        ring.Color = Color.White;
        _ring = ring.Node.ScaleTo(LargestScale, GrowTime).OnComplete(() => ring.Color = Color.White.WithAlpha(0));
    }

    private void OnUp() => SetColor(Color.White);

    private void SetColor(Color color)
    {
        img_bg?.Color = color;
        img_icon?.Color = color;
    }
}
