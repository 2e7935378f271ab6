using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// A number that pops up over a head, drifts and fades. It knows its way by its age, so that a fight full of numbers
/// makes nothing new.
/// </summary>
public sealed class FloatingNumber : Behaviour
{
    private const float Spread = 100, Drift = 10, DriftTime = 0.8f;
    private const float SmallestScale = 0.5f, LargestScale = 1.1f, GrowTime = 0.12f, SettleTime = 0.04f;
    private const float AppearTime = 0.08f, FadeFrom = 0.8f, FadeTime = 0.16f;

    private string _pool = "";
    private CanvasGroup _group = null!;
    private Vector3 _start;
    private float _age;

    /// <param name="pool">Where the number goes back to.</param>
    public static void Show(string pool, string text, Node head)
    {
        if (BattleUIObjectPool.instance.GetObj(pool) is not { } node) return;
        node.SetParent(head);
        node.GetAll<Text>(includeInactive: true)[0].text = text;
        FloatingNumber number = node.GetOrAdd<FloatingNumber>();
        number._pool = pool;
        number._group = node.Get<CanvasGroup>()!;
        number._start = RandomPlace();
        number._age = 0;
        number.Follow();
        node.Active = true;
    }

    protected override void OnUpdate()
    {
        _age += Clock.Delta;
        Follow();
        if (_age >= FadeFrom + FadeTime) BattleUIObjectPool.instance.RecycleObj(_pool, Node);
    }

    private static Vector3 RandomPlace()
    {
        var (sin, cos) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
        float radius = MathF.Sqrt(Random.Shared.NextSingle()) * Spread;
        return new Vector3(sin * radius, cos * radius, 0);
    }

    private static float Eased(float time, float duration)
    {
        float left = 1 - Math.Clamp(time / duration, 0, 1);
        return 1 - left * left;
    }

    private void Follow()
    {
        Node.LocalPosition = _start + new Vector3(Drift, Drift, 0) * Eased(_age, DriftTime);
        float scale = _age < GrowTime
            ? float.Lerp(SmallestScale, LargestScale, Eased(_age, GrowTime))
            : float.Lerp(LargestScale, 1, Eased(_age - GrowTime, SettleTime));
        Node.LocalScale = new Vector3(scale, scale, 1);
        _group.Alpha = Eased(_age, AppearTime) - Eased(_age - FadeFrom, FadeTime);
    }
}
