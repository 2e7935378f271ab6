/*
 * Turns one stick into a walking direction and the other into a drag of the camera. FindJoysticks
 * wires both. A move turns the arrow, lets WayAround look for a free direction and sends that to
 * the battle; letting go sends the stop. Drags go straight to the ChaseCamera.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The left thumb: the hero's way, and the look around.</summary>
public sealed partial class Panel_Battle
{
    private const double FullTurn = 360;

    private readonly WayAround _way = new();
    private StickLook _stickLook = null!;
    private Node _arrow = null!;
    private float _arrowRadius, _dragJoystickRadius = 1;

    private void FindJoysticks(Node root)
    {
        Joystick moveJoystick = root.Need<Joystick>("MoveJoystick"), dragJoystick = root.Need<Joystick>("DragJoystick");
        _stickLook = new StickLook(moveJoystick);
        _arrow = moveJoystick.Node.Need("Front");
        // Taken from where the arrow lies in the layout, before OnMoveHandle moves it along the
        // circle of this radius.
        _arrowRadius = _arrow.Rect!.AnchoredPosition.Length();
        _arrow.Active = false;
        _dragJoystickRadius = dragJoystick.Rect.Width;
        moveJoystick.Moved.AddListener(OnMoveHandle);
        moveJoystick.MoveEnded.AddListener(OnMoveEndHandle);
        dragJoystick.TouchStarted.AddListener(OnTouchStartHandle);
        dragJoystick.Moved.AddListener(OnDragCameraHandle);
        dragJoystick.TouchEnded.AddListener(OnTouchEndHandle);
    }

    /// <summary>The battle counts from "up", clockwise.</summary>
    private void OnMoveHandle(Vector2 offset)
    {
        // X before Y makes up 0 and right 90. The arrow's own rotation counts the other way, so
        // right becomes 360 - 90 = 270.
        double angle = Angles.InDegrees(MathF.Atan2(offset.X, offset.Y));
        _arrow.Rect!.AnchoredPosition = Vector2.Normalize(offset) * _arrowRadius;
        _arrow.LocalEuler = new Vector3(0, 0, (float)(FullTurn - angle));
        _arrow.Active = true;
        if (_hero is null) return;
        // The arrow keeps to the thumb, while battle and view both get the way round an obstacle.
        int way = _way.Find(_hero, (int)angle);
        InputSys.instance.ReqMove(way);
        (_hero.View as HeroEntityView)?.TurnAhead(way);
    }

    private void OnMoveEndHandle()
    {
        _arrow.Active = false;
        InputSys.instance.ReqEndMove();
    }

    private static void OnTouchStartHandle() => MobaGameSys.instance.ChaseCamera.OnDragStart();

    private void OnDragCameraHandle(Vector2 offset) => MobaGameSys.instance.ChaseCamera.DragOffset(offset, _dragJoystickRadius);

    private static void OnTouchEndHandle() => MobaGameSys.instance.ChaseCamera.OnDragEnd();
}
