/*
 * Passes an angle to a material copied from TempMat at start, so the template itself stays
 * unchanged.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Fills something of the world clockwise up to an angle.</summary>
public sealed class ControlProgressBar360 : Behaviour
{
    private float _angle;
    private Material? _material;

    public Material? TempMat { get; set; }

    public float Angle
    {
        get => _angle;
        set
        {
            _angle = value;
            _material?.SetFloat("_Angle", value);
        }
    }

    protected override void OnStart()
    {
        if (TempMat is null || Get<Renderer>() is not { } renderer) return;
        renderer.Material = _material = TempMat.Copy();
        // Sends an angle that was set before the start, when there was no material to take it.
        Angle = _angle;
    }
}
