using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Leads the camera for the player who has fallen: into the middle of those who fight around a hero or a base, so that he sees them and
/// not the yard behind the building.
/// </summary>
internal sealed class WatchedFight
{
    private const float EaseTime = 0.325f, Arrived = 0.01f;

    /// <summary>Metres from the hero or base within which somebody takes part.</summary>
    private const float Near = 12;

    /// <summary>How far the picture goes from the fighters towards the building that they fight for.</summary>
    private const float TowardsBuilding = 0.35f;

    private Node? _place;

    /// <summary>The hero or the building around which the fight is.</summary>
    public BaseEntity? Subject { get; private set; }

    public void Watch(BaseEntity subject)
    {
        Subject = subject;
        if (_place is not null) return;
        ChaseCamera camera = MobaGameSys.instance.ChaseCamera;
        _place = new Node("WatchedFight", MobaGameSys.instance.MapRoot) { Position = camera.Node.Position };
        camera.SetFollower(_place, 0);
    }

    /// <summary>Once a picture, before the camera moves.</summary>
    public void Update()
    {
        if (Subject is null || _place is null) return;
        Vector3 goal = FindMiddle(Subject), way = goal - _place.Position;
        _place.Position = way.Length() < Arrived ? goal : _place.Position + way * Clock.Ease(EaseTime);
    }

    public void End()
    {
        _place?.Destroy();
        _place = null;
        Subject = null;
    }

    /// <summary>Nobody is counted whom the player doesn't see.</summary>
    private static Vector3 FindMiddle(BaseEntity subject)
    {
        Vector3 place = subject.LogicPos.InMetres, sum = Vector3.Zero;
        int count = 0;
        foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities)
        {
            if (hero is not { IsDie: false, View.transform: { Active: true } model } || Vector3.Distance(model.Position, place) > Near) continue;
            sum += model.Position;
            count++;
        }
        if (count == 0) return place;
        return subject is HeroEntity ? sum / count : Vector3.Lerp(sum / count, place, TowardsBuilding);
    }
}
