using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// One flat shape on the ground, a unit across: circles of a range, shadows, marks for aiming. Its material may drive
/// its progress.
/// </summary>
public sealed class SpriteRenderer : EffectRenderer
{
    public EffectShape Shape { get; set; }
    public Color Color { get; set; } = Color.White;
    public float Progress { get; set; }

    /// <summary>A number of the material that stands for the progress, and what it is at 0 and at 1.</summary>
    public string ProgressProperty { get; set; } = "";
    public float PropertyAtStart { get; set; }
    public float PropertyAtEnd { get; set; } = 1;

    protected override void Paint(EffectBrush brush)
    {
        Vector3 scale = Node.LossyScale;
        Color tint = Color * SharedMaterial.GetColor("_Color");
        Vector4 moved = SharedMaterial.GetVector(Material.TextureOffset);
        float progress = Progress - moved.X - moved.Y;
        if (ProgressProperty.Length > 0)
            progress = (SharedMaterial.GetFloat(ProgressProperty) - PropertyAtStart) / (PropertyAtEnd - PropertyAtStart);
        bool isStrip = Shape == EffectShape.Strip;
        // A strip runs along its first axis.
        Vector3 right = isStrip ? new Vector3(0, 0, 0.5f) : new Vector3(0.5f, 0, 0);
        Vector3 up = isStrip ? new Vector3(-0.5f, 0, 0) : new Vector3(0, 0, 0.5f);
        brush.Quad(Shape, Vector3.Zero, right, up, tint.ToRgb(), tint.A, progress, isStrip ? scale.Z / MathF.Max(scale.X, 0.01f) : scale.X / 2);
    }
}
