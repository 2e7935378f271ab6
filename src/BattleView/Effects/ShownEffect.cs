using Valley.Engine;

namespace Valley.BattleView;

/// <summary>An effect that the battle has asked for; the record serves the next one when this one is over.</summary>
internal sealed class ShownEffect
{
    public int Id { get; set; }

    public int ResourceId { get; set; }

    public Node? Node { get; set; }

    /// <summary>In the game's time.</summary>
    public double EndsAt { get; set; }
}
