/*
 * Looks around the owner on each logic frame in which time is left, and acts only when the answer
 * changes. _hasTriggered remembers whether the other buff was given last, and _buff holds it for
 * its removal.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Its owner carries another buff while no enemy is near.</summary>
[Buff((int)EBuffType.E18, Args = 1)]
public sealed class Buff18 : BaseBuff
{
    private int _radius;
    private Buffinfo? _buffInfo;
    private BaseBuff? _buff;
    private bool _hasTriggered;

    public override void OnExecute()
    {
        _radius = BuffInfo.HaloRadius;
        _buffInfo = GetChildRow(Args[0]);
        _hasTriggered = false;
        base.OnExecute();
    }

    public override void OnBuffLogicFrame()
    {
        // Equal values mean that a change is due: no enemy and nothing given (false, false) gives
        // the buff, an enemy and a given buff (true, true) takes it away. In the mixed cases all
        // stays as it is.
        if (Owner.IsDie || IsEnemyNear() != _hasTriggered) return;
        _hasTriggered = !_hasTriggered;
        if (_hasTriggered) _buff = BuffManager.instance.AddBuff(Owner, Owner, _buffInfo);
        else _buff?.RemoveSelf();
    }

    private bool IsEnemyNear()
    {
        foreach (BaseEntity unit in BattleScene.instance.LivingWithin(Owner.LogicPos, _radius))
            if (unit.Camp != Owner.Camp && unit.UnitType != EUnitType.EScarecrow)
                return true;

        return false;
    }
}
