using System.Numerics;

namespace Valley.Client;

/// <summary>Remembers how far the stick beside it is pushed.</summary>
public sealed class FlashJoystick : SuperJoystick
{
    private Vector2 _offset;

    public Vector2 Offset => _offset;

    protected override void OnMove(Vector2 offset) => _offset = offset;

    protected override void OnMoveEnd() => _offset = Vector2.Zero;
}
