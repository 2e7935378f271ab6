using Valley.Engine;

namespace Valley.Interface;

/// <summary>Decides whether a canvas keeps its width or its height, by the shape of the screen.</summary>
public sealed class CanvasAuto : InterfaceBehaviour
{
    /// <summary>The scaler's match on a screen that is at least as wide, for its height, as the canvas was made for.</summary>
    public float _actualRatioGreaterEqualCanvasRatio { get; set; } = 1;

    public float _actualRatiolessCanvasRatio { get; set; }

    protected override void OnCreated()
    {
        if (Get<CanvasScaler>() is not { } _canvasScaler) return;
        bool isWide = _canvasScaler.Reference.X / _canvasScaler.Reference.Y <= Screen.Aspect;
        _canvasScaler.Match = isWide ? _actualRatioGreaterEqualCanvasRatio : _actualRatiolessCanvasRatio;
    }
}
