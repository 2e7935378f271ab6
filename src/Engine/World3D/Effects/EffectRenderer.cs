namespace Valley.Engine;

/// <summary>An effect is a formula of its age: nothing in it remembers anything, and it starts anew with its node.</summary>
public abstract class EffectRenderer : Renderer
{
    private static readonly EffectBrush _brush = new();

    private double _born;

    /// <summary>Seconds since the effect became active, in the game's time.</summary>
    protected float Age => (float)(Clock.Time - _born);

    protected internal override void OnEnabled()
    {
        _born = Clock.Time;
        base.OnEnabled();
    }

    protected abstract void Paint(EffectBrush brush);

    internal sealed override void AddTo(WorldPicture picture, Camera camera)
    {
        _brush.Begin(picture, Node, camera, SharedMaterial.GetVector(Material.Area));
        Paint(_brush);
    }
}
