/*
 * Shows the effect when the buff is executed and hides it in OnEnd. _buffEffect links the two
 * steps: only a value above zero is an effect to hide.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The effect that shows a buff. Nothing here changes the battle.</summary>
public abstract partial class BaseBuff
{
    private int _buffEffect;

    private void ShowEffect()
    {
        _buffEffect = 0;
        EHangPoint point = (EHangPoint)BuffInfo.HangPoint;
        if (point <= EHangPoint.ENone) return;
        // ENoFollow leaves the effect where the owner stands now; any other point ties it to the
        // owner.
        EffectPlace place = point == EHangPoint.ENoFollow
            ? new EffectPlace(null, EHangPoint.EFootPoint, Owner.LogicPos)
            : new EffectPlace(Owner, point);
        _buffEffect = Stage.Effects.Show(BuffInfo.BuffEffect, place, 0);
        if (_buffEffect < 0)
            BDebug.LogError($"[策划]: Buff表Id=[{BuffId}]的特效(BuffEffect)加载失败, ResourceTration表 Id=[{BuffInfo.BuffEffect}]", LogType.UI);
    }

    private void HideEffect()
    {
        // A failed load left a negative value and is skipped here.
        if (_buffEffect > 0) Stage.Effects.Hide(_buffEffect, BuffInfo.BuffDestroyDelayTime);
        _buffEffect = 0;
    }
}
