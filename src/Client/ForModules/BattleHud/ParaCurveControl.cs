using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Keeps a curve between the place where its node became active and a target that moves.</summary>
public sealed class ParaCurveControl : Behaviour
{
    private ParaCurve? _ParaCurve;
    private Vector3 startPos;

    public Node? TargetTrans { get; set; }

    protected override void OnCreated() => _ParaCurve = Get<ParaCurve>();

    protected override void OnEnabled() => startPos = Node.Position;

    protected override void OnUpdate()
    {
        if (TargetTrans) _ParaCurve?.ShowCurve(startPos, TargetTrans.Position);
    }
}
