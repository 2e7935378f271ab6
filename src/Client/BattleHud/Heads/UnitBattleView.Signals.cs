/*
 * Connects the unit's signals to the handlers of this class and keeps the listeners in one set.
 * Hurt, healing and life changes all end in UpdateBloodUI, so the bar follows whichever comes.
 * Healing numbers need two signals in order: OnHpChange notes whether life rose, then OnRecoverHp
 * reads and clears that note.
 */
using Valley.Battle;
using Valley.BattleView;

namespace Valley.Client;

/// <summary>What the unit tells.</summary>
public sealed partial class UnitBattleView
{
    private readonly BattleListeners _listeners = new();

    /// <summary>Who is whole is healed as well, and nothing comes of it.</summary>
    private bool _hasGained;

    private void Subscribe(EntitySignalSet signals)
    {
        _listeners.Add(signals.OnBeHurtSignal, OnHurt);
        _listeners.Add(signals.OnRecoverHpSignal, OnRecoverHp);
        _listeners.Add(signals.OnDeathSignal, OnDeath);
        _listeners.Add(signals.OnUpdateExp2Signal, OnUpdateExp2);
        _listeners.Add(signals.OnLevelUpSignal, OnLevelUp);
        _listeners.Add(signals.OnReviveSignal, ShowBloodBar);
        _listeners.Add(signals.OnShieldChangeSignal, UpdateShieldUI);
        _listeners.Add(signals.OnReviveSignal, UpdateBloodUI);
        _listeners.Add(signals.OnHpChangeSignal, OnHpChange);
        _listeners.Add(signals.ShowBloodBarSignal, ShowBloodBar);
        _listeners.Add(signals.HideBloodBarSignal, HideBloodBar);
        _listeners.Add(signals.OnUseFaceSignal, OnUseFace);
        _listeners.Add(signals.OnEnterPortalSignal, OnEnterPortal);
        _listeners.Add(signals.OnLeavePortalSignal, OnLeavePortal);
        _listeners.Add(signals.OnUpdatePortalProgressSignal, OnUpdatePortalProgress);
        _listeners.Add(signals.OnTransmitSuccessSignal, OnPortalTransmitSuccess);
    }

    private void OnHurt(DamageInfo damageInfo)
    {
        ShowDamageInfo(damageInfo);
        UpdateBloodUI();
        // Each blow restarts the timer that keeps a device's bar shown.
        if (IsDevice) _blows.Strike();
    }

    private void OnRecoverHp(DamageInfo damageInfo)
    {
        if (_hasGained) ShowRecoverHp(damageInfo.DamageValue);
        // Cleared so that a later healing without a rise in life shows no number.
        _hasGained = false;
        UpdateBloodUI();
    }

    private void OnHpChange(int oldHp, int newHp)
    {
        // A loss clears it too: 900 to 700 leaves false, 700 to 900 true.
        _hasGained = newHp > oldHp;
        UpdateBloodUI();
    }

    private void OnDeath(BaseEntity? killer) => HideBloodBar();
}
