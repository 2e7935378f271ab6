using Valley.Battle;
using Valley.Foundation;
using Valley.Interface;

namespace Valley.BattleView;

/// <summary>What the battle itself wants to be heard.</summary>
public sealed class BattleSounds : IBattleSounds
{
    /// <summary>How loud all others are against the player's own hero.</summary>
    private const float Others = 0.7f;

    /// <summary>A hero shouts with every third blow. With a skill he always does.</summary>
    private const int BlowsToAShout = 3;

    private readonly Dictionary<BaseEntity, int> _blows = [];

    public void AddAudioPath(int id, SoundType type) => BattleAudioTool.instance.AddAudioPath(id, type);

    /// <summary>The other side hears that the machine is lost, in place of the fanfare.</summary>
    public void PlayEffectSound(int id, SoundType type, BaseEntity? source)
    {
        if (type == SoundType.Hero_AtkLine && source is not null && !ShoutsNow(source)) return;
        if (id == AreaMachine.SoundOfTheCapture && IsMachineLost()) BattleCue.Play(BattleCue.CaptureLost);
        else BattleAudioTool.instance.PlayEffectSound(id, type, source?.View.transform, volume: IsOwn(source) ? 1 : Others);
    }

    /// <param name="id">A row of the music table.</param>
    public void PlayMusic(int id)
    {
        if (id == AudioConst.enter_voice01 && BattleMusic.Play(MobaGameSys.instance.MobaLauncher.Node)) return;
        Musicbgm? row = SqliteHelper.DB.FindRow<Musicbgm>(id);
        if (row is not null) AudioTool.PlayBGM(row.UiLine, fadeInValue: 0);
    }

    private bool ShoutsNow(BaseEntity hero)
    {
        int blows = _blows.GetValueOrDefault(hero);
        _blows[hero] = blows + 1;
        return blows % BlowsToAShout == 0;
    }

    private static bool IsOwn(BaseEntity? source) => source is null || source.IsMainHero;

    private static bool IsMachineLost() =>
        BattleScene.instance.FindMachine() is { GetOccupyCamp: not ECamp.ENone } machine && !Sides.IsOwn(machine.GetOccupyCamp);
}
