using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Hands the drags that a camera's ray brings to the carousel of the cell.</summary>
public sealed class DragEnhanceView : Behaviour
{
    private EnhanceScrollView? _enhanceScrollView;

    public void SetScrollView(EnhanceScrollView view) => _enhanceScrollView = view;

    public void OnEnhanceViewDrag(Vector2 delta) => _enhanceScrollView?.OnDragEnhanceViewMove(delta.X, delta.Y);

    public void OnEnhaneViewDragEnd() => _enhanceScrollView?.OnDragEnhanceViewEnd();
}
