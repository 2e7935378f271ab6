using System.Numerics;

namespace Valley.Engine;

/// <summary>A bright line through points of the world, such as the way of a thrown thing.</summary>
public sealed class LineRenderer : EffectRenderer
{
    private Vector3[] _points = [];

    public Color Color { get; set; } = Color.White;
    public float Width { get; set; } = 0.2f;

    public void SetPositions(ReadOnlySpan<Vector3> points)
    {
        if (_points.Length != points.Length) _points = new Vector3[points.Length];
        points.CopyTo(_points);
    }

    protected override void Paint(EffectBrush brush)
    {
        brush.LeaveNode();
        for (int i = 0; i < _points.Length; i++)
        {
            brush.Sprite(EffectShape.Glow, _points[i], Width, Color.ToRgb(), Color.A);
            if (i > 0) brush.Streak(_points[i - 1], _points[i], Width / 2, Color.ToRgb(), Color.A);
        }
    }
}
