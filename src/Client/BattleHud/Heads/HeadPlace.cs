using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Keeps a display over the head of a unit.</summary>
internal sealed class HeadPlace
{
    /// <summary>What a building's bar leaves free above it, for numbers, map and score, and how far below the middle of its foot it comes for that.</summary>
    private const float RoomAbove = 310, BelowFoot = 100;

    private readonly Rect _display, _canvas = MobaGameSys.instance.CanvasRoot.Rect!;
    private readonly Camera? _camera = MobaGameSys.instance.ChaseCamera.mainCamera;
    private readonly Node _head;

    /// <summary>Of buildings only: who stands there doesn't see their heads.</summary>
    private readonly Node? _foot;

    private Vector3 _headPlace, _cameraPlace;
    private Quaternion _cameraTurn;

    public HeadPlace(BaseEntity unit, Node display)
    {
        _display = display.Rect!;
        _head = unit.View.GetTransformByHangPoint(EHangPoint.EHeadPoint) ?? MobaGameSys.instance.ModelRoot;
        if (unit.IsBuilding) _foot = unit.View.transform;
    }

    public Vector2 OnCanvas => _display.AnchoredPosition;

    public bool IsInView
    {
        get
        {
            if (_camera is null) return false;
            Vector3 head = _camera.WorldToViewport(_head.Position);
            float lowest = _foot is null ? head.Y : _camera.WorldToViewport(_foot.Position).Y;
            return lowest <= 1 && head is { X: >= 0 and <= 1, Y: >= 0, Z: > 0 };
        }
    }

    /// <summary>Once a picture.</summary>
    public void Follow()
    {
        if (_camera?.Node is not { } camera) return;
        if (_head.Position != _headPlace || camera.Position != _cameraPlace || camera.Rotation != _cameraTurn) Find();
    }

    public void Find()
    {
        if (_camera is null) return;
        (_headPlace, _cameraPlace, _cameraTurn) = (_head.Position, _camera.Node.Position, _camera.Node.Rotation);
        Vector2 at = PlaceOf(_headPlace);
        if (_foot is not null) at.Y = Math.Min(at.Y, Math.Max(_canvas.Height - RoomAbove, PlaceOf(_foot.Position).Y - BelowFoot));
        _display.AnchoredPosition = at;
    }

    private Vector2 PlaceOf(Vector3 point)
    {
        Vector3 seen = _camera!.WorldToViewport(point);
        return new Vector2(seen.X, seen.Y) * _canvas.Size;
    }
}
