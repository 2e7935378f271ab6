using System.Numerics;
using Raylib_cs;
using Valley.Engine;

namespace Valley.Desktop;

/// <summary>The world in full quality: shadows, a larger picture of floats, glow, and all of that brought to the screen.</summary>
internal sealed unsafe class FullPicture : IDisposable
{
    private const int ShadowSize = 2048, ShadowSlot = 8, NearSlot = 1, FarSlot = 2;
    private const float SunDistance = 150;

    /// <summary>Drawn this much larger than the screen, so that edges come out smooth.</summary>
    private const float Enlargement = 1.5f;

    private readonly DrawDevice _device;
    private readonly SolidShader
        _model = new(WorldShaders.ModelVertex, WorldShaders.Solid), _still = new(WorldShaders.StillVertex, WorldShaders.Solid),
        _water = new(WorldShaders.StillVertex, WorldShaders.Water),
        _modelShadow = new(WorldShaders.ModelVertex, WorldShaders.Nothing), _stillShadow = new(WorldShaders.StillVertex, WorldShaders.Nothing);
    private readonly ShaderProgram
        _bright = new(ScreenShaders.Vertex, ScreenShaders.Bright), _blur = new(ScreenShaders.Vertex, ScreenShaders.Blur),
        _finish = new(ScreenShaders.Vertex, ScreenShaders.Finish);
    private readonly uint _noCorners = Rlgl.LoadVertexArray();
    private readonly uint _shadowTexture = Rlgl.LoadTextureDepth(ShadowSize, ShadowSize, false), _shadowTarget = Rlgl.LoadFramebuffer();
    private FloatPicture? _whole, _near, _nearHalf, _far, _farHalf;

    public FullPicture(DrawDevice device)
    {
        _device = device;
        Rlgl.FramebufferAttach(_shadowTarget, _shadowTexture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }

    public void Draw(WorldPicture picture)
    {
        FitTo(_device.Width, _device.Height);
        Matrix4x4 sunView = DrawShadows(picture);
        _whole!.Open();
        bool isClear = picture.Background is { A: 0 };
        Vector3 background = isClear ? Vector3.Zero : picture.Mood.Background * 255;
        Rlgl.ClearColor((byte)background.X, (byte)background.Y, (byte)background.Z, (byte)(isClear ? 0 : 255));
        Rlgl.ClearScreenBuffers();
        Rlgl.ActiveTextureSlot(ShadowSlot);
        Rlgl.EnableTexture(_shadowTexture);
        float softness = 0.07f / ReachOf(picture) + 0.6f / ShadowSize;
        foreach (SolidShader shader in (ReadOnlySpan<SolidShader>)[_model, _still, _water]) shader.SetShadows(ShadowSlot, sunView, softness);
        Matrix4x4 camera = picture.View * picture.Projection;
        _device.DrawSolids(picture, camera, 1, _model, _still, _water);
        _device.Effects.Draw(picture, camera);
        Finish(picture.Mood);
    }

    public void Dispose()
    {
        foreach (IDisposable part in (ReadOnlySpan<IDisposable>)[_model, _still, _water, _modelShadow, _stillShadow, _bright, _blur, _finish]) part.Dispose();
        FreePictures();
        Rlgl.UnloadVertexArray(_noCorners);
        Rlgl.UnloadFramebuffer(_shadowTarget);
        Rlgl.UnloadTexture(_shadowTexture);
    }

    private static float ReachOf(WorldPicture picture) => picture.Reach * 1.12f + 4;

    private Matrix4x4 DrawShadows(WorldPicture picture)
    {
        float reach = ReachOf(picture), depth = SunDistance * 2;
        Vector3 sun = picture.Mood.Sun;
        Quaternion fromSun = Angles.LookAlong(-sun);
        Matrix4x4 view = Matrix4x4.CreateTranslation(-(picture.Focus + sun * SunDistance))
            * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(fromSun))
            * new Matrix4x4(1 / reach, 0, 0, 0, 0, 1 / reach, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -1, 1);
        Rlgl.EnableFramebuffer(_shadowTarget);
        Rlgl.Viewport(0, 0, ShadowSize, ShadowSize);
        Rlgl.ClearScreenBuffers();
        _device.DrawSolids(picture, view, 1, _modelShadow, _stillShadow, null);
        return view;
    }

    private void Finish(Mood mood)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableColorBlend();
        Rlgl.EnableVertexArray(_noCorners);
        Pass(_near!, _whole!, _bright, 1f / _whole!.Width, 1f / _whole.Height);
        Soften(_near!, _nearHalf!);
        Pass(_far!, _near!, _blur, 0.5f / _far!.Width, 0);
        Soften(_far, _farHalf!);
        _device.Reopen();
        _finish.Use();
        Bind(NearSlot, _near!.Texture, "near");
        Bind(FarSlot, _far.Texture, "far");
        ShaderProgram.Set(_finish.Find("corners"), mood.DarkCorners);
        ShaderProgram.Set(_finish.Find("up"), _device.Up);
        Fill(_whole, _finish, 0.5f / _device.Width, 0.5f / _device.Height);
        Rlgl.DisableVertexArray();
        Rlgl.EnableColorBlend();
    }

    private void Bind(int slot, uint texture, string name)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        ShaderProgram.Set(_finish.Find(name), slot);
    }

    private void Soften(FloatPicture picture, FloatPicture half)
    {
        Pass(half, picture, _blur, 1f / picture.Width, 0);
        Pass(picture, half, _blur, 0, 1f / picture.Height);
    }

    private static void Pass(FloatPicture to, FloatPicture from, ShaderProgram shader, float stepX, float stepY)
    {
        to.Open();
        shader.Use();
        Fill(from, shader, stepX, stepY);
    }

    private static void Fill(FloatPicture from, ShaderProgram shader, float stepX, float stepY)
    {
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(from.Texture);
        ShaderProgram.Set(shader.Find("source"), 0);
        ShaderProgram.Set(shader.Find("pixel"), new Vector2(stepX, stepY));
        Rlgl.DrawVertexArray(0, 3);
    }

    private void FitTo(int width, int height)
    {
        int wholeWidth = (int)(width * Enlargement), wholeHeight = (int)(height * Enlargement);
        if (_whole?.Width == wholeWidth && _whole.Height == wholeHeight) return;
        FreePictures();
        _whole = new FloatPicture(wholeWidth, wholeHeight, hasDepth: true);
        (_near, _nearHalf) = (new FloatPicture(width / 4, height / 4, false), new FloatPicture(width / 4, height / 4, false));
        (_far, _farHalf) = (new FloatPicture(width / 16, height / 16, false), new FloatPicture(width / 16, height / 16, false));
    }

    private void FreePictures()
    {
        foreach (FloatPicture? picture in (ReadOnlySpan<FloatPicture?>)[_whole, _near, _nearHalf, _far, _farHalf]) picture?.Dispose();
        _whole = null;
    }
}
