using System.Numerics;

namespace Valley.Client;

/// <summary>Gets how far a stick was dragged.</summary>
public delegate void OnDragHandle(Vector2 offset);
