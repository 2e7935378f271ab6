using System.Numerics;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Art;

/// <summary>Somebody who stands in a picture. 0 degrees looks at the viewer.</summary>
public sealed record Actor(Figure Figure, string Clip = "idle", float Moment = 0.2f, float Turn = 0)
{
    public Vector3 Place { get; init; }

    public Color Side { get; init; } = SideColors.Neutral;
}
