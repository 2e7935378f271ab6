namespace Valley.Client;

/// <summary>One slot of a hero's quick chat: an emote and the line that is heard with it.</summary>
public sealed record PhizeAndVoice(int phizID, int voiceID);
