/*
 * Turns kills into experience and experience into levels. OnKillOne gathers the living heroes near
 * the victim and shares by one of two rules, for heroes or for everything else. AddExp only raises
 * the Exp attribute; OnUpdateExp works out the bar and the level from the new total.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Experience and levels.</summary>
public sealed partial class HeroEntity
{
    /// <summary>
    /// Scratch lists shared by all heroes and refilled for each kill. Nothing that AddExp sets off
    /// may refill them while they are being walked.
    /// </summary>
    private static readonly List<HeroEntity> OwnList = [];
    private static readonly List<HeroEntity> EnemyList = [];

    private void OnUpdateExp(int oldExp, int newExp)
    {
        if (HeroTables.Upgrades is not { } table)
        {
            Log.Error("HeroUpgradeTable == null");
            return;
        }

        if (table.Count == 0)
        {
            Log.Error("[策划]: HeroUpgrade 表没有数据");
            return;
        }

        int level = UnitAttr.GetValue(EAttrType.Level);
        // Finds the last row already reached, so rows must ascend by Experience. With rows at 0,
        // 100 and 250, a total of 120 stops at the second and shows 20 of 150; from 250 on the bar
        // is full.
        int index = table.Count - 1;
        while (index >= 0 && table[index].Experience > newExp) index--;

        if (index < 0) SignalSet.OnUpdateExp2Signal.Dispatch(0, 0);
        else if (index == table.Count - 1)
            SignalSet.OnUpdateExp2Signal.Dispatch(table[index].Experience, table[index].Experience);
        else
            SignalSet.OnUpdateExp2Signal.Dispatch(
                newExp - table[index].Experience, table[index + 1].Experience - table[index].Experience);

        int target = index < 0 ? level : table[index].Level;
        // Goes up one level at a time, so that each level in between is set too: from 1 to 3 it
        // sets 2, then 3. A lower target changes nothing.
        for (int next = level + 1; next <= target; next++) UnitAttr.SetValue(EAttrType.Level, next);
    }

    /// <summary>Shares the experience for a kill of this hero, his turret or his totem.</summary>
    private void OnKillOne(DamageInfo info)
    {
        BaseEntity victim = info.Defenser!;
        if (victim == info.Attacker) return;

        FindNearHeroes(OwnList, Camp, victim);
        if (victim.UnitType == EUnitType.EHero) ShareHeroKill(victim);
        else ShareMonsterKill(victim);
    }

    private void ShareMonsterKill(BaseEntity victim)
    {
        FindNearHeroes(EnemyList, CampTool.GetEnemyCamp(Camp), victim);
        int exp = victim.UnitAttr.GetValue(EAttrType.KilledExp);
        // The killer himself is in neither list, so the counts are of the others. Without a row he
        // gets everything and they get nothing.
        Experienceallocation? share = HeroTables.GetMonsterShare(OwnList.Count, EnemyList.Count);
        int own = PerMille(share?.ProtagonistExp ?? 1000, exp);
        int ally = PerMille(share?.CostarExp ?? 0, exp);
        int enemy = PerMille(share?.EnemyExp ?? 0, exp);

        // A turret can kill far from its hero, who then gets no share unless he is alive and near.
        if (!IsDie && IsNear(victim)) AddExp(own);
        foreach (HeroEntity hero in OwnList) hero.AddExp(ally);
        foreach (HeroEntity hero in EnemyList) hero.AddExp(enemy);
    }

    private void ShareHeroKill(BaseEntity victim)
    {
        int level = victim.UnitAttr.GetValue(EAttrType.Level);
        int exp = HeroTables.GetHeroKillExp(level);
        int percent = HeroTables.GetLevelPercent(level - UnitAttr.GetValue(EAttrType.Level));
        Experienceallocation? share = HeroTables.GetEnemyShare(OwnList.Count);

        // The level difference, victim minus killer, changes the killer's share alone. Both
        // factors are thousandths: 155 at 1200 gives 186, and at 700 of that 130.
        AddExp(PerMille(PerMille(exp, percent), share?.ProtagonistExp ?? 1000));
        foreach (HeroEntity hero in OwnList) hero.AddExp(PerMille(exp, share?.CostarExp ?? 0));
    }

    private void FindNearHeroes(List<HeroEntity> heroes, ECamp camp, BaseEntity victim)
    {
        heroes.Clear();
        if (BattleScene.instance.GetBattleCamp(camp) is not { } battleCamp) return;

        foreach (HeroEntity hero in battleCamp.HeroEntities)
        {
            if (hero != this && !hero.IsDie && hero.IsNear(victim)) heroes.Add(hero);
        }
    }

    private bool IsNear(BaseEntity victim) =>
        CPhysics.CheckCircleAndCircle(LogicPos, Radius, victim.LogicPos, HeroTables.ExpGainRange);

    private void AddExp(int exp) => UnitAttr.SetValue(EAttrType.Exp, UnitAttr.GetValue(EAttrType.Exp) + exp);

    /// <summary>
    /// Multiplies as long, since 3,000,000 * 1000 is too large for an int; the fraction is cut off.
    /// </summary>
    private static int PerMille(int value, int share) => (int)((long)value * share / 1000);
}
