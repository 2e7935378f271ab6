using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Carries the battle's camera: it sits on a target or glides to it, and the player can push the camera away from it.
/// </summary>
[FrameOrder(0, late: -90)]
public sealed class ChaseCamera : Behaviour
{
    /// <summary>Seconds from the middle of the map to the hero when a battle begins.</summary>
    public const float MAX_ROAM_TIME = 5;

    private const float FullDrag = 5000, DragTime = 0.1f;

    private readonly CameraShake _shake = new();
    private Node? m_cCameraTrans, m_cDragTrans, m_cTargetTrans;
    private Camera? m_cMainCamera;
    private float m_fMoveTime, m_fDragTime;
    private bool m_bIsDragCamera, m_bIsDestroy;
    private Vector3 m_cDragTargetPos;

    public Camera? mainCamera => m_cMainCamera;

    /// <summary>Half the height of the view when the battle began.</summary>
    public float CameraOrthoSize { get; private set; }

    public void Init()
    {
        m_cCameraTrans = Node;
        m_cDragTrans = Node.Find("DragParent");
        m_cMainCamera = m_cDragTrans?.Find<Camera>("SceneCamera");
        CameraOrthoSize = m_cMainCamera?.OrthographicSize ?? 0;
        m_bIsDestroy = false;
    }

    /// <summary>Follows the target; within so many seconds it is reached.</summary>
    public void SetFollower(Node? target, float time)
    {
        m_cTargetTrans = target;
        if (target is null) return;
        m_fMoveTime = time;
        if (time <= 0) m_cCameraTrans?.Position = target.Position;
    }

    public void SetForward(Vector3 forward) => m_cCameraTrans?.Forward = forward;

    public void SetOrthoSize(float size, float time)
    {
        if (m_cMainCamera is not { } camera) return;
        if (time <= 0)
        {
            camera.OrthographicSize = size;
            return;
        }
        camera.Node.ScaleTo(CameraOrthoSize / size, time);
        Tweens.To(camera, () => camera.OrthographicSize, value => camera.OrthographicSize = value, size, time);
    }

    /// <summary>From the middle of the map to the target.</summary>
    public void StartRoam()
    {
        m_cCameraTrans?.Position = Vector3.Zero;
        m_fMoveTime = MAX_ROAM_TIME;
    }

    public void StopRoam() => m_fMoveTime = 0;

    public void OnDragStart() => m_bIsDragCamera = true;

    /// <param name="offset">How far the stick is pushed.</param>
    /// <param name="dragJoystickRadius">How far it can be pushed.</param>
    public void DragOffset(Vector2 offset, float dragJoystickRadius)
    {
        Vector2 push = offset * (FullDrag / dragJoystickRadius);
        m_cDragTargetPos = new Vector3(push.X, 0, push.Y);
        m_fDragTime = DragTime;
    }

    public void OnDragEnd()
    {
        m_bIsDragCamera = false;
        m_cDragTrans?.LocalPosition = Vector3.Zero;
    }

    /// <param name="nTime">Milliseconds.</param>
    /// <param name="nShakeDelta">How far, in thousandths.</param>
    public void Shake(int nTime, int nShakeDelta, int nShakeSpeed = CameraShake.UsualSpeed) =>
        _shake.Start(nTime, nShakeDelta, nShakeSpeed);

    public Vector3 GetShakeOffset() => _shake.Next();

    public void Clear()
    {
        m_cMainCamera = null;
        m_cCameraTrans = null;
        m_bIsDestroy = true;
    }

    protected override void OnLateUpdate()
    {
        if (m_bIsDestroy || m_cMainCamera is null || m_cCameraTrans is not { } rig || !Exists(m_cTargetTrans)) return;
        rig.Position = Glide.Step(rig.Position, m_cTargetTrans.Position, ref m_fMoveTime);
        if (m_bIsDragCamera && m_cDragTrans is { } drag)
            drag.LocalPosition = Glide.Step(drag.LocalPosition, m_cDragTargetPos, ref m_fDragTime);
    }
}
