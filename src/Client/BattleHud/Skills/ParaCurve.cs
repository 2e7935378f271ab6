using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The way that a thrown thing will take through the air.</summary>
public sealed partial class ParaCurve : Behaviour
{
    private Vector3[] _path = [];
    private LineRenderer? _lineRender;
    private bool _isShown;
    private Vector3 _startPoint, _endPoint;

    /// <summary>Metres above the middle of the way that pull the curve up.</summary>
    public float height { get; set; } = 10;

    public int resolution { get; set; } = 15;

    public void ShowCurve(Vector3 sPoint, Vector3 ePoint)
    {
        (_startPoint, _endPoint) = (sPoint, ePoint);
        _isShown = true;
        Draw();
    }

    protected override void OnCreated()
    {
        _path = new Vector3[resolution];
        _lineRender = Get<LineRenderer>();
    }

    protected override void OnUpdate()
    {
        if (_isShown) Draw();
    }

    /// <summary>The start itself is not among the points.</summary>
    private void Draw()
    {
        Vector3 top = (_startPoint + _endPoint) / 2 + Vector3.UnitY * height;
        for (int i = 0; i < _path.Length; i++)
        {
            float t = (i + 1f) / _path.Length;
            _path[i] = (1 - t) * (1 - t) * _startPoint + 2 * t * (1 - t) * top + t * t * _endPoint;
        }
        _lineRender?.SetPositions(_path);
    }
}
