using Valley.Engine;

namespace Valley.Interface;

/// <summary>How sounds make room for each other, by their names.</summary>
internal static class SoundManners
{
    private const float UnderMessages = 10, UnderCalls = 4;
    private const int MostSteps = 4;

    private static readonly string[] _messages =
    [
        "AudioClip/battle/kill-", "AudioClip/battle/first-blood", "AudioClip/battle/fight", "AudioClip/battle/capture-taken",
        "AudioClip/battle/capture-lost", "AudioClip/battle/tower-destroyed", "AudioClip/battle/base-destroyed",
        "AudioClip/battle/danger", "AudioClip/battle/alarm", "AudioClip/battle/tower-lost", "AudioClip/battle/tower-won",
    ];

    public static void Teach(AudioClip clip, string path)
    {
        if (path.StartsWith("AudioClip/battle/step-", StringComparison.Ordinal)) clip.MostAtOnce = MostSteps;
        // A whole team may rise at the same moment, and all its heroes sound alike.
        if (path == "AudioClip/battle/level-up") clip.MostAtOnce = 1;
        if (path.StartsWith("AudioClip/call/chat-", StringComparison.Ordinal)) clip.HushesMusic = UnderCalls;
        if (Array.Exists(_messages, start => path.StartsWith(start, StringComparison.Ordinal))) clip.HushesMusic = UnderMessages;
    }
}
