/*
 * Pools drawable pictures by exact size: Borrow takes a matching spare or makes a new one, and
 * GiveBack returns it to the spares. The device's own target is created only when Target is read.
 * Release frees that target and marks the picture destroyed, after which GiveBack ignores it.
 */
namespace Valley.Engine;

/// <summary>A picture that a camera draws into. It is borrowed for as long as something shows it.</summary>
public sealed class RenderTexture : Texture
{
    private const int MostSpare = 8;

    private static readonly List<RenderTexture> _spare = [];

    private IDrawDevice? _device;
    private int _target;

    private RenderTexture(int width, int height) : base(width, height) { }

    /// <summary>
    /// Stays 0 until Target has been read on the current device, since a number from a replaced
    /// device means nothing here.
    /// </summary>
    public override int Handle => _device == Painter.Device ? Painter.Device.TextureOf(_target) : 0;

    internal int Target
    {
        get
        {
            if (_device == Painter.Device) return _target;
            _device = Painter.Device;
            return _target = _device.CreateTarget(Width, Height);
        }
    }

    public static RenderTexture Borrow(int width, int height)
    {
        int at = _spare.FindIndex(texture => texture.Width == width && texture.Height == height);
        if (at < 0) return new RenderTexture(width, height);
        RenderTexture found = _spare[at];
        _spare.RemoveAt(at);
        return found;
    }

    public void GiveBack()
    {
        if (IsDestroyed || _spare.Contains(this)) return;
        _spare.Add(this);
        // A ninth spare pushes out the one given back earliest, which bounds the memory held.
        if (_spare.Count <= MostSpare) return;
        _spare[0].Release();
        _spare.RemoveAt(0);
    }

    public override void Release()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        if (_device == Painter.Device) _device.FreeTarget(_target);
        _device = null;
    }
}
