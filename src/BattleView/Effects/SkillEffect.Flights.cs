/*
 * Paints shots, hooks, dashes and a falling meteor in the node's own space, where positive Z is
 * ahead, so trails lie at negative Z. Age drives the shapes, and the painters keep nothing between
 * pictures except the hook, which remembers in _start where it was loosed. The meteor alone comes
 * down from the side, and passes on to PaintImpact when it lands.
 */
using System.Numerics;
using Valley.Engine;
using static Valley.BattleView.Spread;

namespace Valley.BattleView;

/// <summary>What flies. The node is moved by the battle; ahead is the way it flies.</summary>
public sealed partial class SkillEffect
{
    private void PaintShot(EffectBrush brush)
    {
        Solid(brush, Part, Vector3.Zero, default, 1.2f);
        // Just loosed, the trail is still short.
        float trail = MathF.Min(3.4f, 0.4f + Age * 20);
        // The trail grows from 0.4 m to its full 3.4 m in 0.15 s.
        brush.Streak(new Vector3(0, 0, -trail), new Vector3(0, 0, 0.6f), 0.42f, _color, 1.1f);
        brush.Sprite(EffectShape.Glow, new Vector3(0, 0, 0.5f), 0.7f, _color, 0.8f);
        for (int i = 0; i < 5; i++)
        {
            float behind = 1 + i * 0.55f;
            // A spark waits until the trail reaches it: at Age 0.05 the trail is 1.4 m long, and
            // only the one at 1 m shows.
            if (behind < trail) brush.Sprite(EffectShape.Glow, Around(i * 0.37f + Age * 3, 0.16f, 0.1f) - new Vector3(0, 0, behind), 0.13f, _color);
        }
    }

    private void PaintVolley(EffectBrush brush)
    {
        float wave = MathF.Sin(Age * 14) * 0.12f;
        // The sideways swing grows with each step, so the head keeps its line while the tail wags.
        for (int step = 0; step < 9; step++)
            brush.Sprite(EffectShape.Glow, new Vector3(wave * step * 0.3f, 0.02f * step, -step * 0.22f), 0.36f - step * 0.033f, _color, 1.1f - step * 0.08f);
        brush.Sprite(EffectShape.Glow, Vector3.Zero, 0.24f, 0xffffff, 1.3f);
    }

    private void PaintFirefly(EffectBrush brush)
    {
        float beat = 1 + 0.2f * MathF.Sin(Age * 18);
        brush.Sprite(EffectShape.Glow, Vector3.Zero, 0.3f * beat, _color, 1.2f);
        brush.Sprite(EffectShape.Glow, Vector3.Zero, 0.13f, 0xffffff, 1.4f);
        for (int i = 1; i < 5; i++) brush.Sprite(EffectShape.Glow, Around(i * 0.4f + Age * 2, 0.1f, 0) - new Vector3(0, 0, i * 0.18f), 0.12f, _color);
    }

    private void PaintHook(EffectBrush brush)
    {
        // Zero means not yet set: the first picture fixes where the chain begins.
        if (_start == Vector3.Zero) _start = Node.Position;
        float length = Vector3.Distance(_start, Node.Position);
        Solid(brush, Part, Vector3.Zero, default, 1.1f);
        // Links fill the way back to the start: 2 m of chain take five, from 0.5 to 1.86 m behind
        // the hook.
        for (float behind = 0.5f; behind < length; behind += 0.34f) Solid(brush, SecondPart, new Vector3(0, 0, -behind));
        brush.Streak(new Vector3(0, 0, -MathF.Min(3, length)), new Vector3(0, 0, 0.4f), 0.3f, _color, 0.7f);
    }

    private void PaintDash(EffectBrush brush)
    {
        const float length = 3.4f;
        // Full until about 0.19 s, gone after about 0.81 s.
        float fade = Math.Clamp(1.3f - Age * 1.6f, 0, 1);
        brush.Strength = fade;
        for (int i = -2; i <= 2; i++)
        {
            Vector3 tail = new(i * 0.3f, 0.5f + i * i * 0.14f, -length), head = new(i * 0.26f, 0.6f + i * i * 0.16f, -MathF.Abs(i) * 0.3f);
            brush.Streak(tail, head, 0.17f, i == 0 ? 0xffffffu : _color);
        }
        for (int i = 0; i < 9; i++)
        {
            // The remainder scatters the sizes between 0.34 and 0.76 without chance, so each piece
            // keeps its own from picture to picture.
            float size = (0.34f + i * 5 % 7 * 0.07f) * fade;
            Vector3 at = new((i % 3 - 1) * 0.5f, 0.16f + i % 2 * 0.14f + Age * 0.4f, -length * i / 9);
            if (size > 0.05f) Solid(brush, Part, at, new Vector3(0, i * 50, 0), size);
        }
    }

    private void PaintMeteor(EffectBrush brush)
    {
        Vector3 sky = new(-2.6f, 6, 1), up = Vector3.Normalize(sky);
        float left = 1 - MathF.Min(Age / FallTime, 1);
        // Painted before the return below, so the zone stays on the ground through the impact too.
        brush.Flat(EffectShape.Zone, Vector3.Zero, Size, _color, 1, Age * 4);
        if (left <= 0)
        {
            // The impact's age counts from the landing, not from the start of the fall.
            PaintImpact(brush, Age - FallTime);
            return;
        }
        Vector3 at = sky * left + new Vector3(0, 0.8f, 0);
        // Here up points back along the path, so the long end trails behind the rock.
        brush.Streak(at + up * 4.4f, at - up * 1.3f, 1.9f, _color);
        brush.Streak(at + up * 3.2f, at - up * 1.1f, 1.2f, 0xffc04a, 0.9f);
        Solid(brush, Part, at, new Vector3(Age * 300, Age * 200, 0), 0.95f);
    }
}
