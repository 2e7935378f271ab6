using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The words of a lesson, which pulse once when the pupil has pushed against a wall for a second: they say where it goes on.</summary>
public sealed class WallNudge : Behaviour
{
    private const float Patience = 1, Growth = 1.08f, Seconds = 0.2f;

    private SVector3 _place;
    private float _stuckFor;

    protected override void OnUpdate()
    {
        InputSys input = InputSys.instance;
        SVector3 place = input.MainHeroEntity?.LogicPos ?? SVector3.zero;
        if (!input.IsWalking || place != _place)
        {
            (_place, _stuckFor) = (place, 0);
            return;
        }
        bool wasPatient = _stuckFor < Patience;
        _stuckFor += Clock.Delta;
        if (wasPatient && _stuckFor >= Patience) Node.ScaleTo(Growth, Seconds).OnComplete(() => Node.ScaleTo(1, Seconds));
    }
}
