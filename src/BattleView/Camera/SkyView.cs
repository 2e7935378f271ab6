using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Tells the camera how to show a duel on a field in the sky.</summary>
public sealed class SkyView : Behaviour
{
    /// <summary>Metres, as the camera sees them.</summary>
    public float HalfHeight { get; set; } = 6.6f;

    /// <summary>The same while both fighters stand side by side.</summary>
    public float ClosestView { get; set; }

    /// <summary>Metres to either side of its middle. Further out, most of the picture would be sky.</summary>
    public float Reach { get; set; } = float.MaxValue;

    /// <summary>Metres to either side of its middle that one sees before a fight.</summary>
    public float Overview { get; set; }

    public Color Sky { get; set; } = Color.White;

    protected override void OnEnabled()
    {
        if (MobaGameSys.instance.ChaseCamera is not { } rig) return;
        rig.Duel = new DuelView(HalfHeight) { ClosestView = ClosestView, Reach = Reach, Overview = Overview };
        rig.mainCamera?.ClearColor = Sky;
    }

    protected override void OnUpdate()
    {
        if (MobaGameSys.instance.ChaseCamera is not { Duel: { } duel } rig) return;
        (bool isHeroFollowed, HeroEntity? other) = (false, null);
        foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities)
            if (rig.IsFollowing(hero.View.transform)) isHeroFollowed = true;
            else other = hero;
        // Whoever hides isn't given away by the camera.
        duel.Rival = isHeroFollowed && other is { IsModelShown: true } ? other.View.transform : null;
    }
}
