using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// Lets what stands in its place fade while a hero who is seen is behind it. What heroes fight over goes wholly while one
/// is at it.
/// </summary>
internal sealed class SeeThrough : Behaviour
{
    private const float Faded = 0.4f, FadedSlim = 0.2f, Seconds = 0.2f;

    /// <summary>How far it hides the ground beside its middle and behind it, by its radius.</summary>
    private const float Width = 1.1f, Depth = 3;

    /// <summary>A hero is no slimmer than this: what is slimmer hides him as well, and he may even stand in it.</summary>
    private const float LeastRadius = 1.1f;

    private List<ModelRenderer> _parts = [];
    private float _opacity = 1;

    /// <summary>Metres.</summary>
    public float Radius { get; set; } = 1;

    /// <summary>Metres from its middle within which a hero makes it go; at 0 nobody does.</summary>
    public float FightRadius { get; set; }

    protected override void OnCreated() => _parts = Node.GetAll<ModelRenderer>(includeInactive: true);

    protected override void OnUpdate()
    {
        float goal = IsFoughtOver() ? 0 : IsHeroBehind() ? Radius < LeastRadius ? FadedSlim : Faded : 1;
        if (_opacity == goal) return;
        _opacity = Clock.Approach(_opacity, goal, Seconds);
        foreach (ModelRenderer part in _parts) part.Material.SetColor("_Color", new Color(1, 1, 1, _opacity));
    }

    /// <summary>A hero whom the player doesn't see leaves no such trace.</summary>
    private bool IsFoughtOver()
    {
        if (FightRadius == 0) return false;
        foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities)
            if (hero is { IsDie: false, View.transform.Active: true } && Vector3.Distance(hero.LogicPos.InMetres, Node.Position) < FightRadius) return true;
        return false;
    }

    private bool IsHeroBehind()
    {
        Vector3 away = MobaGameSys.instance.ChaseCamera.Node.Forward;
        float radius = MathF.Max(Radius, LeastRadius);
        foreach (KeptInSight hero in KeptInSight.All)
        {
            Vector3 way = (hero.Node.Position - Node.Position) / radius;
            float behind = Vector3.Dot(way, away);
            if (hero.Share > 0 && behind > 0 && behind < Depth && (way - away * behind).Length() < Width) return true;
        }
        return false;
    }
}
