/*
 * Play chooses a scene by the skill's tag, and the scene acts it out on the given field. Each
 * scene places its units first, then learns the skill, and then casts or forces the events that
 * the skill answers to. Places are given as x and z with the caster at the origin, and times are
 * in milliseconds. Numbers that the course of the fight would not show by itself are noted with
 * Measure.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>For each battle skill, a short scene in which the skill and all its reinforcements show.</summary>
internal static class BattleSkillScenes
{
    /// <summary>
    /// Skills that act alike share a scene. A tag without a case plays nothing and raises no error,
    /// so a new skill needs an entry here.
    /// </summary>
    public static void Play(PracticeField field, int tag)
    {
        switch (tag)
        {
            case 10001 or 20002: Shots(field); break;
            case 10002: Volley(field); break;
            case 10003: EmpoweredAttacks(field); break;
            case 10004: Strike(field); break;
            case 10005: Blades(field); break;
            case 10006: LastPoint(field); break;
            case 10007: Meteors(field); break;
            case 20001: Pool(field); break;
            case 20003: Fur(field); break;
            case 20004: FrozenHealth(field); break;
            case 20005: Haste(field); break;
            case 20006: Rock(field); break;
            case 20007 or 30004: Field(field); break;
            case 30001: Totem(field); break;
            case 30002 or 30003: Help(field); break;
            case 30005 or 30007: Leap(field); break;
            case 30006: Hook(field); break;
        }
    }

    private static void Shots(PracticeField field)
    {
        field.Enemy("first", 0, 3000);
        // Stands in line behind the first, where only a shot that gets past the first can reach
        // it.
        field.Enemy("second", 0, 5000);
        // Stands 1050 off the line of fire, so a plain shot passes it by.
        field.Enemy("beside", 1050, 2000);
        field.Friend("friend", 2000, 3000);
        field.Learn();
        field.Cast();
        field.Run(6000);
    }

    private static void Volley(PracticeField field)
    {
        field.Enemy("enemy", 0, 3000);
        field.Learn();
        field.Cast();
        field.Run(6000);
        field.Measure("cool-down", field.Skill.SkillCooling);
    }

    private static void EmpoweredAttacks(PracticeField field)
    {
        field.Enemy("enemy", 0, 1500);
        field.Learn();
        field.Cast();
        field.Run(1000);
        field.Attack();
        field.Run(7000);
    }

    private static void Strike(PracticeField field)
    {
        field.Enemy("enemy", 0, 2000);
        HeroEntity weak = field.Enemy("weak", 1000, 2000);
        // Brings the health to 2000 whatever it was: at 3000000, the change is -2998000.
        field.Change(weak, 2000 - weak.UnitAttr.GetValue(EAttrType.Hp));
        field.Learn();
        BaseSkillCtrl other = field.Caster.UnitSkill.GetSkill(1)!;
        // Another skill has to be cooling before the cast, or there would be nothing for the cast
        // to shorten.
        other.EnterSkillCooling();
        field.Cast();
        field.Run(1000);
        // The count starts a second after the cast, so it gives the rest of the cool-down, in
        // steps of 50, and not the whole.
        int begin = FrameSyncSys.time;
        while (other.IsCooling) field.Run(50);
        field.Measure("other cool-down", FrameSyncSys.time - begin);
    }

    private static void Blades(PracticeField field)
    {
        field.Enemy("enemy", 0, 2000);
        field.Learn();
        field.Cast();
        field.Run(100);
        // Clears the cool-down so that the second cast comes 400 after the first, while its blades
        // may still be out.
        field.Skill.ResetSkillCool();
        field.Run(300);
        field.Cast();
        field.Run(6000);
    }

    private static void LastPoint(PracticeField field)
    {
        HeroEntity enemy = field.Enemy("enemy", 0, 2000);
        field.Learn();
        field.Cast();
        field.Run(500);
        // Takes exactly the health that the caster has left, half a second after the cast. The
        // later Kill tries once more when three seconds have gone by.
        field.Change(field.Caster, -field.Caster.UnitAttr.GetValue(EAttrType.Hp), enemy);
        field.Run(3000);
        field.Kill(field.Caster, enemy);
        field.Run(2000);
    }

    private static void Meteors(PracticeField field)
    {
        field.Enemy("enemy", 0, 4000);
        field.Learn();
        // The range is in thousandths of the skill's distance, so 500 aims at the middle of its
        // reach.
        field.Cast(range: 500);
        field.Run(6000);
        field.Measure("cool-down", field.Skill.SkillCooling);
    }

    private static void Pool(PracticeField field)
    {
        HeroEntity friend = field.Friend("friend", 1000, 0);
        List<HeroEntity> enemies = [.. Enumerable.Range(0, 9).Select(i => field.Enemy("enemy", 500 * i, 2000))];
        field.Learn();
        // The first enemy falls to the friend and the other eight to the caster, so the two
        // measurements show what a friend's kill is worth beside his own.
        field.Kill(enemies[0], friend);
        field.Measure("health limit after one", field.Caster.UnitAttr.GetValue(EAttrType.HpLimit));
        foreach (HeroEntity enemy in enemies.Skip(1)) field.Kill(enemy, field.Caster);
        field.Measure("health limit after nine", field.Caster.UnitAttr.GetValue(EAttrType.HpLimit));
        field.Measure("attack", field.Caster.UnitAttr.GetValue(EAttrType.AtkPhysic));
        // The caster has to die here, since the last measurement is about his health limit once he
        // is back.
        field.Kill(field.Caster, field.Caster);
        field.Run(1000);
        field.Measure("health limit after the return", field.Caster.UnitAttr.GetValue(EAttrType.HpLimit));
    }

    private static void Fur(PracticeField field)
    {
        HeroEntity friend = field.Friend("friend", 1000, 0);
        field.Learn();
        field.Run(100);
        field.Measure("health limit", field.Caster.UnitAttr.GetValue(EAttrType.HpLimit));
        field.Measure("magic defence", field.Caster.UnitAttr.GetValue(EAttrType.DefMagicRatio));
        field.Change(field.Caster, 200000, friend);
        // Sends the signal for entering the birth area by hand, so the caster need not walk there.
        field.Caster.SignalSet.OnEnterAreaSignal.Dispatch(SmallBattle.Scene.GetAreasByType(EAreaType.EBorn)[0]);
        field.Run(1000);
    }

    private static void FrozenHealth(PracticeField field)
    {
        HeroEntity enemy = field.Enemy("enemy", 0, 2000);
        field.Learn();
        // The wound comes before the cast and leaves room for healing; the one after the cast
        // falls into the skill's effect.
        field.Change(field.Caster, -300000, enemy);
        field.Cast();
        field.Run(500);
        field.Change(field.Caster, -100000, enemy);
        field.Run(5000);
        field.Measure("health", field.Caster.UnitAttr.GetValue(EAttrType.Hp));
    }

    private static void Haste(PracticeField field)
    {
        HeroEntity enemy = field.Enemy("enemy", 0, 2000);
        field.Learn();
        field.Cast();
        field.Run(500);
        // Measured while the haste should still last; at the end of the scene the number would say
        // nothing.
        field.Measure("speed", field.Caster.UnitAttr.GetValue(EAttrType.MoveSpeed));
        field.Change(field.Caster, -300000, enemy);
        field.Run(8000);
    }

    private static void Rock(PracticeField field)
    {
        HeroEntity enemy = field.Enemy("enemy", 0, 1500), burnt = field.Enemy("burnt", 0, 9000);
        field.Learn();
        // Holds the caster for three seconds before he casts, so the scene shows how the skill
        // deals with a hold that is already there.
        field.Caster.Give(Trial.Buff(EBuffType.EUnmovable, 3000));
        field.Cast();
        field.Run(500);
        field.Change(burnt, -1000, field.Caster);
        field.Attack();
        field.Run(4000);
        // A physical blow 4500 after the cast, late enough to meet what the skill leaves behind
        // and not the cast itself.
        field.Change(field.Caster, -100000, enemy, EDamageType.EPhysics);
        field.Run(5000);
    }

    private static void Field(PracticeField field)
    {
        field.Friend("friend", 0, 3000);
        field.Enemy("enemy", 0, 3500);
        field.Learn();
        field.Cast(range: 500);
        field.Run(9000);
    }

    private static void Totem(PracticeField field)
    {
        field.Friend("friend", 0, 2500);
        // Stands 5000 behind the other friend, to show where the reach of the totem ends.
        field.Friend("far friend", 0, 7500);
        HeroEntity enemy = field.Enemy("enemy", 0, 3500);
        field.Learn();
        field.Cast(range: 500);
        field.Run(1000);
        // The totem must be standing a second after the cast, or the next line fails on null.
        BaseEntity totem = SmallBattle.Scene.AllEntitys.Find(unit => unit.UnitType == EUnitType.ESummon1)!;
        field.Measure("buffs of the totem", totem.UnitBuff.Count);
        field.Change(field.Caster, -300000, enemy);
        // Starts at 1000 because that much has passed since the cast. Each round adds 50, so a
        // totem that falls after 80 rounds has lived 5000.
        int life = 1000;
        for (; !totem.IsDie; life += 50) field.Run(50);
        field.Measure("life of the totem", life);
    }

    private static void Help(PracticeField field)
    {
        HeroEntity friend = field.Friend("friend", 0, 2000);
        HeroEntity enemy = field.Enemy("enemy", 0, 3000);
        field.Learn();
        // Leaves the friend a quarter of his limit: of 4000000 he loses 3000000. Multiplying first
        // keeps the division from cutting off more than the last fraction.
        field.Change(friend, -friend.Get(EAttrType.HpLimit) * 3 / 4, enemy);
        friend.Give(Trial.Buff(EBuffType.EUnmovable, 3000), enemy);
        field.Cast();
        field.Run(500);
        // Taken half a second after the cast, as a shield may have run out by the end of the
        // scene.
        field.Measure("shield of the friend", friend.Get(EAttrType.Shield));
        field.Run(8000);
    }

    private static void Leap(PracticeField field)
    {
        field.Friend("friend", 0, 4000);
        HeroEntity enemy = field.Enemy("enemy", 1000, 4000);
        field.Learn();
        // The shield is up before the leap, so the scene also shows what the skill does to a
        // shielded enemy.
        enemy.Give(Trial.Buff(EBuffType.EHpShield, 3000, 8000000, 0, 0, 0));
        field.Cast(range: 600);
        field.Run(500);
        // The caster set out from the origin, so his distance from it is the way he has leapt.
        field.Measure("way", field.Caster.LogicPos.magnitudeXz);
        field.Run(5000);
    }

    private static void Hook(PracticeField field)
    {
        field.Friend("friend", 0, 4000);
        HeroEntity enemy = field.Enemy("enemy", 0, 6000);
        field.Learn();
        field.Cast();
        field.Run(4000);
        // The enemy began at 6000, so whatever is missing from that is how far he was pulled.
        field.Measure("distance", enemy.LogicPos.magnitudeXz);
        field.Run(4000);
    }
}
