/*
 * Draws one frame. DrawScene sorts the draw order once, lets the cameras draw to the screen or
 * their own targets, and then draws the canvases without a camera on top. DrawCamera walks the
 * order and gathers neighbours of one sort, renderers in _world and canvases in the interface
 * batch. Before it gathers one sort it flushes the other, so what lies behind is drawn first.
 */
using System.Numerics;

namespace Valley.Engine;

/// <summary>Lets every camera draw its canvases and renderers, in one order from back to front.</summary>
public static partial class Painter
{
    private const int FramesBetweenSweeps = 600;

    private static readonly WorldPicture _world = new();

    /// <summary>
    /// True from the first renderer of a batch until FlushWorld, so that InSight is listed just
    /// once in between.
    /// </summary>
    private static bool _hasWorld;

    /// <summary>While something still covers it.</summary>
    private static bool _isNewWorld;

    /// <summary>
    /// The camera's clear colour until a canvas or a part of the world comes over it, then null.
    /// </summary>
    private static Color? _background;

    /// <summary>The whole picture.</summary>
    public static void DrawScene()
    {
        Mesh.FreeLost();
        if (Clock.FrameCount % FramesBetweenSweeps == 0) Texture.FreeUnseen();
        DrawOrder.Sort();
        Device.Begin(0, Color.Black);
        InterfaceCalls = WorldCalls = 0;
        foreach (Camera camera in Camera.InOrder()) DrawWithEffects(camera);
        // A camera may have left its own target chosen. No colour this time, since the cameras'
        // pictures must stay.
        Device.Begin(0, null);
        for (int i = 0; i < DrawOrder.Count; i++)
            if (DrawOrder.At(i) is Canvas { Camera: null } canvas) Draw(canvas);
        Flush();
    }

    /// <summary>The components beside a camera may listen to its drawing and change the finished picture, one after another.</summary>
    private static void DrawWithEffects(Camera camera)
    {
        List<Component> components = camera.Node.ComponentList;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ICameraListener { IsActiveAndEnabled: true } listener) listener.OnPreRender();
        // Looked up after OnPreRender, so an effect that a listener switches on or off there
        // counts for this picture.
        int last = components.FindLastIndex(static it => it is IImageEffect { IsActiveAndEnabled: true });
        if (last < 0) DrawCamera(camera);
        else DrawChanged(camera, components, last);
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ICameraListener { IsActiveAndEnabled: true } listener) listener.OnPostRender();
    }

    /// <summary>
    /// With two effects the camera draws into A, the first effect goes from A to B and the second
    /// from B to the goal. A borrowed picture is given back once it has been read.
    /// </summary>
    private static void DrawChanged(Camera camera, List<Component> components, int last)
    {
        RenderTexture? goal = camera.Target;
        RenderTexture picture = RenderTexture.Borrow((int)camera.PixelSize.X, (int)camera.PixelSize.Y);
        camera.Target = picture;
        DrawCamera(camera);
        camera.Target = goal;
        for (int i = 0; i <= last; i++)
        {
            if (components[i] is not IImageEffect { IsActiveAndEnabled: true } effect) continue;
            RenderTexture? next = i == last ? goal : RenderTexture.Borrow(picture.Width, picture.Height);
            effect.OnRenderImage(picture, next);
            picture.GiveBack();
            if (next is not null) picture = next;
        }
    }

    private static void DrawCamera(Camera camera)
    {
        Device.Begin(camera.Target?.Target ?? 0, camera.ClearColor);
        _background = camera.ClearColor;
        for (int i = 0; i < DrawOrder.Count; i++)
        {
            switch (DrawOrder.At(i))
            {
                case Canvas canvas when canvas.Camera == camera:
                    FlushWorld(camera);
                    _background = null;
                    Draw(canvas);
                    break;
                case Renderer renderer when renderer.IsSeenBy(camera):
                    Flush();
                    if (!_hasWorld) KeptInSight.List(_world.InSight);
                    _hasWorld = true;
                    renderer.AddTo(_world, camera);
                    break;
            }
        }
        Flush();
        FlushWorld(camera);
    }

    private static void FlushWorld(Camera camera)
    {
        if (!_hasWorld) return;
        _hasWorld = false;
        // The renderers may have added nothing; the background then stays for a later batch.
        if (_world.Solids.Count + _world.Effects.Count > 0)
        {
            _world.View = camera.View;
            _world.Projection = camera.DepthProjection;
            _world.Forward = camera.Node.Forward;
            _world.Time = (float)Clock.Time;
            _world.Background = _background;
            (_world.Focus, _world.Reach) = FocusOf(camera);
            if (_isNewWorld) AddAllKinds();
            WorldCalls += _world.Solids.Count + (_world.Effects.Count > 0 ? 1 : 0);
            Device.DrawWorld(_world);
            _background = null;
        }
        _world.Clear();
    }

    /// <summary>
    /// Something of each kind, too small to be seen. A driver builds a program when it is first drawn with: the first sight of a river
    /// would hold up a battle.
    /// </summary>
    private static void AddAllKinds()
    {
        int mesh = _world.Solids.Count > 0 ? _world.Solids[0].Mesh : 0, place = _world.Places.Count;
        // Scaled to 0, a mesh shrinks to a point and nothing shows.
        for (int bone = 0; bone < Rig.BoneCount; bone++) _world.Places.Add(Matrix4x4.CreateScale(0));
        foreach (SolidKind kind in Enum.GetValues<SolidKind>())
            _world.Solids.Add(new Solid(mesh, kind, place, Vector3.One, Vector4.One) { Outline = kind == SolidKind.Model ? Vector4.One : default });
        _world.Solids.Add(new Solid(mesh, SolidKind.Model, place, Vector3.One, Vector4.One / 2));
        for (int corner = 0; corner < 4; corner++) _world.Effects.Add(default);
    }

    /// <summary>What lies under the middle of the view, and how far around it the camera sees.</summary>
    private static (Vector3 Focus, float Reach) FocusOf(Camera camera)
    {
        const float steepEnough = 0.2f, nearby = 4;
        Vector3 eye = camera.Node.Position, forward = camera.Node.Forward;
        // Follows the view down to height 0: from 10 up, with a forward.Y of -0.5, that takes 20.
        // A view that is too flat, or starts at or below 0, would get there far off or never, so
        // it takes the fixed distance.
        float distance = forward.Y < -steepEnough && eye.Y > 0 ? eye.Y / -forward.Y : nearby;
        Vector2 half = camera.HalfViewAt(distance);
        // The ground is seen at a slant, which stretches the view's height: a half height of 5 at
        // -0.5 reaches 10. The lower limit of 0.2 stops this at five times.
        return (eye + forward * distance, MathF.Max(half.X, half.Y / MathF.Max(-forward.Y, steepEnough)));
    }
}
