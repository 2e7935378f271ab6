using System.Numerics;
using Valley.Engine;
using static Valley.BattleView.Spread;

namespace Valley.BattleView;

/// <summary>What burns on a building and in its ruin.</summary>
internal static class Fire
{
    private const int Puffs = 12, Embers = 8;

    /// <param name="number">Fires with different ones don't flicker together.</param>
    /// <param name="age">Seconds since it broke out.</param>
    public static void PaintFlames(EffectBrush brush, Vector3 at, int number, float age, float strength)
    {
        if (strength <= 0) return;
        float flicker = 0.85f + 0.15f * MathF.Sin(age * 11 + number * 2) * MathF.Sin(age * 7.3f);
        brush.Sprite(EffectShape.Glow, at, 1.2f * flicker, 0xff6a1c, 1.2f * strength);
        // Its light on the walls around it.
        brush.Sprite(EffectShape.Glow, at with { Y = at.Y + 1.7f }, 3.1f, 0xff7a28, 0.3f * flicker * strength);
        for (int i = 0; i < Embers; i++)
        {
            float life = Part01(age * 0.45f + i * 0.37f + number * 0.2f);
            Vector3 drift = Around(i * 0.618f + life * 0.3f, 0.3f + life * 1.3f, 0.2f + life * 3.8f);
            brush.Sprite(EffectShape.Glow, at + drift, 0.22f * (1 - life), 0xffa83c, 1.7f * strength);
        }
    }

    /// <summary>A column that the wind leans.</summary>
    public static void PaintSmoke(EffectBrush brush, Vector3 at, int number, float age, float strength)
    {
        if (strength <= 0) return;
        for (int i = 0; i < Puffs; i++)
        {
            float life = Part01(age * 0.17f + i / (float)Puffs + number * 0.37f);
            // Nothing is up there before the fire has sent it.
            if (life * 5.8f > age + 0.5f) continue;
            Vector3 drift = new(life * 2 + 0.3f * MathF.Sin(i * 2.4f + age), 0.5f + life * 6, life * 1.2f);
            // Pale and thin: whoever fights there is seen through it.
            uint color = life < 0.25f ? 0x8a8486u : life < 0.5f ? 0x9c979au : 0xb0acaeu;
            brush.Sprite(EffectShape.Smoke, at + drift, 0.8f + life * 2.2f, color, 0.2f * strength * MathF.Min(1, life * 8) * (1 - life * life), i * 1.7f + age * 0.3f);
        }
    }
}
