/*
 * Tints two images while the button is held and starts a growing ring at each press. Button and
 * images must be set before OnCreated, which subscribes and stores their colours.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The normal attack darkens while it is held and sends out a ring.</summary>
public sealed class NormalSkillButtonEffect : InterfaceBehaviour
{
    private const float GrowTime = 0.5f, LargestScale = 1.2f;

    private static readonly Color _held = new(0.5f, 0.5f, 0.5f);

    private Tween? _ring;
    private Color _ground, _icon;

    public SkillButton? btn_skill { get; set; }
    public Image? img_bg { get; set; }
    public Image? img_icon { get; set; }
    public Image? img_round { get; set; }

    protected override void OnCreated()
    {
        (_ground, _icon) = (img_bg?.Color ?? Color.White, img_icon?.Color ?? Color.White);
        btn_skill?.onDownClick.AddListener(OnDown);
        btn_skill?.onUpClick.AddListener(OnUp);
    }

    private void OnDown()
    {
        SetColor(_held);
        if (img_round is not { } ring) return;
        // A ring still growing would fight over the scale and, once complete, make the new one
        // transparent.
        _ring?.Kill();
        ring.Node.LocalScale = Vector3.One;
        ring.Color = Color.White;
        _ring = ring.Node.ScaleTo(LargestScale, GrowTime).OnComplete(() => ring.Color = Color.White.WithAlpha(0));
    }

    private void OnUp() => SetColor(Color.White);

    /// <summary>
    /// Starts from the stored colours, so presses do not add up: a channel of 0.8 becomes 0.4 under
    /// _held and 0.8 again under white.
    /// </summary>
    private void SetColor(Color tint)
    {
        img_bg?.Color = _ground * tint;
        img_icon?.Color = _icon * tint;
    }
}
