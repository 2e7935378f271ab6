using System.Numerics;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>Turns touches into the events of the nodes under them.</summary>
public static class Pointers
{
    private static readonly Dictionary<int, Pointer> _held = [];

    /// <summary>Seconds.</summary>
    private const double DoubleClick = 0.4;

    /// <summary>The left mouse button. Keys have fingers of their own, and nobody strikes one twice by habit.</summary>
    private const int Mouse = 0;

    private static (Vector2 Position, double Time, Node? Tapped) _last;

    /// <summary>How many pixels a pointer moves before a drag begins.</summary>
    internal const float DragThreshold = 5;

    /// <summary>
    /// Sends an event to all components of a node that handle this kind, in their order. False when there is none.
    /// </summary>
    public static bool Send<T>(Node? node, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        if (!node) return false;
        bool isHandled = false;
        List<Component> components = node.ComponentList;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not T handler || components[i] is Behaviour { Enabled: false }) continue;
            isHandled = true;
            try
            {
                call(handler, pointer);
            }
            catch (Exception fault)
            {
                Log.Error($"{handler.GetType().Name} on \"{node.Path}\"", fault);
            }
        }
        return isHandled;
    }

    /// <summary>The nearest node, from this one up, with a component that handles this kind of event.</summary>
    public static Node? FindHandler<T>(Node? node) where T : class
    {
        for (; node is not null; node = node.Parent)
            foreach (Component component in node.ComponentList)
                if (component is T and not (Behaviour { Enabled: false } or RangeControl { Interactable: false })) return node;
        return null;
    }

    /// <summary>Whoever clicks twice on the way back wants two steps: the second click is meant for what the first one uncovers.</summary>
    public static void ExpectAnotherClick() => _last = default;

    internal static void Run()
    {
        for (int i = 0; i < Input.Touches.Count; i++)
        {
            Touch touch = Input.Touches[i];
            if (touch.Phase == TouchPhase.Began && !IsMeantForTheLast(touch)) _held[touch.Id] = new Pointer(touch);
            if (!_held.TryGetValue(touch.Id, out Pointer? pointer))
            {
                // Whoever clicks on and on has not looked yet.
                _last.Time = Clock.RealTime;
                continue;
            }
            // Kept first: the click itself may expect another one.
            if (touch is { Id: Mouse, Phase: TouchPhase.Ended }) _last = (touch.Position, Clock.RealTime, pointer.FindTapped(touch));
            pointer.Follow(touch);
            if (touch.Phase == TouchPhase.Ended) _held.Remove(touch.Id);
        }
        if (Input.Wheel != 0) TurnWheel();
    }

    internal static void Reset()
    {
        _held.Clear();
        _last = default;
    }

    /// <summary>The second half of a double click would else press what the first one has opened, and buy something unseen.</summary>
    private static bool IsMeantForTheLast(Touch touch) =>
        _last.Tapped is { } tapped && touch.Id == Mouse && Clock.RealTime - _last.Time < DoubleClick && Vector2.Distance(touch.Position, _last.Position) < DragThreshold
        && Pointer.FindPressed(HitTest.Foremost(touch.Position)?.Node) != tapped;

    private static void TurnWheel()
    {
        PointerEvent pointer = new() { Position = Input.WheelPosition, Delta = new Vector2(0, Input.Wheel) };
        Node? node = FindHandler<IWheel>(HitTest.Foremost(pointer.Position)?.Node);
        Send<IWheel>(node, pointer, static (it, turned) => it.OnWheel(turned));
    }
}
