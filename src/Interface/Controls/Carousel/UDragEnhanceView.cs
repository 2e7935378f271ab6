using Valley.Engine;

namespace Valley.Interface;

/// <summary>Hands the drags of a cell to its carousel.</summary>
public sealed class UDragEnhanceView : InterfaceBehaviour, IBeginDrag, IDrag, IEndDrag
{
    private EnhanceScrollView? _enhanceScrollView;

    public void SetScrollView(EnhanceScrollView view) => _enhanceScrollView = view;

    /// <summary>Only there to take the drag.</summary>
    public void OnBeginDrag(PointerEvent pointer) { }

    public void OnDrag(PointerEvent pointer) => _enhanceScrollView?.OnDragEnhanceViewMove(pointer.Delta.X, pointer.Delta.Y);

    public void OnEndDrag(PointerEvent pointer) => _enhanceScrollView?.OnDragEnhanceViewEnd();
}
