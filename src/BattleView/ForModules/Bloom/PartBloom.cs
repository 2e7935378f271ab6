/*
 * Lets a camera draw into a borrowed texture of screen size and then brings that to the screen,
 * with a glow if wanted. OnEnabled finds the camera and fills the material, OnPreRender borrows
 * the texture and OnPostRender shows it and gives it back. Colours, factor and alpha values reach
 * the material only in OnEnabled, whereas UseBloom, blurNum and the sampler values are read for
 * each picture.
 */
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Draws its camera into a picture of its own and brings that, with a glow, to the screen.</summary>
public sealed class PartBloom : Behaviour, ICameraListener
{
    private const int Mask = 0, Blur = 1, Combine = 2, Sum = 3;

    private Material? _bloomMat;
    private Camera? _mainCamera;
    private RenderTexture? _cameraRenderTex;

    public float samplerScale { get; set; } = 1;
    public float samplerRadius { get; set; }
    public Color colorThreshold { get; set; } = new(0.5f, 0.5f, 0.5f);
    public Color bloomColor { get; set; } = Color.White;
    public float bloomFactor { get; set; } = 0.5f;
    public string BloomShader { get; set; } = "QMVT/Screen/BloomEffect";
    public int blurNum { get; set; } = 3;
    public bool UseBloom { get; set; } = true;
    public float AlphaPower { get; set; } = 5;
    public float AlpahFilter { get; set; } = 1;

    public void OnPreRender()
    {
        if (_mainCamera is null) return;
        _cameraRenderTex = RenderTexture.Borrow((int)Screen.Width, (int)Screen.Height);
        _mainCamera.Target = _cameraRenderTex;
    }

    public void OnPostRender()
    {
        // Without a preceding OnPreRender there is no picture to show.
        if (_mainCamera is null || _cameraRenderTex is not { } picture) return;
        // The camera must let go of the texture before it is given back below.
        _mainCamera.Target = null;
        if (UseBloom && _bloomMat is { } material) Glow(picture, material);
        else ScreenPass.Copy(picture, null);
        picture.GiveBack();
        _cameraRenderTex = null;
    }

    protected override void OnEnabled()
    {
        // Camera and material are kept when the component is enabled again, but the settings after
        // them are written each time.
        _mainCamera ??= Get<Camera>();
        if (!Painter.Device.HasShader(BloomShader))
        {
            Enabled = false;
            return;
        }
        _bloomMat ??= new Material(BloomShader);
        _bloomMat.SetColor("_colorThreshold", colorThreshold);
        _bloomMat.SetColor("_bloomColor", bloomColor);
        _bloomMat.SetFloat("_bloomFactor", bloomFactor);
        _bloomMat.SetFloat("_AlphaPower", AlphaPower);
        _bloomMat.SetFloat("_AlpahFilter", AlpahFilter);
    }

    protected override void OnDestroyed() => _bloomMat = null;

    /// <summary>Each round is half as large as the last one; all of them add up.</summary>
    private void Glow(RenderTexture picture, Material material)
    {
        RenderTexture blur = RenderTexture.Borrow(picture.Width / 2, picture.Height / 2);
        ScreenPass.Copy(picture, blur, material, Mask);
        RenderTexture sum = RenderTexture.Borrow(picture.Width / 4, picture.Height / 4);
        for (int i = 0; i < blurNum; i++)
        {
            // With three rounds the dividers are 4, 8 and 16, so 1920 by 1080 becomes 480 by 270,
            // 240 by 135 and 120 by 67. The first has the size of sum.
            int divider = 4 << i;
            RenderTexture next = RenderTexture.Borrow(picture.Width / divider, picture.Height / divider);
            // Later rounds sample wider: a scale of 1 and a radius of 0.5 give 1, 1.5 and 2.
            material.SetFloat("_samplerScale", samplerScale + samplerRadius * i);
            ScreenPass.Copy(blur, next, material, Blur);
            // The former round has been read and can go. The new one stays borrowed as the source
            // of the next round, and the last is given back after the loop.
            blur.GiveBack();
            blur = next;
            sum = i == 0 ? Take(sum, next) : Add(sum, next, material);
        }
        material.SetTexture("_BlurTex", sum);
        ScreenPass.Copy(picture, null, material, Combine);
        blur.GiveBack();
        sum.GiveBack();
    }

    /// <summary>
    /// Copies the first round instead of adopting its texture, because Glow goes on using that one
    /// as blur and gives it back itself.
    /// </summary>
    private static RenderTexture Take(RenderTexture sum, RenderTexture first)
    {
        ScreenPass.Copy(first, sum);
        return sum;
    }

    /// <summary>
    /// Writes into a third texture, as sum is being read meanwhile. It gives the old sum back but
    /// leaves more to the caller.
    /// </summary>
    private static RenderTexture Add(RenderTexture sum, RenderTexture more, Material material)
    {
        material.SetTexture("_BlurTexTemp", more);
        RenderTexture both = RenderTexture.Borrow(sum.Width, sum.Height);
        ScreenPass.Copy(sum, both, material, Sum);
        sum.GiveBack();
        return both;
    }
}
