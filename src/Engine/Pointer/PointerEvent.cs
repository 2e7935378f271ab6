using System.Numerics;

namespace Valley.Engine;

/// <summary>What a pointer does. There is one for each touch and it changes as the touch goes on: who keeps it copies it.</summary>
public sealed class PointerEvent
{
    public int PointerId { get; set; }

    /// <summary>Pixels of the screen, from the lower left.</summary>
    public Vector2 Position { get; set; }
    public Vector2 PressPosition { get; set; }

    /// <summary>The movement of this frame.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>From begin drag to end drag.</summary>
    public bool dragging { get; set; }

    /// <summary>The camera that shows what was pressed; none for a canvas without one.</summary>
    public Camera? PressCamera { get; set; }

    /// <summary>The nearest node under the press that handles it, its release or its click.</summary>
    public Node? Pressed { get; set; }

    /// <summary>The foremost node under the pointer.</summary>
    public Node? Current { get; set; }

    public PointerEvent Copy() => (PointerEvent)MemberwiseClone();
}
