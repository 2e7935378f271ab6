using System.Numerics;
using Raylib_cs;
using Valley.Engine;

namespace Valley.Desktop;

/// <summary>The world in full quality: shadows, a larger picture of floats, glow, and all of that brought to the screen.</summary>
internal sealed unsafe class FullPicture : IDisposable
{
    private const int ShadowSize = 2048, ShadowSlot = 8, NearSlot = 1, FarSlot = 2;
    private const float SunDistance = 150;

    /// <summary>A window shows some models in pictures of their own, each of another size.</summary>
    private const int MostSizes = 4;

    /// <summary>Drawn this much larger than the screen, so that edges come out smooth.</summary>
    private const float Enlargement = 1.5f;

    private readonly DrawDevice _device;
    private readonly SolidShaders
        _solids = new()
        {
            [SolidKind.Model] = new SolidShader("World/Solid.frag", "HasBones"),
            [SolidKind.Ground] = new SolidShader("World/Solid.frag"),
            [SolidKind.Cover] = new SolidShader("World/Solid.frag", "ThinsOut"),
            [SolidKind.Water] = new SolidShader("World/Water.frag"),
            [SolidKind.Model, SolidPass.Outline] = new SolidShader("World/Outline.frag", "HasBones", "InFloats"),
            [SolidKind.Canopy] = new SolidShader("World/Solid.frag", "IsWhole"),
            [SolidKind.Canopy, SolidPass.FadedDepth] = new SolidShader("World/FadedDepth.frag"),
            [SolidKind.Canopy, SolidPass.Faded] = new SolidShader("World/Solid.frag", "IsFaded"),
        },
        // What thins out before the eye still throws its whole shadow.
        _shadows = new()
        {
            [SolidKind.Model] = new SolidShader("World/Shadow.frag", "HasBones"),
            [SolidKind.Ground] = new SolidShader("World/Shadow.frag"),
            [SolidKind.Cover] = new SolidShader("World/Shadow.frag"),
        };
    private readonly ShaderProgram
        _bright = new("Screen/Whole.vert", "Screen/Bright.frag"), _blur = new("Screen/Whole.vert", "Screen/Blur.frag"),
        _finish = new("Screen/Whole.vert", "Screen/Finish.frag",
            $"{nameof(SolidLight.Exposure)} {SolidLight.Exposure}", $"{nameof(SolidLight.Purity)} {SolidLight.Purity}");
    private readonly uint _noCorners = Rlgl.LoadVertexArray();
    private readonly uint _shadowTexture = Rlgl.LoadTextureDepth(ShadowSize, ShadowSize, false), _shadowTarget = Rlgl.LoadFramebuffer();
    private readonly List<Buffers> _buffers = [];

    /// <summary>The pictures for one size, from the whole one to what is left of its glow.</summary>
    private sealed class Buffers(int width, int height) : IDisposable
    {
        public readonly FloatPicture
            Whole = new((int)(width * Enlargement), (int)(height * Enlargement), hasDepth: true),
            Near = new(width / 4, height / 4, false), NearHalf = new(width / 4, height / 4, false),
            Far = new(width / 16, height / 16, false), FarHalf = new(width / 16, height / 16, false);

        public bool Fits(int forWidth, int forHeight) => width == forWidth && height == forHeight;

        public void Dispose()
        {
            foreach (FloatPicture picture in (ReadOnlySpan<FloatPicture>)[Whole, Near, NearHalf, Far, FarHalf]) picture.Dispose();
        }
    }

    public FullPicture(DrawDevice device)
    {
        _device = device;
        Rlgl.FramebufferAttach(_shadowTarget, _shadowTexture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }

    public void Draw(WorldPicture picture)
    {
        Buffers buffers = BuffersFor(_device.Width, _device.Height);
        Matrix4x4 sunView = DrawShadows(picture);
        buffers.Whole.Open();
        bool isClear = picture.Background is { A: 0 };
        Vector3 background = isClear ? Vector3.Zero : picture.Mood.Background * 255;
        Rlgl.ClearColor((byte)background.X, (byte)background.Y, (byte)background.Z, (byte)(isClear ? 0 : 255));
        Rlgl.ClearScreenBuffers();
        Rlgl.ActiveTextureSlot(ShadowSlot);
        Rlgl.EnableTexture(_shadowTexture);
        float softness = 0.07f / ReachOf(picture) + 0.6f / ShadowSize;
        _solids.SetShadows(ShadowSlot, sunView, softness);
        Matrix4x4 camera = picture.View * picture.Projection;
        _device.DrawSolids(picture, camera, 1, _solids);
        _device.Effects.Draw(picture, camera);
        _device.DrawSeenThrough(picture, camera, 1, _solids);
        Finish(picture.Mood, buffers);
    }

    public void Dispose()
    {
        foreach (IDisposable part in (ReadOnlySpan<IDisposable>)[_solids, _shadows, _bright, _blur, _finish]) part.Dispose();
        foreach (Buffers buffers in _buffers) buffers.Dispose();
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
        _device.DrawSolids(picture, view, 1, _shadows);
        _device.DrawSeenThrough(picture, view, 1, _shadows);
        return view;
    }

    private void Finish(Mood mood, Buffers buffers)
    {
        (FloatPicture whole, FloatPicture near, FloatPicture far) = (buffers.Whole, buffers.Near, buffers.Far);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableColorBlend();
        Rlgl.EnableVertexArray(_noCorners);
        Pass(near, whole, _bright, 1f / whole.Width, 1f / whole.Height);
        Soften(near, buffers.NearHalf);
        Pass(far, near, _blur, 0.5f / far.Width, 0);
        Soften(far, buffers.FarHalf);
        _device.Reopen();
        _finish.Use();
        Bind(NearSlot, near.Texture, "near");
        Bind(FarSlot, far.Texture, "far");
        _finish.Set("corners", mood.DarkCorners);
        _finish.Set("up", _device.Up);
        Fill(whole, _finish, 0.5f / _device.Width, 0.5f / _device.Height);
        Rlgl.DisableVertexArray();
        Rlgl.EnableColorBlend();
    }

    private void Bind(int slot, uint texture, string name)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        _finish.Set(name, slot);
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
        shader.Set("source", 0);
        shader.Set("pixel", new Vector2(stepX, stepY));
        Rlgl.DrawVertexArray(0, 3);
    }

    /// <summary>The sizes used last are kept.</summary>
    private Buffers BuffersFor(int width, int height)
    {
        int at = _buffers.FindIndex(buffers => buffers.Fits(width, height));
        Buffers found = at < 0 ? new Buffers(width, height) : _buffers[at];
        if (at >= 0) _buffers.RemoveAt(at);
        _buffers.Insert(0, found);
        if (_buffers.Count <= MostSizes) return found;
        _buffers[^1].Dispose();
        _buffers.RemoveAt(MostSizes);
        return found;
    }
}
