/*
 * Reports press and release through plain delegates and a click through a listener list. A click
 * can come by two ways, OnPointerClick or a leave near the place of the press, and both end in
 * End. The flag lastIsdown is set by the press and used up by the first of them, so the second
 * gives nothing.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Tells when it is pressed and let go, and gives one click for each press, also when the pointer has just slipped off.</summary>
[Needs(typeof(Image))]
public sealed class IDown2Button : InterfaceBehaviour, IPointerDown, IPointerUp, IPointerExit, IPointerClick
{
    private Vector2 _startPos;

    public Action? onDown, onUp;

    public bool ischangeColor { get; set; }
    public Color changedColor { get; set; } = IDownButton.Grey;
    public Color OnClickColor { get; set; } = IDownButton.Held;

    public IComponentOnClick onClick { get; } = new();

    [NotSaved]
    public Color normalColor { get; set; } = Color.White;

    public Image? img { get; private set; }

    /// <summary>Pressed, and the press has not given its click yet.</summary>
    public bool lastIsdown { get; private set; }

    protected override void OnCreated()
    {
        img = Get<Image>();
        if (img is not null) normalColor = img.Color;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        _startPos = pointer.Position;
        lastIsdown = true;
        Tint(OnClickColor);
        // Called last, so a handler already sees lastIsdown set and the held colour.
        onDown?.Invoke();
    }

    /// <summary>
    /// Leaves flag and colour alone; the click or leave that follows resets them.
    /// </summary>
    public void OnPointerUp(PointerEvent pointer) => onUp?.Invoke();

    public void OnPointerExit(PointerEvent pointer)
    {
        bool isNear = Vector2.Distance(pointer.Position, _startPos) <= I3DButton.LongestClick;
        // Leaving too far away or while dragging uses up the press without a click.
        End(isClick: isNear && !pointer.dragging);
    }

    public void OnPointerClick(PointerEvent pointer) => End(isClick: true);

    private void End(bool isClick)
    {
        bool wasDown = lastIsdown;
        // Cleared before onClick is called, so a handler that sets off another leave cannot cause
        // a second click.
        lastIsdown = false;
        Tint(ischangeColor ? changedColor : normalColor);
        if (wasDown && isClick) onClick.Invoke();
    }

    private void Tint(Color color)
    {
        if (img is not null) img.Color = color;
    }
}
