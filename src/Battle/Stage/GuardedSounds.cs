/*
 * Forwards sound requests to the wrapped player through Guard, so a sound that fails to load or
 * play does not interrupt the simulation step that asked for it.
 */
namespace Valley.Battle;

internal sealed class GuardedSounds(IBattleSounds sounds) : IBattleSounds
{
    public void AddAudioPath(int id, SoundType type) =>
        Guard.Call(sounds, id, type, static (it, id, type) => it.AddAudioPath(id, type));

    public void PlayEffectSound(int id, SoundType type, BaseEntity? source) =>
        Guard.Call(sounds, id, type, source, static (it, id, type, source) => it.PlayEffectSound(id, type, source));

    public void PlayMusic(int id) => Guard.Call(sounds, id, static (it, id) => it.PlayMusic(id));
}
