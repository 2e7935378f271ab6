using System.Numerics;

namespace Valley.Engine;

/// <summary>Where the content may be and how it gets there.</summary>
public partial class ScrollView
{
    /// <summary>The time in which most of the way back from beyond an edge is done.</summary>
    private const float ReturnTime = 0.08f;

    /// <summary>Units a second, below which the content stands.</summary>
    private const float Standstill = 1;

    /// <summary>Units for one step of the mouse wheel.</summary>
    private const float WheelStep = 100;

    private Rect View => Viewport ?? Rect;

    /// <summary>0 at the left, 1 at the right.</summary>
    [NotSaved]
    public float HorizontalPosition
    {
        get => ShareOf(ContentArea.X, ContentArea.Width, View.LocalArea.X, View.Width);
        set => SetPosition(new Vector2(value, 0), Vector2.UnitX);
    }

    /// <summary>1 at the top, 0 at the bottom.</summary>
    [NotSaved]
    public float VerticalPosition
    {
        get => ShareOf(ContentArea.Y, ContentArea.Height, View.LocalArea.Y, View.Height);
        set => SetPosition(new Vector2(0, value), Vector2.UnitY);
    }

    [NotSaved]
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => SetPosition(value, Vector2.One);
    }

    /// <summary>The content's rectangle in the space of the viewport.</summary>
    private Area ContentArea
    {
        get
        {
            if (!Exists(Content)) return View.LocalArea;
            Area area = Content.LocalArea;
            Vector3 low = View.Node.ToLocal(Content.Node.ToWorld(new Vector3(area.Min, 0)));
            Vector3 high = View.Node.ToLocal(Content.Node.ToWorld(new Vector3(area.Max, 0)));
            return new Area(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    private static float ShareOf(float start, float length, float viewStart, float viewLength)
    {
        float hidden = length - viewLength;
        return hidden <= 0.01f ? (viewStart > start ? 1 : 0) : (viewStart - start) / hidden;
    }

    private void SetPosition(Vector2 share, Vector2 axes)
    {
        if (!Exists(Content)) return;
        Area content = ContentArea, view = View.LocalArea;
        Vector2 goal = view.Min - share * (content.Size - view.Size);
        Content.AnchoredPosition += (goal - content.Min) * axes;
    }

    private void MoveContent(Vector2 way) => Content!.AnchoredPosition += way * new Vector2(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    /// <summary>The way back to where the content covers the view; a smaller one keeps to the left and the top.</summary>
    private Vector2 FindOverrun()
    {
        Area content = ContentArea, view = View.LocalArea;
        Vector2 tooFar = Vector2.Max(content.Min - view.Min, Vector2.Zero), tooShort = Vector2.Min(content.Max - view.Max, Vector2.Zero);
        float x = content.Width <= view.Width ? view.X - content.X : -tooFar.X - tooShort.X;
        float y = content.Height <= view.Height ? view.Max.Y - content.Max.Y : -tooFar.Y - tooShort.Y;
        return new Vector2(Horizontal ? x : 0, Vertical ? y : 0);
    }

    /// <summary>The further it is pulled, the less it gives way.</summary>
    private Vector2 Yield(Vector2 over)
    {
        return new Vector2(Along(over.X, View.Width), Along(over.Y, View.Height));

        static float Along(float way, float room) =>
            room <= 0 ? 0 : (1 - 1 / (MathF.Abs(way) * 0.55f / room + 1)) * room * MathF.Sign(way);
    }

    private void MoveOn(float seconds)
    {
        if (_isDragging)
        {
            Vector2 speed = (Content!.AnchoredPosition - _before) / seconds;
            _velocity = Inertia ? Vector2.Lerp(_velocity, speed, Math.Min(1, seconds * 10)) : Vector2.Zero;
            _before = Content.AnchoredPosition;
            return;
        }
        if (_velocity != Vector2.Zero) Glide(seconds);
        Vector2 over = FindOverrun();
        if (over.LengthSquared() < 0.01f)
        {
            if (over != Vector2.Zero) MoveContent(over);
            return;
        }
        MoveContent(Elastic ? over * (1 - MathF.Exp(-seconds / ReturnTime)) : over);
        // What has run over an edge comes back instead of going on.
        if (over.X != 0) _velocity.X = 0;
        if (over.Y != 0) _velocity.Y = 0;
    }

    private void Glide(float seconds)
    {
        _velocity *= MathF.Pow(DecelerationRate, seconds);
        if (MathF.Abs(_velocity.X) < Standstill) _velocity.X = 0;
        if (MathF.Abs(_velocity.Y) < Standstill) _velocity.Y = 0;
        MoveContent(_velocity * seconds);
    }

    private void ShowBars()
    {
        if (HorizontalBar is not null) (HorizontalBar.Size, HorizontalBar.Value) = (View.Width / ContentArea.Width, HorizontalPosition);
        if (VerticalBar is not null) (VerticalBar.Size, VerticalBar.Value) = (View.Height / ContentArea.Height, VerticalPosition);
    }
}
