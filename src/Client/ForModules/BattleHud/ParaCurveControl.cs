using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Keeps a curve between the place where its node became active and a target that moves.</summary>
public sealed class ParaCurveControl : Behaviour
{
    private ParaCurve? _paraCurve;
    private Vector3 _startPos;

    public Node? TargetTrans { get; set; }

    protected override void OnCreated() => _paraCurve = Get<ParaCurve>();

    protected override void OnEnabled() => _startPos = Node.Position;

    protected override void OnUpdate()
    {
        if (TargetTrans) _paraCurve?.ShowCurve(_startPos, TargetTrans.Position);
    }
}
