using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Lets a building fade while the player's own hero stands behind it.</summary>
internal sealed class SeeThrough(BaseEntity building, Node model)
{
    private const float Faded = 0.4f, Seconds = 0.2f;

    /// <summary>How far a building hides the ground beside its middle and behind it, by its radius.</summary>
    private const float Width = 1.1f, Depth = 3;

    private readonly List<ModelRenderer> _parts = model.GetAll<ModelRenderer>(includeInactive: true);
    private float _opacity = 1;

    public void Update()
    {
        float goal = IsHeroBehind() ? Faded : 1;
        if (_opacity == goal) return;
        float step = Clock.Delta / Seconds;
        _opacity = Math.Clamp(goal, _opacity - step, _opacity + step);
        foreach (ModelRenderer part in _parts) part.Material.SetColor("_Color", new Color(1, 1, 1, _opacity));
    }

    private bool IsHeroBehind()
    {
        if (building.IsDie || InputSys.instance.MainHeroEntity is not { IsDie: false } hero) return false;
        Vector3 way = (hero.LogicPos - building.LogicPos).ToViewVector(1f / building.Radius);
        Vector3 view = MobaGameSys.instance.ChaseCamera.Node.Forward;
        float behind = Vector3.Dot(way, view);
        return behind > 0 && behind < Depth && (way - view * behind).Length() < Width;
    }
}
