using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>
/// The button of all windows and panels. While it is held it grows and takes on a tint; one press gives at most one click.
/// What it has asked of the server is not asked twice: until the answer is there, or none will come, it keeps its tint and rests.
/// </summary>
[Element("Button")]
[Needs(typeof(Image))]
public partial class IButton : InterfaceBehaviour, IPointerDown, IPointerUp, IPointerExit
{
    /// <summary>Square pixels: whoever moved further was dragging the list.</summary>
    private const float LeastDrag = 0.5f;

    private Vector2 _lastPosition;

    /// <summary>Before the press and during it.</summary>
    private Vector3 _scale, _heldScale;

    private IReadOnlyList<PendingRequest> _asked = [];

    public bool interactable { get; set; } = true;
    public bool isChangeScale { get; set; } = true;

    /// <summary>It lies in something that scrolls: a drag is no click.</summary>
    public bool isInDrag { get; set; }

    /// <summary>Whether it makes a sound.</summary>
    public bool isPublic { get; set; } = true;

    /// <summary>Whether it can be let go while other fingers are down.</summary>
    public bool isMultiTouch { get; set; }

    /// <summary>Only presses inside of the <see cref="PolygonShape"/> beside it count.</summary>
    public bool isPolygonClick { get; set; }

    public float scaleParam { get; set; } = 1.07f;
    public string audioPath { get; set; } = "AudioClip/Button_Click";

    public IComponentOnClick onDownClick { get; } = new();
    public IComponentOnClick onClick { get; } = new();
    public IComponentOnClick onPointerUp { get; } = new();
    public IComponentOnClick onPointerExit { get; } = new();

    /// <summary>The pointer has not left since the press.</summary>
    public bool isInRange { get; private set; }

    public bool isPress { get; private set; }

    public bool isResting => _asked.Any(request => !request.IsOver);

    public PolygonShape? polygon { get; private set; }

    protected override void OnCreated()
    {
        img = Get<Graphic>();
        if (img is null) return;
        img.RaycastTarget = true;
        normalColor = _targetColor = img.Color;
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (!interactable || isResting || (isPolygonClick && !IsInPolygon(pointer))) return;
        // A second finger presses anew what the first one still holds.
        if (isPress) Release();
        isInRange = isPress = true;
        ChangeColor(true);
        _scale = Node.LocalScale;
        Node.LocalScale = _heldScale = isChangeScale ? _scale * scaleParam : _scale;
        _lastPosition = pointer.Position;
        onDownClick.Invoke();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (!isPress || IsHeldByOtherFingers) return;
        Release();
        onPointerUp.Invoke();
        _lastPosition -= pointer.Position;
        if (isInDrag && pointer.dragging && _lastPosition.LengthSquared() >= LeastDrag) return;
        if (!isInRange) return;
        Click();
        if (isPublic && audioPath != "") AudioMgr.Inst.PlayUISound(audioPath);
    }

    public virtual void OnPointerExit(PointerEvent pointer)
    {
        if (isPress) Release();
        isInRange = false;
        onPointerExit.Invoke();
    }

    private void Click()
    {
        _asked = PendingRequest.BegunBy(onClick.Invoke);
        // A dialog that its own button has closed may have the next question before the answer is there.
        if (Parking.IsParked(Node)) _asked = [];
        if (!isResting) return;
        ChangeColor(true);
        foreach (PendingRequest request in _asked) request.WhenOver(() => ChangeColor(isPress || isResting));
    }

    /// <summary>Lets go of the button without telling anybody.</summary>
    protected void Release()
    {
        isPress = false;
        ChangeColor(false);
        // A list may have given its cell to another row meanwhile, at full size.
        if (Node.LocalScale == _heldScale) Node.LocalScale = _scale;
    }

    private bool IsHeldByOtherFingers =>
        !isMultiTouch && Input.Touches.Count >= 2 && Input.Touches[0].Phase != TouchPhase.Began;

    private bool IsInPolygon(PointerEvent pointer)
    {
        polygon ??= Get<PolygonShape>();
        if (polygon is not null)
            return Rect.TryScreenToWorld(pointer.Position, pointer.PressCamera, out Vector3 point) && polygon.Contains(point);
        BDebug.LogError("IButton:没有添加 PolygonCollider2D 组件", LogType.UI);
        return false;
    }
}
