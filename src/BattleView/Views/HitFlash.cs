using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Lights a model up for a moment when it is struck.</summary>
internal sealed class HitFlash(Node model)
{
    private const float Seconds = 0.1f;

    private readonly List<ModelRenderer> _parts = model.GetAll<ModelRenderer>(includeInactive: true);
    private float _left;
    private double _lastBegin = double.MinValue;

    public float Brightest { get; init; } = 1.25f;

    /// <summary>Seconds from one flash to the next; blows between them leave the model as it is.</summary>
    public float Pause { get; init; }

    public void Begin()
    {
        if (Clock.Time - _lastBegin < Pause) return;
        _lastBegin = Clock.Time;
        _left = Seconds;
    }

    public void Update()
    {
        if (_left <= 0) return;
        _left -= Clock.Delta;
        float brightness = 1 + (Brightest - 1) * Math.Max(0, _left / Seconds);
        foreach (ModelRenderer part in _parts) part.Brightness = brightness;
    }
}
