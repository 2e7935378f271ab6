using Valley.Foundation;

namespace Valley.Battle;

/// <summary>What one unit tells. Rules, skills and buffs change the battle from inside these calls, so their order counts.</summary>
public sealed class EntitySignalSet
{
    public readonly Signal<DamageInfo> OnBulletHitTargetSignal = new();

    public readonly Signal<DamageInfo> OnBeHurtStage0Signal = new();

    public readonly Signal<DamageInfo> OnBeHurtStage1Signal = new();

    public readonly Signal<DamageInfo> OnBeHurtStage2Signal = new();

    public readonly Signal<DamageInfo> OnBeHurtSignal = new();

    public readonly Signal<DamageInfo> OnDamageStage0Signal = new();

    public readonly Signal<DamageInfo> OnDamageStage1Signal = new();

    public readonly Signal<DamageInfo> OnDamageStage2Signal = new();

    public readonly Signal<PreAttr> OnPreSetAttrSignal = new();

    public readonly Signal<PreAttr> OnPreGetAttrSignal = new();

    /// <summary>Old, new.</summary>
    public readonly Signal<int, int> OnUpdateExpSignal = new();

    /// <summary>Experience within the level, span of the level.</summary>
    public readonly Signal<int, int> OnUpdateExp2Signal = new();

    /// <summary>Old, new.</summary>
    public readonly Signal<int, int> OnLevelUpSignal = new();

    /// <summary>Old, new.</summary>
    public readonly Signal<int, int> OnHpChangeSignal = new();

    /// <summary>Unit, old, new.</summary>
    public readonly Signal<BaseEntity, int, int> OnHpChange2Signal = new();

    /// <summary>Old, new.</summary>
    public readonly Signal<int, int> OnMoveSpeedChangeSignal = new();

    /// <summary>Again with every frame of a walk: whoever waits for the first step listens to the change of state.</summary>
    public readonly Signal<SVector3> OnBeginMoveSignal = new();

    public readonly Signal<SVector3> OnMovingSignal = new();

    public readonly Signal<SVector3> OnEndMoveSignal = new();

    /// <summary>The unit sets out by its own will.</summary>
    public readonly Signal OnMoveSignal = new();

    public readonly Signal<SVector3> OnMoveToSignal = new();

    public readonly Signal<BaseEntity, SVector3> OnMoveTo2Signal = new();

    public readonly Signal<BaseSkillCtrl> UseSkillSignal = new();

    public readonly Signal<BaseSkillCtrl> OutSkillSignal = new();

    public readonly Signal<BaseEntity, BaseSkillCtrl> OnUseCreateArtificialGunSkillSignal = new();

    public readonly Signal<DamageInfo> OnKillSignal = new();

    /// <summary>Killer.</summary>
    public readonly Signal<BaseEntity?> OnDeathSignal = new();

    /// <summary>Unit, killer.</summary>
    public readonly Signal<BaseEntity, BaseEntity?> OnDeath2Signal = new();

    public readonly Signal<BaseBuff> OnAddBuffSignal = new();

    public readonly Signal<BaseBuff> OnRemoveBuffSignal = new();

    /// <summary>Somebody has freed the unit from what harmed it.</summary>
    public readonly Signal OnCleanseSignal = new();

    public readonly Signal OnReviveSignal = new();

    public readonly Signal<BaseEntity> OnRevive2Signal = new();

    /// <summary>Old, new.</summary>
    public readonly Signal<int, int> OnShieldChangeSignal = new();

    public readonly Signal<List<Skillbattleground>> OnShowPassiveSkillSignal = new();

    /// <summary>Thousandths of the time that is left.</summary>
    public readonly Signal<int> OnUpdatePassiveCountDownSignal = new();

    public readonly Signal OnHidePassiveSkillSignal = new();

    public readonly Signal<DamageInfo> OnHitTargetSignal = new();

    public readonly Signal<DamageInfo> OnRecoverTargetSignal = new();

    public readonly Signal<List<Skillinitiative>> OnShowBattleSkillSignal = new();

    /// <summary>Thousandths of the time that is left.</summary>
    public readonly Signal<int> OnUpdateBattleCountDownSignal = new();

    public readonly Signal OnHideBattleSkillSignal = new();

    public readonly Signal<BaseSkillCtrl> OnLearnBattleSkillSignal = new();

    public readonly Signal<List<Skillreinforce>> OnShowReinforceSkillSignal = new();

    /// <summary>Thousandths of the time that is left.</summary>
    public readonly Signal<int> OnUpdateReinforceSkillSignal = new();

    public readonly Signal OnHideReinforceSkillSignal = new();

    public readonly Signal<BaseEntity, Skillbattleground> OnSelectSkillBattlegroundSignal = new();

    public readonly Signal<Skillbattleground, int, int> OnSelectSkillBattleground2Signal = new();

    public readonly Signal<BaseEntity, Skillinitiative> OnSelectSkillInitiativeSignal = new();

    public readonly Signal<BaseEntity, Skillreinforce> OnSelectSkillReinforceSignal = new();

    /// <summary>Id of the bush.</summary>
    public readonly Signal<int> OnEnterGrassAreaSignal = new();

    /// <summary>Id of the bush.</summary>
    public readonly Signal<int> OnLeaveGrassAreaSignal = new();

    public readonly Signal ShowBloodBarSignal = new();

    public readonly Signal HideBloodBarSignal = new();

    public readonly Signal<BaseEntity> OnEnterInvisibleSignal = new();

    public readonly Signal<BaseEntity> OnLeaveInvisibleSignal = new();

    public readonly Signal<DamageInfo> OnRecoverHpSignal = new();

    /// <summary>Old, new.</summary>
    public readonly Signal<EFsmStateType, EFsmStateType> OnChangeStateSignal = new();

    /// <summary>Hero, blueprint.</summary>
    public readonly Signal<BaseEntity, int> OnGetAPaperSignal = new();

    public readonly Signal OnUpdatePropUISignal = new();

    public readonly Signal<BaseArea> OnEnterAreaSignal = new();

    public readonly Signal<BaseArea> OnLeaveAreaSignal = new();

    public readonly Signal<BaseEntity> OnShowModelSignal = new();

    public readonly Signal<BaseEntity> OnHideModelSignal = new();

    public readonly Signal<int, int> OnUseFaceSignal = new();

    /// <summary>Hero, kind of operation.</summary>
    public readonly Signal<BaseEntity, int> OnUseChatQuickSignal = new();

    public readonly Signal<EUnitState, bool> OnUnitStateChangeSignal = new();

    public readonly Signal<BaseEntity, bool> OnEnterPortalSignal = new();

    public readonly Signal<BaseEntity, AreaPortal> OnLeavePortalSignal = new();

    public readonly Signal<BaseEntity> OnTransmitSuccessSignal = new();

    public readonly Signal<BaseEntity, int, int> OnUpdatePortalProgressSignal = new();

    /// <summary>Unit, milliseconds left, milliseconds in all.</summary>
    public readonly Signal<BaseEntity, int, int> OnReviveCountDownSignal = new();

    /// <summary>A move request that listeners may rewrite.</summary>
    public readonly Signal<MoveData> OnSetMoveDirSignal = new();
}
