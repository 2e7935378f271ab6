/*
 * Keeps one BattleHeroData for each hero, keyed by entity id, and fills it from battle signals.
 * EnterFinish creates the records and adds the listeners, so it has to run once the heroes are in
 * the scene and before anything is to be counted. The handlers look their record up through
 * GetBattleHeroData and do nothing when there is none. GameOverReport reads the records and the
 * totals at the end.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Counts what every hero does, and says who gets a kill and which words it earns.</summary>
public sealed partial class BattleInfoGameCore : IGameCore
{
    private readonly OrderedMap<int, BattleHeroData> _players = new();
    /// <summary>
    /// False until a kill is credited; WordsFor then sets it together with the server id, so first
    /// blood is given once.
    /// </summary>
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
            signals.OnDeath2Signal.AddListener(OnHeroDeath);
            signals.OnKillSignal.AddListener(OnKillOne);
            signals.OnBeHurtSignal.AddListener(OnBeHurt);
            signals.OnSelectSkillBattlegroundSignal.AddListener(OnSelectSkillBattleground);
            signals.OnSelectSkillInitiativeSignal.AddListener(OnSelectSkillInitiative);
            signals.OnSelectSkillReinforceSignal.AddListener(OnSelectSkillReinforce);
            signals.OnUseCreateArtificialGunSkillSignal.AddListener(OnUseCreateArtificialGunSkill);
            signals.OnGetAPaperSignal.AddListener(OnGetAPaper);
            signals.OnUseChatQuickSignal.AddListener(OnUseChatQuick);
        }

        // On a map without a machine there is nothing to listen to, and both control counts stay
        // 0.
        BattleScene.instance.FindMachine()?.SignalSet.OnCaptureCompleteSignal.AddListener(OnCaptureComplete);
    }

    /// <summary>
    /// Null for towers, monsters and summoned units: records exist just for the heroes found by
    /// EnterFinish. Callers use that null as their test for a counted hero.
    /// </summary>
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
        // Hero deaths are counted through OnHeroDeath, so this handler takes towers alone. A tower
        // felled by a hero's totem goes to the hero.
        if (info.Defenser?.UnitType != EUnitType.ETower || MasterOf(info.Attacker) is not { } attacker) return;
        if (GetBattleHeroData(attacker.EntityId) is { } data) data.TowerKillCount++;
    }

    private void OnBeHurt(DamageInfo info)
    {
        // Damage from a turret counts for its master. Hits by non-heroes and by the hero himself
        // are left out, so they don't replace the last hero who hurt him either.
        if (MasterOf(info.Attacker) is not HeroEntity attacker || info.Defenser is null || attacker == info.Defenser) return;
        if (GetBattleHeroData(info.Defenser.EntityId) is not { } hurt || GetBattleHeroData(attacker.EntityId) is not { } dealt) return;

        // The real damage counts by its size whatever its sign, and the reduced part is added: a
        // reduction of 200 and a real value of -300 make 500, booked alike as taken and dealt.
        int value = info.DamageReductionValue + CMath.Abs(info.DamageRealValue);
        hurt.TakeDamage += value;
        dealt.Damage += value;
        // This pair gives LastHeroWhoHurt its answer; the id must belong to the same hit as the
        // time.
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

    /// <summary>
    /// Initiative and reinforce picks share ActiveSkillList, in the order in which they were
    /// chosen.
    /// </summary>
    private void OnSelectSkillInitiative(BaseEntity hero, Skillinitiative row) =>
        GetBattleHeroData(hero.EntityId)?.ActiveSkillList.Add(row.Id);

    private void OnSelectSkillReinforce(BaseEntity hero, Skillreinforce row) =>
        GetBattleHeroData(hero.EntityId)?.ActiveSkillList.Add(row.Id);
}
