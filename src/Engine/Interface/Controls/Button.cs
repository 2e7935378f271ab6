namespace Valley.Engine;

/// <summary>A plain button. In templates "Button" stands for the one of the game's windows, which can do more.</summary>
[Element("PlainButton")]
[Needs(typeof(Image))]
public sealed class Button : InterfaceBehaviour, IPointerClick
{
    public bool Interactable { get; set; } = true;

    public Listeners Clicked { get; } = new();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Interactable && !pointer.dragging) Clicked.Invoke();
    }
}
