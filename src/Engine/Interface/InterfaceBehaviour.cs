namespace Valley.Engine;

/// <summary>The base of everything that works on a canvas: graphics, controls, and the game's own ones.</summary>
public abstract class InterfaceBehaviour : Behaviour
{
    /// <summary>The nearest canvas on the node or above it.</summary>
    public Canvas? Canvas => Canvas.Of(Node);
}
