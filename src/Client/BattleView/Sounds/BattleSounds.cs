using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the battle itself wants to be heard.</summary>
public sealed class BattleSounds : IBattleSounds
{
    public void AddAudioPath(int id, SoundType type) => BattleAudioTool.instance.AddAudioPath(id, type);

    public void PlayEffectSound(int id, SoundType type, BaseEntity? source) =>
        BattleAudioTool.instance.PlayEffectSound(id, type, source?.View.transform);

    /// <param name="id">A row of the music table.</param>
    public void PlayMusic(int id)
    {
        if (id == AudioConst.enter_voice01 && BattleMusic.Play(MobaGameSys.instance.MobaLauncher.Node)) return;
        Musicbgm? row = SqliteHelper.DB.FindRow<Musicbgm>(id);
        if (row is not null) AudioTool.PlayBGM(row.UiLine, fadeInValue: 0);
    }
}
