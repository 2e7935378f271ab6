using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// Carries the battle's camera: it sits on a target or glides to it, and the player can push the camera away from it.
/// </summary>
[FrameOrder(0, late: -90)]
public sealed partial class ChaseCamera : Behaviour
{
    /// <summary>Seconds from the middle of the map to the hero when a battle begins.</summary>
    public const float MAX_ROAM_TIME = 5;

    private const float FullDrag = 5000, DragTime = 0.1f;
    private Node? _cCameraTrans, _cDragTrans, _cTargetTrans;
    private Camera? _cMainCamera;
    private float _fMoveTime, _fDragTime;
    private bool _bIsDragCamera, _bIsDestroy;
    private Vector3 _cDragTargetPos;

    public Camera? mainCamera => _cMainCamera;

    /// <summary>Half the height of the view when the battle began.</summary>
    public float CameraOrthoSize { get; private set; }

    public void Init()
    {
        _cCameraTrans = Node;
        _cDragTrans = Node.Find("DragParent");
        _cMainCamera = _cDragTrans?.Find<Camera>("SceneCamera");
        CameraOrthoSize = _cMainCamera?.OrthographicSize ?? 0;
        _bIsDestroy = false;
    }

    /// <summary>Follows the target; within so many seconds it is reached.</summary>
    public void SetFollower(Node? target, float time)
    {
        _cTargetTrans = target;
        if (target is null) return;
        _fMoveTime = time;
        if (time <= 0) _cCameraTrans?.Position = target.Position;
    }

    public void SetForward(Vector3 forward) => _cCameraTrans?.Forward = forward;

    /// <summary>From the middle of the map to the target.</summary>
    public void StartRoam()
    {
        _cCameraTrans?.Position = Vector3.Zero;
        _fMoveTime = MAX_ROAM_TIME;
    }

    public void StopRoam() => _fMoveTime = 0;

    public void OnDragStart() => _bIsDragCamera = true;

    /// <param name="offset">How far the stick is pushed.</param>
    /// <param name="dragJoystickRadius">How far it can be pushed.</param>
    public void DragOffset(Vector2 offset, float dragJoystickRadius)
    {
        Vector2 push = offset * (FullDrag / dragJoystickRadius);
        _cDragTargetPos = new Vector3(push.X, 0, push.Y);
        _fDragTime = DragTime;
    }

    public void OnDragEnd()
    {
        _bIsDragCamera = false;
        _cDragTrans?.LocalPosition = Vector3.Zero;
    }

    public void Clear()
    {
        _cMainCamera = null;
        _cCameraTrans = null;
        _bIsDestroy = true;
    }

    protected override void OnLateUpdate()
    {
        if (_bIsDestroy || _cMainCamera is null || _cCameraTrans is not { } rig || !Exists(_cTargetTrans)) return;
        rig.Position = Glide.Step(rig.Position, _cTargetTrans.Position, ref _fMoveTime);
        if (_bIsDragCamera && _cDragTrans is { } drag)
            drag.LocalPosition = Glide.Step(drag.LocalPosition, _cDragTargetPos, ref _fDragTime);
    }
}
