using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Answers each touch where it happens: a ring that opens and fades, whatever lies below.</summary>
public sealed class TouchEffect : InterfaceBehaviour
{
    private const float Seconds = 0.32f, SmallestScale = 0.25f, Strength = 0.85f;

    private float[] _ages = [];
    private int _last;

    /// <summary>They take turns: as many as there are touches in a moment.</summary>
    public Image[] once { get; set; } = [];

    protected override void OnStart()
    {
        _ages = new float[once.Length];
        Array.Fill(_ages, Seconds);
        foreach (Image ring in once) ring.Node.Active = false;
    }

    /// <summary>In real time: one also touches what stands still.</summary>
    protected override void OnUpdate()
    {
        for (int i = 0; i < Input.Touches.Count; i++)
            if (Input.Touches[i] is { Phase: TouchPhase.Began, Id: < ButtonKey.FirstTouch } touch) Begin(touch.Position);
        for (int i = 0; i < _ages.Length; i++)
            if (_ages[i] < Seconds) Grow(once[i], _ages[i] += Clock.RealDelta);
    }

    private void Begin(Vector2 at)
    {
        if (once.Length == 0 || !Rect.TryScreenToLocal(at, null, out Vector2 place)) return;
        _last = (_last + 1) % once.Length;
        _ages[_last] = 0;
        once[_last].Node.LocalPosition = new Vector3(place, 0);
        once[_last].Node.Active = true;
    }

    private static void Grow(Image ring, float age)
    {
        float left = Math.Max(0, 1 - age / Seconds);
        float scale = 1 - (1 - SmallestScale) * left * left;
        ring.Node.LocalScale = new Vector3(scale, scale, 1);
        ring.Color = ring.Color.WithAlpha(Strength * left);
        if (left == 0) ring.Node.Active = false;
    }
}
