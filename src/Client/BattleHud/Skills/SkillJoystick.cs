using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// The stick that lies over a held skill button. It follows the touch that holds the button, as long as that is on the
/// right half of the screen, and is anchored at the lower right corner like the buttons.
/// </summary>
public sealed class SkillJoystick : InterfaceBehaviour
{
    /// <summary>Pixels on both axes: less is a thumb that trembles.</summary>
    private const float LeastMove = 2;

    private Rect? _thumb, _canvas;
    private bool _isRunning;
    private Vector2 _handlePos;
    private float _lastX, _lastY;
    private int _touch;

    public Listeners OnBeginDragEvent { get; } = new();

    /// <summary>The knob's place: x right, y up, at most the radius away.</summary>
    public Listeners<Vector2> OnDragEvent { get; } = new();

    public Listeners<Vector2> OnEndDragEvent { get; } = new();

    public float Radius { get; private set; }

    /// <summary>Where the knob has to be to aim at a pixel. A key has no place on the screen: with it the mouse points at the ground.</summary>
    [NotSaved] public Func<Vector2, Vector2>? FindAim { get; set; }

    private bool IsHeldByKey => _touch >= ButtonKey.FirstTouch;

    /// <param name="touch">The one that holds the button.</param>
    public void ShowJoystick(Vector2 pos, int touch)
    {
        OnBeginDragEvent.Invoke();
        _isRunning = true;
        Rect.AnchoredPosition = pos;
        _touch = touch;
        GetInputXY(out _lastX, out _lastY);
        MoveThumb(Vector2.Zero);
        Node.Active = true;
    }

    public void HideJoystick()
    {
        OnEndDragEvent.Invoke(_handlePos);
        _isRunning = false;
        _handlePos = Vector2.Zero;
        Node.Active = false;
    }

    /// <summary>The touch that holds the button, in pixels.</summary>
    public bool GetInputXY(out float x, out float y)
    {
        int half = (int)Screen.Width / 2;
        for (int i = 0; i < Input.Touches.Count; i++)
        {
            Vector2 at = Input.Touches[i].Position;
            if (Input.Touches[i].Id != _touch || (at.X <= half && !IsHeldByKey)) continue;
            (x, y) = (at.X, at.Y);
            return true;
        }
        x = y = 0;
        return false;
    }

    protected override void OnCreated()
    {
        _thumb = Node.Children.Count > 0 ? Node.Children[0].Rect : null;
        Radius = Rect.Width / 2;
        _canvas = Scenes.Find("Canvas")?.Rect;
        Node.Active = false;
    }

    protected override void OnUpdate()
    {
        if (!_isRunning || !GetInputXY(out float x, out float y)) return;
        // While the hero walks, a mouse at rest points somewhere else in every frame.
        bool isPointing = IsHeldByKey && _handlePos != Vector2.Zero;
        if (!isPointing && MathF.Abs(x - _lastX) < LeastMove && MathF.Abs(y - _lastY) < LeastMove) return;
        (_lastX, _lastY) = (x, y);
        Vector2 way = IsHeldByKey && FindAim is not null ? FindAim(new Vector2(x, y)) : ToCanvas(x, y) - Rect.AnchoredPosition;
        float length = way.Length();
        MoveThumb(length > Radius ? way * (Radius / length) : way);
        OnDragEvent.Invoke(_handlePos);
    }

    /// <summary>From the lower right corner. The window may change its size while somebody aims.</summary>
    private Vector2 ToCanvas(float x, float y)
    {
        Vector2 canvas = _canvas?.Size ?? Screen.Size;
        return new Vector2(canvas.X * (x - Screen.Width) / Screen.Width, y / Screen.Height * canvas.Y);
    }

    private void MoveThumb(Vector2 place)
    {
        _handlePos = place;
        _thumb?.AnchoredPosition = place;
    }
}
