namespace Valley.Battle;

internal sealed class GuardedSounds(IBattleSounds sounds) : IBattleSounds
{
    public void AddAudioPath(int id, SoundType type)
    {
        try
        {
            sounds.AddAudioPath(id, type);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Sounds.AddAudioPath");
        }
    }

    public void PlayEffectSound(int id, SoundType type, BaseEntity? source)
    {
        try
        {
            sounds.PlayEffectSound(id, type, source);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Sounds.PlayEffectSound");
        }
    }

    public void PlayMusic(int id)
    {
        try
        {
            sounds.PlayMusic(id);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Sounds.PlayMusic");
        }
    }
}
