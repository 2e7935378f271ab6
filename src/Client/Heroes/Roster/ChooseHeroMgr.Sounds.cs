using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class ChooseHeroMgr
{
    /// <summary>Stands in a list of lines where there is none.</summary>
    private const int NoLine = 99999999;

    private const int AnyHeroesLine = 40201004;

    /// <summary>The sound of a row of the interface's music, or 0.</summary>
    public static int BgmMusic(int id) => SqliteHelper.DB.FindRow<Musicbgm>(id)?.UiLine ?? 0;

    /// <summary>One of the lines that a hero says when he is shown in this skin.</summary>
    public static int MusicIDList(int skinid)
    {
        if (Row<Musichero>(SqliteHelper.DB.FindRow<Heroskin>(skinid)?.Music)?.InteractionLine01 is not { Count: > 0 } lines) return AnyHeroesLine;
        int line = lines[Random.Shared.Next(lines.Count)];
        return line == NoLine ? lines[0] : line;
    }

    /// <summary>Plays one sound line; nothing when there is none.</summary>
    /// <param name="id">A skin of a hero, tower or pet, a monster, a sound or a row of the interface's music, as the kind asks for.</param>
    public static void AudioClip(int id, Music music, int loopCount = 1, float delay = 0, float volume = 1, float fadeInValue = 0,
        float fadeOutValue = 0, Action? onStartBefore = null, Action? onStart = null, Action? onComplete = null,
        Action? onCompleteAfter = null, Node? sourceTransform = null)
    {
        int sound = SoundOf(id, music);
        if (sound == 0) BDebug.Log(music.ToString(), LogType.UI);
        else AudioTool.PlayEffectSound(sound, loopCount, delay, volume, fadeInValue, fadeOutValue,
            onStartBefore, onStart, onComplete, onCompleteAfter, sourceTransform);
    }

    private static int SoundOf(int id, Music music) => music switch
    {
        <= Music.Hero_SKill03Line => SoundOfHero(id, music),
        >= Music.Monster_DieLine and <= Music.Monster_Interaction03Line => SoundOfMonster(id, music),
        >= Music.Pagoda_BuildSound and <= Music.Pagoda_DestroySound => SoundOfTower(id, music),
        Music.Public_LineResource => id,
        Music.Pet_SkillLine => Row<Musicpet>(SqliteHelper.DB.FindRow<Petskin>(id)?.Music)?.SkillLine ?? 0,
        Music.bgm => BgmMusic(id),
        _ => 0,
    };

    private static int SoundOfHero(int skin, Music music)
    {
        if (Row<Musichero>(SqliteHelper.DB.FindRow<Heroskin>(skin)?.Music) is not { } row) return 0;
        return music switch
        {
            Music.Hero_AtkLine => row.AtkLine,
            Music.Hero_Skill01Line => row.Skill01Line,
            Music.Hero_DeadLine => row.DeadLine,
            _ => row.SKill03Line,
        };
    }

    private static int SoundOfMonster(int monster, Music music)
    {
        if (Row<Musicmonster>(SqliteHelper.DB.FindRow<Monsterattribute>(monster)?.Music) is not { } row) return 0;
        return music switch
        {
            Music.Monster_DieLine => row.DieLine,
            Music.Monster_AttackVoice => row.AttackVoice,
            Music.Monster_Skill01Line => row.Skill01Line,
            Music.Monster_Skill02Line => row.SKill02Line,
            Music.Monster_Interaction01Line => row.Interaction01Line,
            Music.Monster_Interaction02Line => row.Interaction02Line,
            _ => row.Interaction03Line,
        };
    }

    private static int SoundOfTower(int skin, Music music)
    {
        int? id = SqliteHelper.DB.FindRow<Publicpagodaskin>(skin)?.Music ?? SqliteHelper.DB.FindRow<Personpagodaskin>(skin)?.Music;
        if (Row<Musicpagoda>(id) is not { } row) return 0;
        return music switch
        {
            Music.Pagoda_BuildSound => row.BuildSound,
            Music.Pagoda_AttackSound => row.AttackSound,
            _ => row.DestroySound,
        };
    }

    private static T? Row<T>(int? id) where T : class, new() => id is { } known ? SqliteHelper.DB.FindRow<T>(known) : null;
}
