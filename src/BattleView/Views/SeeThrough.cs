using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Lets what stands in its place fade while the player's own hero is behind it.</summary>
internal sealed class SeeThrough : Behaviour
{
    private const float Faded = 0.4f, Seconds = 0.2f, ToMetres = 0.001f;

    /// <summary>How far it hides the ground beside its middle and behind it, by its radius.</summary>
    private const float Width = 1.1f, Depth = 3;

    private List<ModelRenderer> _parts = [];
    private float _opacity = 1;

    /// <summary>Metres.</summary>
    public float Radius { get; set; } = 1;

    protected override void OnCreated() => _parts = Node.GetAll<ModelRenderer>(includeInactive: true);

    protected override void OnUpdate()
    {
        float goal = IsHeroBehind() ? Faded : 1;
        if (_opacity == goal) return;
        float step = Clock.Delta / Seconds;
        _opacity = Math.Clamp(goal, _opacity - step, _opacity + step);
        foreach (ModelRenderer part in _parts) part.Material.SetColor("_Color", new Color(1, 1, 1, _opacity));
    }

    private bool IsHeroBehind()
    {
        if (InputSys.instance.MainHeroEntity is not { IsDie: false } hero) return false;
        Vector3 way = (hero.LogicPos.ToViewVector(ToMetres) - Node.Position) / Radius;
        Vector3 view = MobaGameSys.instance.ChaseCamera.Node.Forward;
        float behind = Vector3.Dot(way, view);
        return behind > 0 && behind < Depth && (way - view * behind).Length() < Width;
    }
}
