using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Counts what every hero does, and says who gets a kill and which words it earns.</summary>
public sealed partial class BattleInfoGameCore : IGameCore
{
    private readonly OrderedMap<int, BattleHeroData> _players = new();
    private readonly BattleListeners _listeners = new();
    private bool _isFirstKill;
    private int _firstKillerServerId;
    private int _blueControlCount;
    private int _redControlCount;

    public void EnterFinish()
    {
        foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities)
        {
            _players.Add(hero.EntityId, new BattleHeroData { ServerId = hero.ServerId, Camp = hero.Camp });
            EntitySignalSet signals = hero.SignalSet;
            _listeners.Add(signals.OnDeath2Signal, OnDeath2);
            _listeners.Add(signals.OnDeath2Signal, OnDeath22);
            _listeners.Add(signals.OnKillSignal, OnKillOne);
            _listeners.Add(signals.OnBeHurtSignal, OnBeHurt);
            _listeners.Add(signals.OnSelectSkillBattlegroundSignal, OnSelectSkillBattleground);
            _listeners.Add(signals.OnSelectSkillInitiativeSignal, OnSelectSkillInitiative);
            _listeners.Add(signals.OnSelectSkillReinforceSignal, OnSelectSkillReinforce);
            _listeners.Add(signals.OnUseCreateArtificialGunSkillSignal, OnUseCreateArtificialGunSkill);
            _listeners.Add(signals.OnGetAPaperSignal, OnGetAPaper);
            _listeners.Add(signals.OnUseChatQuickSignal, OnUseChatQuick);
        }

        if (BattleScene.instance.FindMachine() is { } machine) _listeners.Add(machine.SignalSet.OnCaptureCompleteSignal, OnCaptureComplete);
    }

    public void ExitFinish()
    {
        _listeners.Clear();
        _players.Clear();
    }

    public BattleHeroData? GetBattleHeroData(int entityId) =>
        _players.TryGetValue(entityId, out BattleHeroData? data) ? data : null;

    /// <summary>The uid of the player with the first kill, 0 before it.</summary>
    public int GetFirstKillerServerId() => _firstKillerServerId;

    public int GetBlueControlMachineAreaCount() => _blueControlCount;

    public int GetRedControlMachineAreaCount() => _redControlCount;

    /// <summary>A turret or totem fights for its hero.</summary>
    private static BaseEntity? MasterOf(BaseEntity? unit) => unit is SummonedEntity summoned ? summoned.HeroMaster : unit;

    private void OnKillOne(DamageInfo info)
    {
        if (info.Defenser?.UnitType != EUnitType.ETower || MasterOf(info.Attacker) is not { } attacker) return;
        if (GetBattleHeroData(attacker.EntityId) is { } data) data.TowerKillCount++;
    }

    private void OnBeHurt(DamageInfo info)
    {
        if (MasterOf(info.Attacker) is not HeroEntity attacker || info.Defenser is null || attacker == info.Defenser) return;
        if (GetBattleHeroData(info.Defenser.EntityId) is not { } hurt || GetBattleHeroData(attacker.EntityId) is not { } dealt) return;

        int value = info.DamageReductionValue + CMath.Abs(info.DamageRealValue);
        hurt.TakeDamage += value;
        dealt.Damage += value;
        hurt.LastBeHurtTime = FrameSyncSys.time;
        hurt.LastBeHurtEntityId = attacker.EntityId;
    }

    private void OnCaptureComplete(ECamp camp)
    {
        if (camp == ECamp.EBlue) _blueControlCount++;
        else _redControlCount++;
    }

    private void OnUseCreateArtificialGunSkill(BaseEntity hero, BaseSkillCtrl skill)
    {
        if (GetBattleHeroData(hero.EntityId) is { } data) data.BuildCount++;
    }

    private void OnGetAPaper(BaseEntity hero, int skillPagodaId) => GetBattleHeroData(hero.EntityId)?.PaperList.Add(skillPagodaId);

    private void OnUseChatQuick(BaseEntity hero, int orderType)
    {
        if (GetBattleHeroData(hero.EntityId) is { } data) data.UseChatQuick++;
    }

    private void OnSelectSkillBattleground(BaseEntity hero, Skillbattleground row) =>
        GetBattleHeroData(hero.EntityId)?.PassiveSkillList.Add(row.Id);

    private void OnSelectSkillInitiative(BaseEntity hero, Skillinitiative row) =>
        GetBattleHeroData(hero.EntityId)?.ActiveSkillList.Add(row.Id);

    private void OnSelectSkillReinforce(BaseEntity hero, Skillreinforce row) =>
        GetBattleHeroData(hero.EntityId)?.ActiveSkillList.Add(row.Id);
}
