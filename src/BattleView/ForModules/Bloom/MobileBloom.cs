using Valley.Engine;

namespace Valley.BattleView;

/// <summary>A glow for weak graphics cards: the more passes, the wider and softer.</summary>
public sealed class MobileBloom : Behaviour, IImageEffect
{
    private const int Bright = 0, Blur = 1, Combine = 2;

    /// <summary>
    /// For each number of passes the sizes, as parts of the screen, through which the picture goes; the first step takes
    /// what is bright, the others blur.
    /// </summary>
    private static readonly int[][] _ways = [[2], [4, 2], [4, 8, 4], [4, 8, 16, 8], [4, 8, 16, 8, 4]];

    public int NumberOfPasses { get; set; } = 3;
    public float BlurAmount { get; set; } = 2;
    public Color BloomColor { get; set; } = Color.White;
    public float BloomAmount { get; set; } = 1;
    public float BloomThreshold { get; set; } = 0.2f;
    public Material material { get; set; } = new("QMVT/Screen/MobileBloom");

    public void OnRenderImage(RenderTexture source, RenderTexture? destination)
    {
        material.SetFloat("_BlurAmount", BlurAmount);
        material.SetColor("_BloomColor", BloomColor);
        material.SetFloat("_BloomAmount", BloomAmount + 1);
        material.SetFloat("_Threshold", BloomThreshold);
        if (MakeGlow(source) is not { } glow)
        {
            ScreenPass.Copy(source, destination);
            return;
        }
        material.SetTexture("_BloomTex", glow);
        ScreenPass.Copy(source, destination, material, Combine);
        glow.GiveBack();
    }

    /// <summary>Nothing for a number of passes that there is not.</summary>
    private RenderTexture? MakeGlow(RenderTexture source)
    {
        int[]? way = BlurAmount == 0 ? _ways[0] : _ways.ElementAtOrDefault(NumberOfPasses - 1);
        RenderTexture? glow = null;
        foreach (int part in way ?? [])
        {
            RenderTexture next = RenderTexture.Borrow((int)Screen.Width / part, (int)Screen.Height / part);
            ScreenPass.Copy(glow ?? source, next, material, glow is null ? Bright : Blur);
            glow?.GiveBack();
            glow = next;
        }
        return glow;
    }
}
