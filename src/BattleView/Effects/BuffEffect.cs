using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

public enum BuffMotion
{
    /// <summary>Something good: it rises.</summary>
    Rise,

    /// <summary>Something bad: it sinks.</summary>
    Sink,

    /// <summary>Circles the place where it hangs.</summary>
    Orbit,

    /// <summary>Beats in one place.</summary>
    Pulse,
}

/// <summary>The small sign that somebody carries while a buff lasts.</summary>
public sealed class BuffEffect : EffectRenderer
{
    private const float Height = 0.9f, PartSize = 1.05f, RingHeight = 0.17f;

    public BuffMotion Motion { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>What moves; without it there are only lights.</summary>
    public Model? Part { get; set; }

    /// <summary>0 leaves it to the motion.</summary>
    public int Count { get; set; }

    public float Radius { get; set; } = 0.95f;

    /// <summary>Seconds for one round.</summary>
    public float Period { get; set; } = 1.6f;

    /// <summary>A ring on the ground below the signs.</summary>
    public bool HasRing { get; set; }

    protected override void Paint(EffectBrush brush)
    {
        uint color = Color.ToRgb();
        float t = Age / Period, opening = MathF.Min(Age / 0.2f, 1);
        // Some signs hang on the chest: the ring lies on the ground all the same.
        if (HasRing) brush.Flat(EffectShape.Rune, new Vector3(0, -Node.Position.Y, 0), 0.95f * opening, color, 0.8f, Age, RingHeight);
        int count = Count > 0 ? Count : Motion switch { BuffMotion.Pulse => 1, BuffMotion.Orbit => 3, _ => 6 };
        for (int i = 0; i < count; i++)
        {
            (Vector3 at, float size, float angle) = Move(i, i / (float)count, t);
            size *= opening;
            brush.Sprite(EffectShape.Glow, at, (Part is null ? 0.36f : 0.4f) * size, color, Part is null ? 1.2f : 0.6f);
            if (Part is not null && size > 0.05f) brush.Solid(Part.Mesh, at, new Vector3(0, angle, 0), size * PartSize);
        }
    }

    private (Vector3 At, float Size, float Angle) Move(int i, float share, float t)
    {
        float life = Spread.Part01(t + share);
        float turns = Motion == BuffMotion.Orbit ? t + share : i * 0.382f;
        // They come and go small, so that none appears or vanishes at once.
        float size = Motion is BuffMotion.Orbit ? 1 : MathF.Sqrt(MathF.Sin(life * MathF.PI));
        float height = Motion switch { BuffMotion.Rise => life * Height, BuffMotion.Sink => (1 - life) * Height, _ => 0 };
        float radius = Motion == BuffMotion.Pulse ? 0 : Radius;
        return (Spread.Around(turns, radius, height), size, Motion == BuffMotion.Orbit ? turns * 360 + 180 : 180);
    }
}
