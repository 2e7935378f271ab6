namespace Valley.Engine;

/// <summary>A plain button. The game's windows use their own ones, which can do more.</summary>
[Needs(typeof(Image))]
public sealed class Button : InterfaceBehaviour, IPointerClick
{
    public bool Interactable { get; set; } = true;

    public Listeners Clicked { get; } = new();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Interactable) Clicked.Invoke();
    }
}
