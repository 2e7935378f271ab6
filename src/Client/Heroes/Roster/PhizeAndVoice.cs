namespace Valley.Client;

/// <summary>One slot of a hero's quick chat: an emote and the line that is heard with it. 0 is nothing.</summary>
public sealed record PhizeAndVoice(int phizID, int voiceID)
{
    public static readonly PhizeAndVoice Empty = new(0, 0);
}
