namespace Valley.Engine;

/// <summary>Something of the world that cameras draw, in one order with the canvases.</summary>
public abstract class Renderer : Behaviour, ISorted
{
    private static readonly Material _plain = NewPlain();

    private Material _material = _plain;
    private bool _isOwn;

    public string SortingLayer { get; set; } = SortingLayers.Default;
    public int SortingOrder { get; set; }

    public Material SharedMaterial
    {
        get => _material;
        set => (_material, _isOwn) = (value, false);
    }

    /// <summary>A copy that belongs to this renderer alone.</summary>
    [NotSaved]
    public Material Material
    {
        get
        {
            if (!_isOwn) (_material, _isOwn) = (_material.Copy(), true);
            return _material;
        }
        set => (_material, _isOwn) = (value, true);
    }

    protected internal override void OnEnabled() => DrawOrder.Add(this);

    protected internal override void OnDisabled() => DrawOrder.Remove(this);

    internal bool IsSeenBy(Camera camera) => (camera.LayerMask >> Node.Layer & 1) != 0;

    /// <summary>Sends to the graphics card what will be drawn: in the middle of a battle that would hold up a frame.</summary>
    internal virtual void Prepare() { }

    internal abstract void AddTo(WorldPicture picture, Camera camera);

    private static Material NewPlain()
    {
        Material plain = new("");
        plain.SetColor("_Color", Color.White);
        return plain;
    }
}
