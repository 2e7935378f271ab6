namespace Valley.Engine;

/// <summary>What a quad of an effect shows. The shader of effects has a formula for each, under the same name.</summary>
public enum EffectShape
{
    Glow,

    /// <summary>Its progress makes it more slender, up to 1: a large one needs no broad line.</summary>
    Ring,

    Rune, Wave, Burst, Slash, Zone, Streak, Bubble, Strip, Swirl,

    /// <summary>A piece of a disc ahead; its progress is the whole angle in degrees.</summary>
    Sector,

    /// <summary>A soft dark spot under what stands on the ground.</summary>
    Shadow,

    /// <summary>A ring that fills clockwise; its progress goes from 0 to 1.</summary>
    Dial,

    /// <summary>
    /// A thin line around a place, as wide on large circles as on small ones: it is told the radius. Small ones are
    /// filled.
    /// </summary>
    Reach,

    /// <summary>A soft cloud that covers what is behind it; its progress turns its edge.</summary>
    Smoke,
}
