using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// Lets the camera look a little towards a fight around the player's hero, so that the edge of the screen and the display hide none of
/// those who fight. The rig stays on the hero.
/// </summary>
[FrameOrder(0, late: -85)]
public sealed class FightView : Behaviour
{
    private const float EaseTime = 0.5f;

    /// <summary>Below the rig a thousand units are a metre.</summary>
    private const float UnitsAMetre = 1000;

    /// <summary>Who stands beyond the edge of the view isn't looked for. In shares of it.</summary>
    private const float Edge = 0.98f, Beyond = 1.05f;

    /// <summary>Metres on the ground: the hero stays near the middle.</summary>
    private static readonly Vector2 _most = new(3.2f, 3);

    /// <summary>The part of the view in which a hero and his bar are seen whole, from its middle to its edges.</summary>
    private static readonly Vector2 _low = new(-0.72f, -0.62f), _high = new(0.6f, 0.34f);

    private Vector3 _rest;
    private Vector2 _shift;

    protected override void OnCreated() => _rest = Node.LocalPosition;

    protected override void OnLateUpdate()
    {
        _shift = Vector2.Lerp(_shift, FindGoal(), Clock.Ease(EaseTime));
        Node.LocalPosition = _rest + new Vector3(_shift.X, 0, _shift.Y) * UnitsAMetre;
    }

    private Vector2 FindGoal()
    {
        MobaGameSys battle = MobaGameSys.instance;
        // A duel has a view of its own, and a pupil is shown where to look.
        if (battle.ChaseCamera is not { Duel: null, mainCamera: { } camera } rig || battle.IsLesson) return default;
        if (InputSys.instance.MainHeroEntity is not { } own || !rig.IsFollowing(own.View.transform)) return default;
        Vector2 half = new Vector2(Screen.Aspect, 1 / -camera.Node.Forward.Y) * camera.OrthographicSize;
        Vector2 least = default, most = default;
        bool isFight = false;
        foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities)
        {
            if (hero == own || hero.IsDie || !hero.IsModelShown || hero.View.transform is not { } model) continue;
            Vector3 at = Vector3.Transform(model.Position - rig.Node.Position, Quaternion.Inverse(rig.Node.Rotation));
            Vector2 place = new Vector2(at.X, at.Z) / half;
            float weight = Math.Clamp((Beyond - MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Y))) / (Beyond - Edge), 0, 1);
            if (weight == 0) continue;
            isFight |= hero.Camp != own.Camp;
            Vector2 way = (place - Vector2.Clamp(place, _low, _high)) * half * weight;
            (least, most) = (Vector2.Min(least, way), Vector2.Max(most, way));
        }
        return isFight ? Vector2.Clamp(least + most, -_most, _most) : default;
    }
}
