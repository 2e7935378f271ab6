/*
 * Turns touches into drags of a carousel seen through a camera. In each frame the first touch is
 * read: its beginning picks the cell under it, its movement goes to that cell's DragEnhanceView,
 * and its end lets the carousel settle. Nothing happens until SetTargetCameraAndMask has supplied
 * a camera, as EnhanceScrollView.EnableDrag does.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Drags the cells of a carousel that stands in the world: the first finger takes the cell under it.</summary>
public sealed class EnhanceDragController : Behaviour
{
    public const int InterfaceLayer = 5;

    private DragEnhanceView? _dragTarget;
    private Camera? _targetCamera;
    private int _rayCastMask;
    private bool _dragStart;

    public void SetTargetCameraAndMask(Camera camera, int mask) => (_targetCamera, _rayCastMask) = (camera, mask);

    protected override void OnUpdate()
    {
        if (_targetCamera is null || Input.Touches is not [var touch, ..]) return;
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                _dragTarget = FindTarget(touch.Position);
                break;
            case TouchPhase.Moved when _dragTarget is not null:
                // Stays set after the first real movement; a tap that never moves sends neither a
                // drag nor a drag end, so the carousel isn't made to settle.
                _dragStart |= touch.Delta != Vector2.Zero;
                if (_dragStart) _dragTarget.OnEnhanceViewDrag(touch.Delta);
                break;
            case TouchPhase.Ended:
                if (_dragStart) _dragTarget?.OnEnhaneViewDragEnd();
                (_dragTarget, _dragStart) = (null, false);
                break;
        }
    }

    /// <summary>The foremost cell whose rectangle the ray through the pixel meets.</summary>
    private DragEnhanceView? FindTarget(Vector2 pixel)
    {
        Vector2 share = pixel / _targetCamera!.PixelSize;
        if (share is not { X: >= 0 and <= 1, Y: >= 0 and <= 1 }) return null;
        // The mask has one bit for each layer: with 1 << 5, a cell on layer 5 gives 32 >> 5 & 1 =
        // 1 and is tested, while other layers give 0.
        return Node.GetAll<DragEnhanceView>().FindLast(cell => (_rayCastMask >> cell.Node.Layer & 1) != 0
            && cell.Node.Rect is { } rect && rect.TryScreenToLocal(pixel, _targetCamera, out Vector2 at) && rect.LocalArea.Contains(at));
    }
}
