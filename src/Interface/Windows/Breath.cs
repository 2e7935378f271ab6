using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Grows and shrinks a little, to say that it waits to be pressed. It goes on while the game stands still.</summary>
public sealed class Breath : Behaviour
{
    private const float Period = 1.6f;

    /// <summary>How much larger it gets.</summary>
    public float Depth { get; set; } = 0.03f;

    protected override void OnUpdate()
    {
        float share = (1 - MathF.Cos((float)(Clock.RealTime / Period % 1) * MathF.Tau)) / 2;
        Node.LocalScale = new Vector3(1 + Depth * share, 1 + Depth * share, 1);
    }
}
