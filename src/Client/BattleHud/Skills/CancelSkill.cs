using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// The field over which letting go of a skill button casts nothing. It reddens under the thumb. Whoever aims with the mouse at
/// a place that the field then covers wants to cast: for him it counts only once he has left it.
/// </summary>
[Needs(typeof(Image), typeof(CanvasGroup))]
public sealed class CancelSkill : InterfaceBehaviour, IPointerEnter, IPointerExit
{
    public static readonly Color NORMAL_COLOR = Color.White;
    public static readonly Color ENTER_COLOR = new(1, 0.4392157f, 0.4392157f);

    private CanvasGroup _canvasGroup = null!;
    private Image _image = null!;
    private Text? _text;
    private bool _coversAim;

    public bool IsEnter { get; private set; }

    public void Show()
    {
        IsEnter = false;
        _coversAim = IsUnderMouse();
        SetColor(NORMAL_COLOR);
        SetShown(true);
    }

    public void Hide()
    {
        IsEnter = false;
        SetColor(NORMAL_COLOR);
        SetShown(false);
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (_coversAim) return;
        SetColor(ENTER_COLOR);
        IsEnter = true;
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        SetColor(NORMAL_COLOR);
        IsEnter = false;
    }

    protected override void OnCreated()
    {
        _canvasGroup = Need<CanvasGroup>();
        _image = Need<Image>();
        _text = Node.Find<Text>("Text");
        Hide();
    }

    protected override void OnUpdate() => _coversAim = _coversAim && IsUnderMouse();

    private bool IsUnderMouse() => Rect.TryScreenToLocal(Input.Mouse, null, out Vector2 place) && Rect.LocalArea.Contains(place);

    /// <summary>While nobody aims, the field must not keep touches from what lies behind it.</summary>
    private void SetShown(bool shown)
    {
        _canvasGroup.Alpha = shown ? 1 : 0;
        _image.RaycastTarget = shown;
    }

    private void SetColor(Color color)
    {
        _image.Color = color;
        _text?.Color = color;
    }
}
