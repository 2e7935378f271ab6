/*
 * Paints the effects that stay in one place or surround somebody. The Paint switch sets _color and
 * then calls one of these methods. Each computes its whole picture anew from Age, Size and Width
 * and stores nothing between frames. Scattered parts get their places from fixed multiples of
 * their index, so a part can be found again in the next frame without any memory of it.
 */
using System.Numerics;
using Valley.Engine;
using static Valley.BattleView.Spread;

namespace Valley.BattleView;

/// <summary>What happens in a place, or around somebody.</summary>
public sealed partial class SkillEffect
{
    private void PaintBurst(EffectBrush brush) => PaintImpact(brush, Age);

    /// <summary>
    /// Takes the age as a parameter, so a caller can start the impact at a moment of its own;
    /// PaintBurst simply passes Age.
    /// </summary>
    private void PaintImpact(EffectBrush brush, float age)
    {
        float t = age / BurstTime;
        // Beyond BurstTime the factors 1 - t and 1 - t * t would turn negative, so nothing is
        // drawn.
        if (t > 1) return;
        brush.Strength = 1 - t * t;
        brush.Flat(EffectShape.Wave, Vector3.Zero, Size, _color, 1.3f, 0.3f + t * 0.69f);
        brush.Flat(EffectShape.Burst, Vector3.Zero, Size * 0.62f, 0xffe9a0, 0.8f * (1 - t), 0.3f);
        int splinters = Size < 1.5f ? 5 : 12;
        for (int i = 0; i < splinters; i++)
        {
            // The cast keeps the division from being a whole-number one, which would put all
            // splinters straight ahead. The sine lifts them from 0.25 to 0.95 at half time and
            // back.
            Vector3 at = Around(i / (float)splinters, Size * (0.3f + t * 0.55f), 0.25f + MathF.Sin(t * MathF.PI) * 0.7f);
            Solid(brush, Part, at, new Vector3(50, i * 30, 0), 0.95f * (1 - t * 0.6f));
        }
    }

    private void PaintZone(EffectBrush brush)
    {
        float opening = MathF.Min(Age / 0.25f, 1);
        // Wide ones are paler: whoever stands in them must stay readable.
        float strength = opening * MathF.Min(1, 4.5f / Size);
        brush.Flat(EffectShape.Zone, Vector3.Zero, Size * (0.6f + 0.4f * opening), _color, strength, Age * 1.6f);
        // Five lights per metre within limits: Size 1 gives 6, Size 3 gives 15, and from Size 8 on
        // it stays at 40.
        int lights = (int)Math.Clamp(Size * 5, 6, 40);
        for (int i = 0; i < lights; i++)
        {
            // The 0.37 per index staggers the lights. Each shrinks to nothing as its life nears 1,
            // which hides the jump back to the ground.
            float life = Part01(i * 0.37f + Age * 0.6f);
            brush.Sprite(EffectShape.Glow, Around(i * 0.618f, Size * (0.25f + i % 4 * 0.2f), 0.1f + life * 1.3f), 0.26f * (1 - life), _color, 1.1f);
        }
    }

    private void PaintStrip(EffectBrush brush)
    {
        float grown = MathF.Min(Age / 0.3f, 1) * Size;
        brush.Strip(Vector3.Zero, new Vector3(0, 0, grown), Width, _color, 1, Age * 0.8f);
        // Two flames per square metre: Size 4 and Width 1.5 give 12.
        int flames = (int)(Size * Width * 2);
        for (int i = 0; i < flames; i++)
        {
            // Multiplying by grown keeps the flames on the part of the lane that already burns.
            float life = Part01(i * 0.37f + Age * 1.1f), along = Part01(i * 0.618f) * grown;
            float across = (Part01(i * 0.381f) - 0.5f) * Width * 0.8f;
            brush.Sprite(EffectShape.Glow, new Vector3(across, 0.1f + life * 0.9f, along), 0.34f * (1 - life), i % 3 == 0 ? 0xffd27a : _color, 1.1f);
        }
    }

    /// <summary>It hangs on somebody's chest, and its rim runs around all of him.</summary>
    private void PaintShield(EffectBrush brush)
    {
        // Starts 12% too large and settles at its true size after 0.2 seconds.
        float swell = 1 + 0.12f * MathF.Max(0, 1 - Age * 5);
        brush.Sprite(EffectShape.Bubble, Vector3.Zero, Size * 1.15f * swell, _color, 1, Age);
    }

    private void PaintBlade(EffectBrush brush)
    {
        Solid(brush, Part, Vector3.Zero, default, 1.15f);
        brush.Streak(new Vector3(0, 0, -1.6f), new Vector3(0, 0, 0.6f), 0.35f, _color, 0.9f);
        brush.Sprite(EffectShape.Glow, new Vector3(0, 0, 0.5f), 0.45f, _color, 0.6f);
    }

    private void PaintSpark(EffectBrush brush)
    {
        float t = Age / SparkTime;
        if (t > 1) return;
        // The light fades slowly at first while the way outwards is fastest at first; at half time
        // both stand at 0.75.
        float fading = 1 - t * t, far = 1 - (1 - t) * (1 - t);
        brush.Sprite(EffectShape.Wave, Vector3.Zero, 0.95f, _color, 0.6f * (1 - t), 0.35f + far * 0.6f);
        brush.Sprite(EffectShape.Burst, Vector3.Zero, 0.5f + far * 0.35f, 0xfff2b0, 0.9f * fading, 0.4f + t);
        for (int i = 0; i < 6; i++)
        {
            Vector3 way = Around(i / 6f + 0.07f, 0.85f, (i % 3 - 0.6f) * 0.7f);
            brush.Streak(way * (0.25f + far * 0.5f), way * (0.55f + far * 0.9f), 0.11f * fading, i % 2 == 0 ? 0xffffff : _color, 1.2f);
        }
    }
}
