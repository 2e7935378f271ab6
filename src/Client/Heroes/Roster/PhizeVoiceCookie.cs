namespace Valley.Client;

/// <summary>The changes to a hero's quick chat that the server doesn't know yet. They are written into the hero's own slots.</summary>
public sealed class PhizeVoiceCookie(HeroClientInfo hero)
{
    /// <summary>The changed slots, in the order in which they were first changed.</summary>
    public List<int> operation { get; } = [];

    public PhizeAndVoice[] info { get; } = hero.phizeAndVoiceArray;

    public void SetPhize(int pos, int id) => Change(pos, info[pos] with { phizID = id });

    public void SetVoice(int pos, int id) => Change(pos, info[pos] with { voiceID = id });

    private void Change(int pos, PhizeAndVoice slot)
    {
        info[pos] = slot;
        if (!operation.Contains(pos)) operation.Add(pos);
    }
}
