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
    private Node? _rig, _dragNode, _followed;
    private Camera? _camera;
    private float _moveTime, _dragTime;
    private bool _isCameraDragged, _isDestroyed, _isRoaming;
    private Vector3 _dragTarget;

    public Camera? mainCamera => _camera;

    /// <summary>Half the height of the view when the battle began.</summary>
    public float CameraOrthoSize { get; private set; }

    /// <summary>How far it goes from the middle of the map to either side.</summary>
    [NotSaved] public float Reach { get; set; } = float.MaxValue;

    /// <summary>How many times as much one sees when the way from the middle of the map to the hero begins.</summary>
    [NotSaved] public float Overview { get; set; } = 1;

    public void Init()
    {
        _rig = Node;
        _dragNode = Node.Find("DragParent");
        _camera = _dragNode?.Find<Camera>("SceneCamera");
        CameraOrthoSize = _camera?.OrthographicSize ?? 0;
        _isDestroyed = false;
    }

    /// <param name="halfHeight">Metres, as the camera sees them.</param>
    public void SetView(float halfHeight)
    {
        CameraOrthoSize = halfHeight;
        _camera?.OrthographicSize = halfHeight;
    }

    /// <summary>Follows the target; within so many seconds it is reached.</summary>
    public void SetFollower(Node? target, float time)
    {
        _followed = target;
        if (target is null) return;
        _moveTime = time;
        if (time <= 0) _rig?.Position = Within(target.Position);
    }

    public void SetForward(Vector3 forward) => _rig?.Forward = forward;

    /// <summary>From the middle of the map to the target.</summary>
    public void StartRoam()
    {
        _rig?.Position = Vector3.Zero;
        _moveTime = MAX_ROAM_TIME;
        _isRoaming = Overview > 1;
    }

    public void StopRoam() => _moveTime = 0;

    public void OnDragStart() => _isCameraDragged = true;

    /// <param name="offset">How far the stick is pushed.</param>
    /// <param name="dragJoystickRadius">How far it can be pushed.</param>
    public void DragOffset(Vector2 offset, float dragJoystickRadius)
    {
        Vector2 push = offset * (FullDrag / dragJoystickRadius);
        _dragTarget = new Vector3(push.X, 0, push.Y);
        _dragTime = DragTime;
    }

    public void OnDragEnd()
    {
        _isCameraDragged = false;
        _dragNode?.LocalPosition = Vector3.Zero;
    }

    public void Clear()
    {
        _camera = null;
        _rig = null;
        _isDestroyed = true;
    }

    protected override void OnLateUpdate()
    {
        if (_isDestroyed || _camera is null || _rig is not { } rig || !Exists(_followed)) return;
        rig.Position = Glide.Step(rig.Position, Within(_followed.Position), ref _moveTime);
        if (_isRoaming) Approach(_camera);
        if (_isCameraDragged && _dragNode is { } drag)
            drag.LocalPosition = Glide.Step(drag.LocalPosition, _dragTarget, ref _dragTime);
    }

    private Vector3 Within(Vector3 place) => place with { X = Math.Clamp(place.X, -Reach, Reach) };

    private void Approach(Camera camera)
    {
        float left = Math.Clamp(_moveTime / MAX_ROAM_TIME, 0, 1);
        camera.OrthographicSize = CameraOrthoSize * (1 + (Overview - 1) * left * left * (3 - 2 * left));
        _isRoaming = left > 0;
    }
}
