using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

namespace Valley.BattleView;

/// <summary>
/// The sounds of a battle by kind and id. They are made known when units and skills are made, so that nothing is loaded
/// in the middle of a fight.
/// </summary>
public sealed class BattleAudioTool
{
    private const int BitsOfAnId = 33;

    private readonly Dictionary<long, string> _paths = [];

    /// <summary>Of the battle under way.</summary>
    public static BattleAudioTool instance => MobaGameSys.instance.Part<BattleAudioTool>();

    /// <summary>A sound that could not be loaded is tried again by the next call.</summary>
    public void AddAudioPath(int id, SoundType type)
    {
        if (id <= 0 || _paths.ContainsKey(KeyOf(id, type))) return;
        string? path = TableBattleTool.GetAudioPath(id, type);
        if (string.IsNullOrWhiteSpace(path)) return;
        if (AudioMgr.Inst.LoadAudio(EAudioType.Effect, path) is not null) _paths.Add(KeyOf(id, type), path);
    }

    /// <summary>While the battle catches up it is silent.</summary>
    public void PlayEffectSound(int id, SoundType type, Node? source = null, int loopCount = 1, float delay = 0, float volume = 1,
        float fadeIn = 0, float fadeOut = 0, Action? onStartBefore = null, Action? onStart = null,
        Action? onComplete = null, Action? onCompleteAfter = null)
    {
        if (id <= 0 || MobaGameSys.instance.IsChaseFrame || !_paths.TryGetValue(KeyOf(id, type), out string? path)) return;
        AudioMgr.Inst.PlayEffectSound(path, loopCount, delay, volume, fadeIn, fadeOut,
            onStartBefore, onStart, onComplete, onCompleteAfter, source);
    }

    private static long KeyOf(int id, SoundType type) => ((long)type << BitsOfAnId) + id;
}
