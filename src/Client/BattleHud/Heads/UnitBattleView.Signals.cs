using Valley.Battle;
using Valley.BattleView;

namespace Valley.Client;

/// <summary>What the unit tells.</summary>
public sealed partial class UnitBattleView
{
    /// <summary>Who is whole is healed as well, and nothing comes of it.</summary>
    private bool _hasGained;

    private void Subscribe(EntitySignalSet signals)
    {
        signals.OnBeHurtSignal.AddListener(OnHurt);
        signals.OnRecoverHpSignal.AddListener(OnRecoverHp);
        signals.OnDeathSignal.AddListener(OnDeath);
        signals.OnUpdateExp2Signal.AddListener(OnUpdateExp2);
        signals.OnLevelUpSignal.AddListener(OnLevelUp);
        signals.OnReviveSignal.AddListener(ShowBloodBar);
        signals.OnShieldChangeSignal.AddListener(UpdateShieldUI);
        signals.OnReviveSignal.AddListener(UpdateBloodUI);
        signals.OnHpChangeSignal.AddListener(OnHpChange);
        signals.ShowBloodBarSignal.AddListener(ShowBloodBar);
        signals.HideBloodBarSignal.AddListener(HideBloodBar);
        signals.OnUseFaceSignal.AddListener(OnUseFace);
        signals.OnEnterPortalSignal.AddListener(OnEnterPortal);
        signals.OnLeavePortalSignal.AddListener(OnLeavePortal);
        signals.OnUpdatePortalProgressSignal.AddListener(OnUpdatePortalProgress);
        signals.OnTransmitSuccessSignal.AddListener(OnPortalTransmitSuccess);
    }

    private void Unsubscribe(EntitySignalSet signals)
    {
        signals.OnBeHurtSignal.RemoveListener(OnHurt);
        signals.OnRecoverHpSignal.RemoveListener(OnRecoverHp);
        signals.OnDeathSignal.RemoveListener(OnDeath);
        signals.OnUpdateExp2Signal.RemoveListener(OnUpdateExp2);
        signals.OnLevelUpSignal.RemoveListener(OnLevelUp);
        signals.OnReviveSignal.RemoveListener(ShowBloodBar);
        signals.OnShieldChangeSignal.RemoveListener(UpdateShieldUI);
        signals.OnReviveSignal.RemoveListener(UpdateBloodUI);
        signals.OnHpChangeSignal.RemoveListener(OnHpChange);
        signals.ShowBloodBarSignal.RemoveListener(ShowBloodBar);
        signals.HideBloodBarSignal.RemoveListener(HideBloodBar);
        signals.OnUseFaceSignal.RemoveListener(OnUseFace);
        signals.OnEnterPortalSignal.RemoveListener(OnEnterPortal);
        signals.OnLeavePortalSignal.RemoveListener(OnLeavePortal);
        signals.OnUpdatePortalProgressSignal.RemoveListener(OnUpdatePortalProgress);
        signals.OnTransmitSuccessSignal.RemoveListener(OnPortalTransmitSuccess);
    }

    private void OnHurt(DamageInfo damageInfo)
    {
        ShowDamageInfo(damageInfo);
        UpdateBloodUI();
        if (IsDevice) _blows.Strike();
    }

    private void OnRecoverHp(DamageInfo damageInfo)
    {
        if (_hasGained) ShowRecoverHp(damageInfo.DamageValue);
        _hasGained = false;
        UpdateBloodUI();
    }

    private void OnHpChange(int oldHp, int newHp)
    {
        _hasGained = newHp > oldHp;
        UpdateBloodUI();
    }

    private void OnDeath(BaseEntity? killer) => HideBloodBar();
}
