/*
 * Turns a unit's id and a kind of sound into a resource path. GetAudioPath picks the branch by
 * ranges of SoundType's numbers, so a new kind needs a number within its group; bgm (17) lies
 * outside them and gives null. A branch then goes from the unit's row to its Music id, from there
 * to the music row, and from the column for the kind to the path. For Hero_DeadLine (2) that is
 * skin, Musichero, DeadLine, path. A gap on the way to the resource id ends in null, not in an
 * exception.
 */
using Valley.Foundation;

namespace Valley.Battle;

public static partial class TableBattleTool
{
    private static readonly BattleTable<Musichero> _musicHeroes = new(row => row.Id);

    private static readonly BattleTable<Musicmonster> _musicMonsters = new(row => row.Id);

    private static readonly BattleTable<Musicpagoda> _musicPagodas = new(row => row.Id);

    private static readonly BattleTable<Musicpet> _musicPets = new(row => row.Id);

    /// <summary>
    /// Called without a text, so Find logs nothing when the row is missing; the hero just has no
    /// sound. The pagoda and pet lookups below do log.
    /// </summary>
    public static Musichero? GetMusicHeroById(int id) => _musicHeroes.Find(id);

    public static Musicmonster? GetMusicMonsterById(int id) => _musicMonsters.Find(id);

    public static Musicpagoda? GetMusicPagodaById(int id) => _musicPagodas.Find(id, "MusicPagoda 表里查无此 Id= ");

    public static Musicpet? GetMusicPetById(int id) => _musicPets.Find(id, "MusicPet 表里查无此 Id= ");

    /// <summary>The resource path of one sound of one unit. What the id means depends on the kind of sound.</summary>
    public static string? GetAudioPath(int id, SoundType soundType) => soundType switch
    {
        >= SoundType.Hero_AtkLine and <= SoundType.Hero_SKill03Line => GetMusicHeroResPath(id, soundType),
        >= SoundType.Monster_DieMusic and <= SoundType.Monster_Interaction03Line => GetMusicMonsterResPath(id, soundType),
        >= SoundType.Pagoda_BuildSound and <= SoundType.Pagoda_DestroySound => GetMusicPagodaResPath(id, soundType),
        SoundType.Public_LineResource => AnalysisInTranslate.GetResourcePath(id),
        SoundType.Pet_SkillLine => GetMusicPetResPath(id, soundType),
        _ => null,
    };

    /// <summary>
    /// The id is that of a hero's skin, not of the hero, so two skins of one hero can sound
    /// different.
    /// </summary>
    public static string? GetMusicHeroResPath(int id, SoundType soundType) =>
        GetHeroSkinById(id) is { } skin ? GetPath(GetMusicHeroById(skin.Music)?.SoundOf(soundType)) : null;

    /// <summary>
    /// Here the id is a key of Monsterattribute. An unknown monster is logged by its getter, a
    /// missing music row is not.
    /// </summary>
    public static string? GetMusicMonsterResPath(int id, SoundType soundType) =>
        GetMonsterAttributeById(id) is { } monster ? GetPath(GetMusicMonsterById(monster.Music)?.SoundOf(soundType)) : null;

    public static string? GetMusicPagodaResPath(int id, SoundType soundType) =>
        GetPublicPagodaSkinById(id) is { } skin ? GetPath(GetMusicPagodaById(skin.Music)?.SoundOf(soundType)) : null;

    /// <summary>
    /// The kind is tested first, so another kind returns null before the skin is looked up and
    /// perhaps logged as missing.
    /// </summary>
    public static string? GetMusicPetResPath(int id, SoundType soundType) =>
        soundType == SoundType.Pet_SkillLine && GetPetSkinDataById(id) is { } skin ? GetPath(GetMusicPetById(skin.Music)?.SkillLine) : null;

    /// <summary>
    /// A kind that belongs to another sort of unit gives null, which GetPath passes on as no path.
    /// </summary>
    public static int? SoundOf(this Musichero row, SoundType soundType) => soundType switch
    {
        SoundType.Hero_AtkLine => row.AtkLine,
        SoundType.Hero_Skill01Line => row.Skill01Line,
        SoundType.Hero_DeadLine => row.DeadLine,
        SoundType.Hero_SKill03Line => row.SKill03Line,
        _ => null,
    };

    public static int? SoundOf(this Musicmonster row, SoundType soundType) => soundType switch
    {
        SoundType.Monster_DieLine => row.DieLine,
        SoundType.Monster_AttackVoice => row.AttackVoice,
        SoundType.Monster_Skill01Line => row.Skill01Line,
        SoundType.Monster_Skill02Line => row.SKill02Line,
        SoundType.Monster_Interaction01Line => row.Interaction01Line,
        SoundType.Monster_Interaction02Line => row.Interaction02Line,
        SoundType.Monster_Interaction03Line => row.Interaction03Line,
        _ => null,
    };

    public static int? SoundOf(this Musicpagoda row, SoundType soundType) => soundType switch
    {
        SoundType.Pagoda_BuildSound => row.BuildSound,
        SoundType.Pagoda_AttackSound => row.AttackSound,
        SoundType.Pagoda_DestroySound => row.DestroySound,
        _ => null,
    };

    /// <summary>
    /// Only null means no sound; a 0 in the table is still looked up as a resource id.
    /// </summary>
    private static string? GetPath(int? resourceId) => resourceId is { } id ? AnalysisInTranslate.GetResourcePath(id) : null;
}
