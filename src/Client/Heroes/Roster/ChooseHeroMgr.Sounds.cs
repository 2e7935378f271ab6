using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class ChooseHeroMgr
{
    /// <summary>Stands in a list of lines where there is none.</summary>
    private const int NoLine = 99999999;

    private const int AnyHeroesLine = 40201004;

    /// <summary>The sound of a row of the interface's music, or 0.</summary>
    public static int BgmMusic(int id) => InterfaceSound.SoundOf(id);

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
        <= Music.Hero_SKill03Line => Row<Musichero>(SqliteHelper.DB.FindRow<Heroskin>(id)?.Music)?.SoundOf(music),
        <= Music.Monster_Interaction03Line => Row<Musicmonster>(SqliteHelper.DB.FindRow<Monsterattribute>(id)?.Music)?.SoundOf(music),
        <= Music.Pagoda_DestroySound => Row<Musicpagoda>(
            SqliteHelper.DB.FindRow<Publicpagodaskin>(id)?.Music ?? SqliteHelper.DB.FindRow<Personpagodaskin>(id)?.Music)?.SoundOf(music),
        Music.Public_LineResource => id,
        Music.Pet_SkillLine => Row<Musicpet>(SqliteHelper.DB.FindRow<Petskin>(id)?.Music)?.SkillLine,
        Music.bgm => BgmMusic(id),
        _ => null,
    } ?? 0;

    private static T? Row<T>(int? id) where T : class, new() => id is { } known ? SqliteHelper.DB.FindRow<T>(known) : null;
}
