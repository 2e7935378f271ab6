/*
 * Registers the death sounds of a hero or monster ahead of time and plays them when its death
 * signal fires; other units are left alone.
 */
using Valley.Battle;

namespace Valley.BattleView;

/// <summary>The last word of a hero or monster, heard everywhere the same.</summary>
internal static class DeathCues
{
    public static void Bind(BaseEntity unit)
    {
        bool isHero = unit.UnitType == EUnitType.EHero, isMonster = ((int)unit.UnitType & UnitTypeTool.MonsterUnitType) != 0;
        if (!isHero && !isMonster) return;
        // Heroes are looked up by skin, monsters by template; the handler below keeps this id.
        int id = isHero ? unit.SkinId : unit.TemplateId;
        SoundType[] sounds = isHero ? [SoundType.Hero_DeadLine] : [SoundType.Monster_DieMusic, SoundType.Monster_DieLine];
        foreach (SoundType sound in sounds) BattleAudioTool.instance.AddAudioPath(id, sound);
        unit.SignalSet.OnDeathSignal.AddListener(_ =>
        {
            foreach (SoundType sound in sounds) BattleAudioTool.instance.PlayEffectSound(id, sound);
        });
    }
}
