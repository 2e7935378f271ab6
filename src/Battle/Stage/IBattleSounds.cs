/*
 * Does nothing by default, so a battle without sound needs no null checks.
 */
namespace Valley.Battle;

public interface IBattleSounds
{
    void AddAudioPath(int id, SoundType type) { }

    void PlayEffectSound(int id, SoundType type, BaseEntity? source) { }

    void PlayMusic(int id) { }
}
