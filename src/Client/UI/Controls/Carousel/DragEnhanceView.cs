using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Hands the drags that a camera's ray brings to the carousel of the cell.</summary>
public sealed class DragEnhanceView : Behaviour
{
    private EnhanceScrollView? enhanceScrollView;

    public void SetScrollView(EnhanceScrollView view) => enhanceScrollView = view;

    public void OnEnhanceViewDrag(Vector2 delta) => enhanceScrollView?.OnDragEnhanceViewMove(delta.X, delta.Y);

    public void OnEnhaneViewDragEnd() => enhanceScrollView?.OnDragEnhanceViewEnd();
}
