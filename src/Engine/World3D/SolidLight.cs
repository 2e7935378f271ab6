namespace Valley.Engine;

/// <summary>
/// How solid things answer the light of their place. Shaders are told these numbers, and the pictures that are painted
/// without a graphics card go by them too: a figure looks alike in both.
/// </summary>
public static class SolidLight
{
    /// <summary>The sky's light along the edges.</summary>
    public const float EdgePower = 3, EdgeStrength = 1.1f;

    /// <summary>Where the sun is mirrored.</summary>
    public const float GlossPower = 40, GlossStrength = 0.1f;

    /// <summary>What glows is so bright, and for each degree of its glow so much brighter; so much of it the light can't change.</summary>
    public const float GlowBrightness = 1.1f, GlowGrowth = 1.5f, GlowShare = 0.85f;

    /// <summary>How the finished picture is exposed, and how much purer its colours get.</summary>
    public const float Exposure = 0.66f, Purity = 1.14f;
}
