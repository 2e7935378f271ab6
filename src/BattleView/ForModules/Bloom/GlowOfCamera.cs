/*
 * Adds a glow to a camera's picture. OnRenderImage gets the material from CheckMaterial, filters
 * the source into a smaller texture, blurs that in pairs of passes and combines it with the
 * source. One borrowed glow texture is handed from step to step through Pass and given back at the
 * end.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.BattleView;

public enum Resolution
{
    Low = 0,
    High = 1,
}

public enum BlurType
{
    Standard = 0,

    /// <summary>Fewer reads, for weak graphics cards.</summary>
    Sgx = 1,
}

/// <summary>Lets the bright parts of its camera's finished picture glow.</summary>
public abstract class GlowOfCamera : Behaviour, IImageEffect
{
    /// <summary>
    /// Pass numbers within the shader. Each blur constant is the first of two: StandardBlur runs 2
    /// and 3, SgxBlur 4 and 5.
    /// </summary>
    private const int Combine = 0, Darken = 1, StandardBlur = 2, SgxBlur = 4;

    private Material? _fastBloomMaterial;

    public float quse { get; set; } = 0.3f;
    public float threshhold { get; set; } = 0.25f;
    public float intensity { get; set; } = 0.75f;
    public float blurSize { get; set; } = 1;
    public Resolution resolution { get; set; }
    public int blurIterations { get; set; } = 1;
    public BlurType blurType { get; set; }
    public string fastBloomShader { get; set; } = "QMVT/Screen/Bloom";

    public void OnRenderImage(RenderTexture source, RenderTexture? destination)
    {
        if (CheckMaterial() is not { } material)
        {
            // The picture must be handed on even without a glow.
            ScreenPass.Copy(source, destination);
            return;
        }
        // A source of 1920 by 1080 gives 480 by 270 for Low and 960 by 540 for High.
        int divider = resolution == Resolution.Low ? 4 : 2;
        RenderTexture glow = RenderTexture.Borrow(source.Width / divider, source.Height / divider);
        material.SetVector("_Parameter", new Vector4(blurSize, quse, threshhold, intensity));
        ScreenPass.Copy(source, glow, material, Darken);
        // The blur passes and the combining one get 0 where the darkening pass got quse.
        material.SetVector("_Parameter", new Vector4(blurSize, 0, threshhold, intensity));
        int blur = blurType == BlurType.Standard ? StandardBlur : SgxBlur;
        for (int i = 0; i < blurIterations; i++)
        {
            glow = Pass(glow, material, blur);
            glow = Pass(glow, material, blur + 1);
        }
        material.SetTexture("_Bloom", glow);
        ScreenPass.Copy(source, destination, material, Combine);
        // Only now, since the combining pass still reads it.
        glow.GiveBack();
    }

    protected override void OnDisabled() => _fastBloomMaterial = null;

    /// <summary>
    /// Takes over the texture it is given and returns it to the pool, so the caller must go on with
    /// the result and drop the old one.
    /// </summary>
    private static RenderTexture Pass(RenderTexture from, Material material, int pass)
    {
        RenderTexture to = RenderTexture.Borrow(from.Width, from.Height);
        ScreenPass.Copy(from, to, material, pass);
        from.GiveBack();
        return to;
    }

    /// <summary>Without its shader the component switches itself off, and the picture stays as it is.</summary>
    private Material? CheckMaterial()
    {
        // Comparing the names also replaces the material when fastBloomShader has been changed.
        if (_fastBloomMaterial?.Shader == fastBloomShader) return _fastBloomMaterial;
        if (Painter.Device.HasShader(fastBloomShader)) return _fastBloomMaterial = new Material(fastBloomShader);
        Log.Info(fastBloomShader.Length == 0
            ? $"Missing shader in {Name}"
            : $"The shader {fastBloomShader} on effect {Name} is not supported on this platform!");
        Enabled = false;
        return null;
    }
}
