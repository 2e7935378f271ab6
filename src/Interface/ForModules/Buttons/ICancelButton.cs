/*
 * Turns pointer events on an image into calls to four listener lists and a tint. OnPointerDown
 * notes the place and sets lastIsdown, and OnPointerExit uses both to decide whether the press was
 * a click. OnPointerUp goes by isExit, which a press raises.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Works while it is held; letting go ends that, leaving near the place of the press counts as a click.</summary>
[Needs(typeof(Image))]
public sealed class ICancelButton : InterfaceBehaviour, IPointerDown, IPointerUp, IPointerExit
{
    private Vector2 _startPos;

    public bool interactable { get; set; } = true;
    public bool ischangeColor { get; set; }
    public Color changedColor { get; set; } = IDownButton.Grey;
    public Color OnClickColor { get; set; } = IDownButton.Held;

    public IComponentOnClick onClick { get; } = new();
    public IComponentOnClick onDownClick { get; } = new();
    public IComponentOnClick onExitClick { get; } = new();
    public IComponentOnClick onCancelClick { get; } = new();

    [NotSaved]
    public Color normalColor { get; set; } = Color.White;

    public Image? img { get; private set; }
    public PolygonShape? polygonCollider { get; private set; }
    public bool isExit { get; private set; }
    public bool lastIsdown { get; private set; }

    protected override void OnCreated()
    {
        img = Get<Image>();
        polygonCollider = Get<PolygonShape>();
        // Replaces a normalColor that was set before creation.
        if (img is not null) normalColor = img.Color;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!interactable) return;
        isExit = true;
        onDownClick.Invoke();
        _startPos = pointer.Position;
        lastIsdown = true;
        Tint(OnClickColor);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (isExit) onCancelClick.Invoke();
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        if (!interactable) return;
        // Kept aside because the flag is cleared and the colour reset on any leave, also when the
        // pointer was merely passing over.
        bool wasDown = lastIsdown;
        lastIsdown = false;
        Tint(ischangeColor ? changedColor : normalColor);
        // The limit itself still counts: pressed at (100, 100) and left at (109, 112) is a
        // distance of 15, so it is a click.
        if (!wasDown || Vector2.Distance(pointer.Position, _startPos) > I3DButton.LongestClick) return;
        // A drag suppresses onClick, but onExitClick is still called.
        if (!pointer.dragging) onClick.Invoke();
        onExitClick.Invoke();
        isExit = true;
    }

    private void Tint(Color color)
    {
        // An image without a sprite keeps its colour.
        if (img?.Sprite is not null) img.Color = color;
    }
}
