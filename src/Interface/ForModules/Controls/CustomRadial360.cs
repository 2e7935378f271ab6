/*
 * Shows an angle through its own copy of a template material, which OnStart makes and puts on the
 * image. Until then, or if the template has another name, Angle is just stored. ShowAngle passes
 * it to the shader and sets Alpha to hide the image at the two ends.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Fills its image clockwise up to an angle. Nothing and a full turn are not shown.</summary>
[Needs(typeof(Image))]
public sealed class CustomRadial360 : InterfaceBehaviour
{
    private const string MaterialName = "UIRadial360";

    private float _angle, _alpha = 1;
    private Image? _image;
    private Material? _material;

    public Material? TempMat { get; set; }

    public float Angle
    {
        get => _angle;
        set
        {
            _angle = value;
            ShowAngle();
        }
    }

    public float Alpha
    {
        get => _alpha;
        set
        {
            _alpha = value;
            // Sets the whole colour, so any tint of the image turns white.
            if (_image is not null) _image.Color = Color.White.WithAlpha(value);
        }
    }

    protected override void OnStart()
    {
        _image = Get<Image>();
        if (TempMat?.Name != MaterialName)
        {
            Log.Error("请拖拽UIRadial360至CustomRadial360上");
            return;
        }
        _material = TempMat.Copy();
        _material.SetFloat("_TransparencyMask", 0.427f);
        _material.SetColor("_FlowlightColor", new Color(0, 1, 0.8666667f, 0.08235294f));
        _material.SetFloat("_FlowAngle", 4.24f);
        _image!.Material = _material;
        ShowAngle();
    }

    private void ShowAngle()
    {
        if (_material is null) return;
        _material.SetFloat("_Angle", _angle);
        // Compares exactly, so 359.9 is visible, and overwrites an Alpha set from outside.
        Alpha = _angle is 0 or 360 ? 0 : 1;
    }
}
