using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The piece of a disc that a skill reaches, between its two borders.</summary>
public sealed class SectorControl : Behaviour
{
    private const string AngleProperty = "_Angle";

    private float _angle = 120;
    private Material? _material;

    public Node? Sector { get; set; }
    public Node? LeftBorder { get; set; }
    public Node? RightBorder { get; set; }

    /// <summary>The whole opening in degrees.</summary>
    public float Angle
    {
        get => _angle;
        set => SetAngle(value);
    }

    public void SetAngle(float angle)
    {
        _angle = angle;
        _material?.SetFloat(AngleProperty, angle);
        LeftBorder?.LocalEuler = new Vector3(90, 0, angle / 2);
        RightBorder?.LocalEuler = new Vector3(90, 0, -angle / 2);
    }

    protected override void OnCreated()
    {
        _material = Sector?.Get<Renderer>()?.Material;
        SetAngle(_angle);
    }
}
