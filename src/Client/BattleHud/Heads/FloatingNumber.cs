using System.Globalization;
using System.Numerics;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// A number that pops up over a head, rises and fades there, wherever the head goes. It knows its way by its age, so that a fight full
/// of numbers makes nothing new.
/// </summary>
public sealed class FloatingNumber : Behaviour
{
    private const float Lowest = 55, Step = 20, Scatter = 8, FartherAside = 3, Rise = 70, RiseTime = 0.7f;
    private const float SmallestScale = 0.5f, GrowTime = 0.12f, SettleTime = 0.1f;
    private const float AppearTime = 0.06f, FadeFrom = 0.8f, FadeTime = 0.2f, Life = FadeFrom + FadeTime;

    /// <summary>What falls within it is one number, which can be read for a while after the last blow.</summary>
    private const float MergeTime = 0.5f;

    private const int OnePoint = 1000;

    /// <summary>Of its size, with half of the gap between two numbers.</summary>
    private const float HalfADigit = 0.42f;

    private const int Rows = 12;

    /// <summary>Below a bar a number only fades; over another one both read like one.</summary>
    private const float WorseThanABar = 10;

    private static readonly List<FloatingNumber> _shown = [];

    private string _pool = "";
    private Text _label = null!;
    private CanvasGroup _group = null!;
    private NumberLook _look = NumberLook.Blow;
    private Vector3 _start;
    private bool _hasStart;
    private float _age, _pop;
    private int _points;
    private bool _isOwn;
    private Node? _head;
    private BarRoom? _room;

    /// <summary>Blows that follow one another quickly are one number.</summary>
    /// <param name="pool">Where the number comes from and goes back to.</param>
    /// <param name="ground">Holds all numbers, and moves with the world.</param>
    /// <param name="isOwn">Whether the player has to do with it.</param>
    /// <param name="points">Thousandths.</param>
    /// <returns>The sum, and the number that shows it; none when the pool has none left.</returns>
    public static (FloatingNumber? Number, int Sum) Add(string pool, Node ground, Node head, bool isOwn, int points)
    {
        if (Find(pool, head, isOwn) is { } young)
        {
            young._pop = GrowTime;
            return (young, young._points += points);
        }
        if (BattleUIObjectPool.instance.GetObj(pool) is not { } node) return default;
        node.SetParent(ground);
        FloatingNumber number = node.GetOrAdd<FloatingNumber>();
        number._label = node.GetAll<Text>(includeInactive: true)[0];
        number._group = node.Need<CanvasGroup>();
        (number._pool, number._head, number._isOwn, number._points, number._age, number._pop, number._hasStart) = (pool, head, isOwn, points, 0, 0, false);
        node.Active = true;
        return (number, points);
    }

    /// <param name="room">A number begins beside the life bars and the display.</param>
    internal void Write(NumberLook look, BarRoom room)
    {
        (_look, _room) = (look, room);
        (_label.Color, _label.Size) = (look.Color, look.Size);
        _label.text = (_points / OnePoint).ToString(CultureInfo.InvariantCulture);
        if (!_hasStart) (_start, _hasStart) = (FindRoom(_head!.LocalPosition - Node.Parent!.LocalPosition), true);
        Follow();
    }

    protected override void OnEnabled() => _shown.Add(this);

    protected override void OnDisabled() => _shown.Remove(this);

    protected override void OnUpdate()
    {
        _age += Clock.Delta;
        _pop += Clock.Delta;
        Follow();
        if (_age >= Life) BattleUIObjectPool.instance.RecycleObj(_pool, Node);
    }

    private static FloatingNumber? Find(string pool, Node head, bool isOwn)
    {
        foreach (FloatingNumber number in _shown)
            if (number._head == head && number._pool == pool && number._isOwn == isOwn && number._age < MergeTime) return number;
        return null;
    }

    /// <summary>The lowest place that stays free, or else the emptiest: two numbers must not read like one.</summary>
    private Vector3 FindRoom(Vector3 head)
    {
        Vector3 best = default;
        float least = float.MaxValue;
        for (int i = 0; i < 2 * Rows && least > 0; i++)
        {
            float aside = i % 2 == 0 ? _look.Aside : _look.Aside * FartherAside;
            Vector3 start = head + new Vector3(aside + Between(-Scatter, Scatter), Lowest + i / 2 * Step, 0);
            float covered = _room!.HiddenOf(AreaAt(start, Rise));
            foreach (FloatingNumber other in _shown)
                if (other != this) covered += Cover(other, start) * WorseThanABar;
            if (covered < least) (best, least) = (start, covered);
        }
        return best;
    }

    /// <summary>What it covers of the canvas there, and above it.</summary>
    private Area AreaAt(Vector3 place, float above = 0) =>
        new(Node.Parent!.Rect!.AnchoredPosition + new Vector2(place.X - HalfWidth, place.Y - _look.Size / 2), new Vector2(2 * HalfWidth, _look.Size + above));

    /// <summary>The largest area that both share on their way up: the other is ahead, slower, and gone earlier.</summary>
    private float Cover(FloatingNumber other, Vector3 start)
    {
        Vector3 apart = start - other._start;
        float now = apart.Y - Rise * Eased(other._age, RiseTime), last = apart.Y - Rise * (1 - Eased(Life - other._age, RiseTime));
        float nearest = now * last < 0 ? 0 : Math.Min(Math.Abs(now), Math.Abs(last));
        float width = HalfWidth + other.HalfWidth - Math.Abs(apart.X);
        float height = (_look.Size + other._look.Size) / 2 - nearest;
        return Math.Max(0, width) * Math.Max(0, height);
    }

    private float HalfWidth => _look.Size * HalfADigit * _label.text.Length;

    private static float Between(float low, float high) => float.Lerp(low, high, Random.Shared.NextSingle());

    private static float Eased(float time, float duration)
    {
        float left = 1 - Math.Clamp(time / duration, 0, 1);
        return 1 - left * left;
    }

    private void Follow()
    {
        Vector3 place = _start + new Vector3(0, Rise, 0) * Eased(_age, RiseTime);
        Vector2 inside = _room!.WayInside(AreaAt(place));
        Node.LocalPosition = place + new Vector3(inside, 0);
        Area area = AreaAt(Node.LocalPosition);
        // Bars come and go: where one lies over it, it makes way.
        float free = Math.Max(0, 1 - 2 * _room.HiddenOf(area) / (area.Width * area.Height));
        float scale = _pop < GrowTime
            ? float.Lerp(SmallestScale, _look.Bounce, Eased(_pop, GrowTime))
            : float.Lerp(_look.Bounce, 1, Eased(_pop - GrowTime, SettleTime));
        Node.LocalScale = new Vector3(scale, scale, 1);
        _group.Alpha = (Eased(_age, AppearTime) - Eased(_age - FadeFrom, FadeTime)) * _look.Alpha * free;
    }
}
