using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Listens to the stick beside it; what it makes of that is left to those who derive from it.</summary>
public class SuperJoystick : InterfaceBehaviour
{
    protected override void OnCreated()
    {
        if (Get<Joystick>() is not { } stick) return;
        stick.TouchStarted.AddListener(OnMoveStart);
        stick.Moved.AddListener(OnMove);
        stick.MoveEnded.AddListener(OnMoveEnd);
    }

    protected virtual void OnMoveStart()
    {
    }

    protected virtual void OnMove(Vector2 offset)
    {
    }

    protected virtual void OnMoveEnd()
    {
    }
}
