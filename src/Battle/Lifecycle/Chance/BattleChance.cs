/*
 * Keeps the generator and counters behind PvpTool. InitRandom replaces the whole object, so the
 * draw count and the ids start again together with each seed.
 */
namespace Valley.Battle;

/// <summary>What one battle has drawn and numbered so far.</summary>
internal sealed class BattleChance(SeededRandom? generator = null)
{
    public SeededRandom Generator =>
        generator ?? throw new InvalidOperationException("A number was drawn before the battle was seeded");

    public int DrawCount { get; set; }

    public int LastUnitId { get; set; }

    public int LastBuffId { get; set; }

    public int LastPetAvatarId { get; set; }

    public int LastStateId { get; set; }
}
