/*
 * Takes the battle's calls for effects and sounds and keeps them as lines of text in Calls.
 * Creating one is enough, as the constructor puts it into Stage, where a later one replaces it.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>Writes down which effects and sounds the battle asks for.</summary>
internal sealed class RecordingStage : IBattleEffects, IBattleSounds
{
    /// <summary>
    /// Effect number to resource id. Entries stay after Hide, so Count + 1 is a new number each
    /// time.
    /// </summary>
    private readonly Dictionary<int, int> _resources = [];

    public RecordingStage()
    {
        Stage.Effects = this;
        Stage.Sounds = this;
    }

    public List<string> Calls { get; } = [];

    public int Show(int resourceId, in EffectPlace place, int time)
    {
        int effect = _resources.Count + 1;
        _resources.Add(effect, resourceId);
        string where = place.On is { } unit ? $"on {unit.EntityId} {place.Point}" : $"at {place.Pos}";
        Calls.Add($"show {resourceId} {where} for {time}");
        return effect;
    }

    public void Move(int effect, in EffectPlace target, int speed)
    {
        string call = $"move {_resources[effect]} to {target.Pos} with {speed}";
        // A move equal to the last line is dropped, so steering a bullet to the same place again
        // adds nothing.
        if (Calls.Count == 0 || Calls[^1] != call) Calls.Add(call);
    }

    public void Hide(int effect, int time) => Calls.Add($"hide {_resources[effect]} after {time}");

    public void AddAudioPath(int id, SoundType type)
    {
    }

    public void PlayEffectSound(int id, SoundType type, BaseEntity? source)
    {
        if (type == SoundType.Public_LineResource) Calls.Add($"play {id}");
    }

    public void PlayMusic(int id)
    {
    }
}
