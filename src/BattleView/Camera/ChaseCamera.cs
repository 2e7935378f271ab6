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

    /// <summary>Between the view of the whole field and the one of the hero.</summary>
    private const float ApproachTime = 0.9f;

    /// <summary>What the view is made for.</summary>
    private const float UsualAspect = 16 / 9f;

    private Node? _rig, _dragNode, _followed;
    private Camera? _camera;
    private float _moveTime, _dragTime;
    private bool _isCameraDragged, _isDestroyed, _isLookingOver;
    private float _overview, _widening = 1;

    /// <summary>Where it is, or would be if it didn't look over the field.</summary>
    private Vector3 _near;
    private Vector3 _dragTarget;

    public Camera? mainCamera => _camera;

    /// <summary>Half the height of the view when the battle began.</summary>
    public float CameraOrthoSize { get; private set; }

    /// <summary>How far it goes from the middle of the map to either side.</summary>
    [NotSaved] public float Reach { get; set; } = float.MaxValue;

    /// <summary>Metres to either side of the middle that one sees while one looks over the whole field; 0 where there is no such view.</summary>
    [NotSaved] public float Overview { get; set; }

    public void Init()
    {
        _rig = Node;
        _dragNode = Node.Find("DragParent");
        _camera = _dragNode?.Find<Camera>("SceneCamera");
        CameraOrthoSize = (_camera?.OrthographicSize ?? 0) / _widening;
        _isDestroyed = false;
    }

    /// <param name="halfHeight">Metres, as the camera sees them.</param>
    public void SetView(float halfHeight)
    {
        CameraOrthoSize = _halfHeight = halfHeight;
        _camera?.OrthographicSize = halfHeight;
    }

    /// <summary>Follows the target; within so many seconds it is reached.</summary>
    public void SetFollower(Node? target, float time)
    {
        _followed = target;
        if (target is null) return;
        _moveTime = time;
        if (time <= 0) _rig?.Position = _near = Within(target.Position);
    }

    public void SetForward(Vector3 forward) => _rig?.Forward = forward;

    /// <summary>From the middle of the map to the target.</summary>
    public void StartRoam()
    {
        _rig?.Position = _near = Vector3.Zero;
        _moveTime = MAX_ROAM_TIME;
        LookOver(Overview > 0);
        _overview = _isLookingOver ? 1 : 0;
    }

    /// <summary>Shows the whole field instead of the target, for as long as nobody fights.</summary>
    public void LookOver(bool isWanted) => _isLookingOver = isWanted && Overview > 0;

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
        _near = Glide.Step(_near, Within(_followed.Position), ref _moveTime);
        rig.Position = _near;
        if (ClosestView > 0)
        {
            ComeCloser(rig, _camera);
            rig.Position = Within(_near + _shift);
            _camera.OrthographicSize = _halfHeight;
        }
        else Widen(_camera);
        if (_isLookingOver || _overview > 0) ShowOverview(rig, _camera);
        if (_isCameraDragged && _dragNode is { } drag)
            drag.LocalPosition = Glide.Step(drag.LocalPosition, _dragTarget, ref _dragTime);
    }

    private Vector3 Within(Vector3 place) => place with { X = Math.Clamp(place.X, -Reach, Reach) };

    /// <summary>In a narrow window one sees farther up and down, so that less is missing at the sides.</summary>
    private void Widen(Camera camera)
    {
        float widening = MathF.Sqrt(Math.Max(1, UsualAspect / Screen.Aspect));
        if (widening == _widening) return;
        camera.OrthographicSize *= widening / _widening;
        _widening = widening;
    }

    private void ShowOverview(Node rig, Camera camera)
    {
        // So much flatter, in degrees, it lies there like a stage before its sky.
        const float tilt = 13;
        _overview = Clock.Approach(_overview, _isLookingOver ? 1 : 0, ApproachTime);
        float share = _overview * _overview * (3 - 2 * _overview);
        float near = ClosestView > 0 ? _halfHeight : CameraOrthoSize;
        rig.Position = Vector3.Lerp(rig.Position, Vector3.Zero, share);
        _dragNode?.LocalRotation = Angles.FromEuler(new Vector3(-tilt * share, 0, 0));
        camera.OrthographicSize = float.Lerp(near, Math.Max(CameraOrthoSize, Overview / Screen.Aspect), share);
    }
}
