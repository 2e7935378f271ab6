using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// The right mouse button sends the hero to a place on the ground; as long as it is held he follows it. The stick and
/// the normal attack take him over.
/// </summary>
internal sealed class WalkByMouse(SkillArea area, Joystick stick, Action<Vector2> move, Action end)
{
    private const string Mark = "Effect/Prefabs/Hero_skillarea/quan_hero";

    /// <summary>Metres.</summary>
    private const float MarkWidth = 0.9f, Arrived = 0.4f, LeastStep = 0.2f;

    /// <summary>Seconds without getting nearer.</summary>
    private const float Patience = 1;

    private Node? _mark;
    private Vector3? _goal;
    private float _nearest, _waited;

    public void Update()
    {
        if (Input.IsHeld(Key.MouseRight) && area.FindGround(Input.Mouse) is { } place) Choose(place);
        if (_goal is not { } goal) return;
        Vector2 way = area.FindWay(goal);
        if (stick.IsHeld) Forget();
        else if (way.Length() < Arrived || Input.IsHeld(Key.Space) || IsStuck(way.Length())) Stop();
        else move(way);
    }

    public void Stop()
    {
        if (_goal is null) return;
        Forget();
        end();
    }

    private void Choose(Vector3 place)
    {
        (_goal, _nearest, _waited) = (place, float.MaxValue, 0);
        _mark ??= BuiltIn.Load<Template>(Mark)?.Copy();
        if (_mark is null) return;
        (_mark.Position, _mark.LocalScale, _mark.Active) = (place, new Vector3(MarkWidth, 1, MarkWidth), true);
    }

    private void Forget()
    {
        _goal = null;
        _mark?.Active = false;
    }

    private bool IsStuck(float distance)
    {
        _waited += Clock.Delta;
        if (distance > _nearest - LeastStep) return _waited > Patience;
        (_nearest, _waited) = (distance, 0);
        return false;
    }
}
