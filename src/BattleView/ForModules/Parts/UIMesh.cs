using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Puts a model that stands inside the interface above the pictures around it.</summary>
public sealed class UIMesh : Behaviour
{
    public int OrderInLayer { get; set; } = 10;

    protected override void OnEnabled()
    {
        if (Get<Renderer>() is { } renderer) renderer.SortingOrder = OrderInLayer;
    }
}
