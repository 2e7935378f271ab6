using System.Globalization;
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// A number that pops up over a head, rises and fades. It knows its way by its age, so that a fight full of numbers
/// makes nothing new.
/// </summary>
public sealed class FloatingNumber : Behaviour
{
    private const float Lowest = 55, Highest = 85, Aside = 60, Rise = 70, RiseTime = 0.7f;
    private const float SmallestScale = 0.5f, GrowTime = 0.12f, SettleTime = 0.1f;
    private const float AppearTime = 0.06f, FadeFrom = 0.65f, FadeTime = 0.2f;
    private const float MergeTime = 0.15f, MergeTimeOfOthers = 0.3f;
    private const int OnePoint = 1000;

    private string _pool = "";
    private Text _label = null!;
    private CanvasGroup _group = null!;
    private NumberLook _look = NumberLook.Blow;
    private Vector3 _start;
    private float _age;
    private int _points;
    private bool _isOwn;

    /// <summary>Blows that follow one another quickly are one number.</summary>
    /// <param name="pool">Where the number comes from and goes back to.</param>
    /// <param name="isOwn">Whether the player has to do with it: what others do to one another is added up for longer.</param>
    /// <param name="points">Thousandths.</param>
    /// <returns>The sum, and the number that shows it; none when the pool has none left.</returns>
    public static (FloatingNumber? Number, int Sum) Add(string pool, Node head, bool isOwn, int points)
    {
        if (Find(pool, head, isOwn) is { } young) return (young, young._points += points);
        if (BattleUIObjectPool.instance.GetObj(pool) is not { } node) return default;
        node.SetParent(head);
        FloatingNumber number = node.GetOrAdd<FloatingNumber>();
        number._label = node.GetAll<Text>(includeInactive: true)[0];
        number._group = node.Get<CanvasGroup>()!;
        (number._pool, number._isOwn, number._points, number._age) = (pool, isOwn, points, 0);
        number._start = new Vector3(Between(-Aside, Aside), Between(Lowest, Highest), 0);
        node.Active = true;
        return (number, points);
    }

    public void Write(NumberLook look)
    {
        _look = look;
        (_label.Color, _label.Size) = (look.Color, look.Size);
        _label.text = (_points / OnePoint).ToString(CultureInfo.InvariantCulture);
        Follow();
    }

    protected override void OnUpdate()
    {
        _age += Clock.Delta;
        Follow();
        if (_age >= FadeFrom + FadeTime) BattleUIObjectPool.instance.RecycleObj(_pool, Node);
    }

    private static FloatingNumber? Find(string pool, Node head, bool isOwn)
    {
        for (int i = 0; i < head.Children.Count; i++)
        {
            if (head.Children[i].Get<FloatingNumber>() is not { } number || number._pool != pool || number._isOwn != isOwn) continue;
            if (number._age < (isOwn ? MergeTime : MergeTimeOfOthers)) return number;
        }
        return null;
    }

    private static float Between(float low, float high) => float.Lerp(low, high, Random.Shared.NextSingle());

    private static float Eased(float time, float duration)
    {
        float left = 1 - Math.Clamp(time / duration, 0, 1);
        return 1 - left * left;
    }

    private void Follow()
    {
        Node.LocalPosition = _start + new Vector3(0, Rise, 0) * Eased(_age, RiseTime);
        float scale = _age < GrowTime
            ? float.Lerp(SmallestScale, _look.Bounce, Eased(_age, GrowTime))
            : float.Lerp(_look.Bounce, 1, Eased(_age - GrowTime, SettleTime));
        Node.LocalScale = new Vector3(scale, scale, 1);
        _group.Alpha = (Eased(_age, AppearTime) - Eased(_age - FadeFrom, FadeTime)) * _look.Alpha;
    }
}
