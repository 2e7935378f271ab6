using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// Whoever matters less for a while makes himself smaller, so that the others are seen. He stays solid: half clear bodies on top of
/// one another can't be told apart.
/// </summary>
internal sealed class StepBack : Behaviour
{
    /// <summary>For the whole way from his full size to nothing.</summary>
    private const float Seconds = 0.35f;

    /// <summary>How long one sees who has fallen.</summary>
    private const float TimeOnGround = 1.4f;

    /// <summary>Nobody sees it any more, and the effects that hang on it still have a size.</summary>
    private const float Smallest = 0.02f;

    private static readonly Color _hidden = new(0.4156f, 0.4156f, 0.4156f, 0.5803f);

    private List<ModelRenderer> _parts = [];
    private float _size, _sinceGone;

    /// <summary>The share of his size that he wants, asked in each picture. At 0 he has fallen.</summary>
    public Func<float> Wanted { get; set; } = static () => 1;

    /// <summary>The share of it that he has.</summary>
    public float Share { get; private set; } = 1;

    /// <summary>So his own side sees him while a bush hides him.</summary>
    public bool IsInGrass
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (ModelRenderer part in _parts) part.Material.SetColor("_Color", value ? _hidden : Color.White);
        }
    }

    protected override void OnCreated()
    {
        _parts = Node.GetAll<ModelRenderer>(includeInactive: true);
        _size = Node.LocalScale.X;
    }

    protected override void OnUpdate()
    {
        float goal = Wanted();
        _sinceGone = goal > 0 ? 0 : _sinceGone + Clock.Delta;
        if (Share == goal || goal == 0 && _sinceGone < TimeOnGround) return;
        Share = Clock.Approach(Share, goal, Seconds);
        Node.LocalScale = new(_size * Math.Max(Smallest, Share));
        foreach (ModelRenderer part in _parts) part.Enabled = Share > 0;
    }
}
