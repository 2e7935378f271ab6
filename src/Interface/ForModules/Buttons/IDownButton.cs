/*
 * Gives its image one colour while it is pressed and the normal one after release or leave, and
 * calls the matching delegate. The three pointer events all go through Show. Its two static
 * colours also serve as defaults for other buttons here.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Tells when it is pressed, let go and left.</summary>
[Needs(typeof(Image))]
public sealed class IDownButton : InterfaceBehaviour, IPointerDown, IPointerUp, IPointerExit
{
    public delegate void OnDragDelegete();

    internal static readonly Color Grey = new(0.5f, 0.5f, 0.5f);
    internal static readonly Color Held = Color.FromRgb(0xC3C3C3);

    public OnDragDelegete? onDown, onUp, onExit;

    public Color OnClickColor { get; set; } = Held;

    [NotSaved]
    public Color normalColor { get; set; } = Color.White;

    public Image? img { get; private set; }

    /// <summary>
    /// Drops the handlers of all subscribers, not just those of the caller.
    /// </summary>
    public void RemoveAllListener() => onUp = onExit = onDown = null;

    protected override void OnCreated()
    {
        img = Get<Image>();
        if (img is not null) normalColor = img.Color;
    }

    public void OnPointerDown(PointerEvent pointer) => Show(OnClickColor, onDown);

    public void OnPointerUp(PointerEvent pointer) => Show(normalColor, onUp);

    public void OnPointerExit(PointerEvent pointer) => Show(normalColor, onExit);

    private void Show(Color color, OnDragDelegete? tell)
    {
        // The colour comes first, so a handler may replace it; without an image the handler is
        // still called.
        if (img is not null) img.Color = color;
        tell?.Invoke();
    }
}
