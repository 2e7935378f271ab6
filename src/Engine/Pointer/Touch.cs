using System.Numerics;

namespace Valley.Engine;

public enum TouchPhase { Began, Moved, Still, Ended }

/// <summary>A finger, or the pressed left mouse button, as it is in the running frame.</summary>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, TouchPhase Phase);
