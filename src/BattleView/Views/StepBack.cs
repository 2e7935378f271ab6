using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Whoever matters less for a while makes himself smaller and half clear, so that the others are seen.</summary>
internal sealed class StepBack : Behaviour
{
    private const float Seconds = 0.4f;

    private static readonly Color _hidden = new(0.4156f, 0.4156f, 0.4156f, 0.5803f);

    private List<ModelRenderer> _parts = [];
    private float _size, _share;

    /// <summary>Asked in each picture.</summary>
    public Func<bool> IsWanted { get; set; } = static () => false;

    /// <summary>How much of him goes then.</summary>
    public float Clearness { get; set; } = 0.4f;

    public float Shrinkage { get; set; }

    /// <summary>So his own side sees him while a bush hides him.</summary>
    public bool IsInGrass
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Paint();
        }
    }

    protected override void OnCreated()
    {
        _parts = Node.GetAll<ModelRenderer>(includeInactive: true);
        _size = Node.LocalScale.X;
    }

    protected override void OnUpdate()
    {
        float goal = IsWanted() ? 1 : 0;
        if (_share == goal) return;
        float step = Clock.Delta / Seconds;
        _share = Math.Clamp(goal, _share - step, _share + step);
        if (Shrinkage > 0) Node.LocalScale = new(_size * (1 - Shrinkage * _share));
        Paint();
    }

    private void Paint()
    {
        Color tint = IsInGrass ? _hidden : Color.White, shown = tint with { A = tint.A * (1 - Clearness * _share) };
        foreach (ModelRenderer part in _parts) part.Material.SetColor("_Color", shown);
    }
}
