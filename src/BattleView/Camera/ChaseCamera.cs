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

    /// <summary>What the view is made for.</summary>
    private const float UsualAspect = 16 / 9f;

    private Node? _rig, _dragNode, _followed;
    private Camera? _camera;
    private float _moveTime, _dragTime;
    private bool _isCameraDragged;
    private float _widening = 1;

    /// <summary>Where it is, or would be if it followed nobody else.</summary>
    private Vector3 _near;
    private Vector3 _dragTarget;

    public Camera? mainCamera => _camera;

    /// <summary>Half the height of the view when the battle began.</summary>
    public float CameraOrthoSize { get; private set; }

    /// <summary>Nothing where more than two fight.</summary>
    [NotSaved]
    public DuelView? Duel
    {
        get;
        set
        {
            field = value;
            if (value is null) return;
            CameraOrthoSize = value.HalfHeight;
            _camera?.OrthographicSize = value.HalfHeight;
        }
    }

    public void Init()
    {
        _rig = Node;
        _dragNode = Node.Find("DragParent");
        _camera = _dragNode?.Find<Camera>("SceneCamera");
        CameraOrthoSize = (_camera?.OrthographicSize ?? 0) / _widening;
    }

    public bool IsFollowing(Node? target) => target is not null && _followed == target;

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
        Duel?.Begin();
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
    }

    protected override void OnLateUpdate()
    {
        if (_camera is null || _rig is not { } rig || !Exists(_followed)) return;
        _near = Glide.Step(_near, Within(_followed.Position), ref _moveTime);
        if (Duel is { } duel)
        {
            duel.Show(rig, _camera, _near, _followed.Position);
        }
        else
        {
            rig.Position = _near;
            Widen(_camera);
        }
        if (_isCameraDragged && _dragNode is { } drag)
            drag.LocalPosition = Glide.Step(drag.LocalPosition, _dragTarget, ref _dragTime);
    }

    private Vector3 Within(Vector3 place) => Duel?.Within(place) ?? place;

    /// <summary>In a narrow window one sees farther up and down, so that less is missing at the sides.</summary>
    private void Widen(Camera camera)
    {
        float widening = MathF.Sqrt(Math.Max(1, UsualAspect / Screen.Aspect));
        if (widening == _widening) return;
        camera.OrthographicSize *= widening / _widening;
        _widening = widening;
    }
}
