using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// Heroes who fight stand almost in one another. Their models keep a little air between them; the player's own stays where it is,
/// so that he walks exactly as he wants.
/// </summary>
internal static class ElbowRoom
{
    /// <summary>Metres that a model wants for itself to either side, and before and behind it, where the camera sees it shortened.</summary>
    private static readonly Vector3 _room = new(1.9f, 1, 2.2f);

    private const float Farthest = 0.8f, EaseTime = 0.158f;

    /// <summary>The next step on the way to where nobody is covered.</summary>
    public static Vector3 Step(Vector3 aside, BaseEntity hero)
    {
        Vector3 goal = hero.IsMainHero || hero.IsDie ? default : Push(hero, 1);
        float far = goal.Length();
        if (far > Farthest) goal *= Farthest / far;
        Vector3 next = Vector3.Lerp(aside, goal, Clock.Ease(EaseTime));
        return Vector3.DistanceSquared(next, goal) < 1e-5f ? goal : next;
    }

    /// <summary>The direction in which there are the fewest heroes.</summary>
    public static Vector3 WayOut(BaseEntity hero)
    {
        Vector3 push = Push(hero, 3);
        return push == default ? default : Vector3.Normalize(push);
    }

    private static Vector3 Push(BaseEntity hero, float reach)
    {
        Vector3 push = default;
        foreach (HeroEntity other in BattleScene.instance.AllHeroEntities)
        {
            if (other == hero || other.IsDie || other.View.transform is not { Active: true }) continue;
            Vector3 way = (hero.View.Place - other.View.Place) with { Y = 0 } / (_room * reach);
            float near = way.Length();
            if (near >= 1) continue;
            // Two in one place part to either side.
            Vector3 from = near > 0.01f ? way / near : Vector3.UnitX * (hero.ServerId > other.ServerId ? 1 : -1);
            push += from * _room * (1 - near) * (other.IsMainHero ? 1 : 0.7f);
        }
        return push;
    }
}
