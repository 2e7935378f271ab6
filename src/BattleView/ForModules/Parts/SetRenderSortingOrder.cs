/*
 * Sets the sorting order of its node's renderer, if any, once at the start.
 */
using Valley.Engine;

namespace Valley.BattleView;

public sealed class SetRenderSortingOrder : Behaviour
{
    public int order { get; set; }

    protected override void OnStart()
    {
        if (Get<Renderer>() is { } renderer) renderer.SortingOrder = order;
    }
}
