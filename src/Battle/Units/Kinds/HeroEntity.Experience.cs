/*
 * Turns a hero's experience into levels and shares out experience for his kills. The kill signal
 * leads to OnKillOne, which gathers nearby allies and picks the monster or the hero split; both
 * pay through AddExp. The signal for changed experience leads to OnUpdateExp, which reports
 * progress within the level and raises the level. Lists of heroes come from a pool and go back
 * once the shares are paid.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Experience and levels.</summary>
public sealed partial class HeroEntity
{
    private void OnUpdateExp(int oldExp, int newExp)
    {
        List<Heroupgrade> table = Tables.Upgrades;
        if (table.Count == 0)
        {
            Log.Error("[策划]: HeroUpgrade 表没有数据");
            return;
        }

        int level = UnitAttr.GetValue(EAttrType.Level);
        // Searches down for the last row that newExp has reached, so rows must rise by Experience.
        // With rows at 0, 100 and 250, 130 stops at the second and reports 30 of 150.
        int index = table.Count - 1;
        while (index >= 0 && table[index].Experience > newExp) index--;

        if (index < 0) SignalSet.OnUpdateExp2Signal.Dispatch(0, 0);
        else if (index == table.Count - 1)
            SignalSet.OnUpdateExp2Signal.Dispatch(table[index].Experience, table[index].Experience);
        else
            SignalSet.OnUpdateExp2Signal.Dispatch(
                newExp - table[index].Experience, table[index + 1].Experience - table[index].Experience);

        int target = index < 0 ? level : table[index].Level;
        // Sets each level in turn, so a rise from 2 to 5 passes 3 and 4; a lower target changes
        // nothing.
        for (int next = level + 1; next <= target; next++) UnitAttr.SetValue(EAttrType.Level, next);
    }

    /// <summary>Shares the experience for a kill of this hero, his turret or his totem.</summary>
    private void OnKillOne(DamageInfo info)
    {
        BaseEntity victim = info.Defenser!;
        if (victim == info.Attacker) return;

        List<HeroEntity> allies = FindNearHeroes(Camp, victim);
        if (victim.UnitType == EUnitType.EHero) ShareHeroKill(victim, allies);
        else ShareMonsterKill(victim, allies);
        ListPool<HeroEntity>.Recycle(allies);
    }

    private void ShareMonsterKill(BaseEntity victim, List<HeroEntity> allies)
    {
        List<HeroEntity> enemies = FindNearHeroes(CampTool.GetEnemyCamp(Camp), victim);
        int exp = victim.UnitAttr.GetValue(EAttrType.KilledExp);
        Experienceallocation? share = Tables.GetMonsterShare(allies.Count, enemies.Count);
        // The killer is paid only while alive and near; without a share row he takes all and the
        // others nothing.
        if (!IsDie && IsNear(victim)) AddExp(PerMille(exp, share?.ProtagonistExp ?? 1000));
        foreach (HeroEntity hero in allies) hero.AddExp(PerMille(exp, share?.CostarExp ?? 0));
        foreach (HeroEntity hero in enemies) hero.AddExp(PerMille(exp, share?.EnemyExp ?? 0));
        ListPool<HeroEntity>.Recycle(enemies);
    }

    private void ShareHeroKill(BaseEntity victim, List<HeroEntity> allies)
    {
        int level = victim.UnitAttr.GetValue(EAttrType.Level);
        int exp = Tables.GetHeroKillExp(level);
        int percent = Tables.GetLevelPercent(level - UnitAttr.GetValue(EAttrType.Level));
        Experienceallocation? share = Tables.GetEnemyShare(allies.Count);
        // With exp 200, percent 1500 and share 800 the killer gets 300, cut to 240. Allies' shares
        // start from the plain 200, without the level factor.
        AddExp(PerMille(PerMille(exp, percent), share?.ProtagonistExp ?? 1000));
        foreach (HeroEntity hero in allies) hero.AddExp(PerMille(exp, share?.CostarExp ?? 0));
    }

    /// <summary>The living heroes of the camp near the victim, this one left out.</summary>
    private List<HeroEntity> FindNearHeroes(ECamp camp, BaseEntity victim)
    {
        List<HeroEntity> found = ListPool<HeroEntity>.Get();
        foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities)
        {
            if (hero.Camp == camp && hero != this && !hero.IsDie && hero.IsNear(victim)) found.Add(hero);
        }

        return found;
    }

    private bool IsNear(BaseEntity victim) => Overlaps(victim.LogicPos, Tables.ExpGainRange);

    private void AddExp(int exp) => UnitAttr.SetValue(EAttrType.Exp, UnitAttr.GetValue(EAttrType.Exp) + exp);

    /// <summary>
    /// Multiplies as long, since 3,000,000 times 1000 would overflow an int; the division drops the
    /// fraction, so 7 at 500 gives 3.
    /// </summary>
    private static int PerMille(int value, int share) => (int)((long)value * share / 1000);
}
