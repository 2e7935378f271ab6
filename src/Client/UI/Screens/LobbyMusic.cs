/*
 * Fades in the background music named by one table row, and does nothing if the row is missing.
 */
using Valley.Foundation;

namespace Valley.Client;

internal static class LobbyMusic
{
    private const int Row = 10001;
    private const float FadeSeconds = 1.5f;

    public static void Play()
    {
        var music = SqliteHelper.DB.FindRow<Musicbgm>(Row);
        // Starting the same piece again would break it off, so a playing match is left alone.
        if (music is null || IsPlaying(music.UiLine)) return;
        AudioTool.PlayBGM(music.UiLine, fadeInValue: FadeSeconds, fadeOutValue: FadeSeconds);
    }

    /// <summary>From the login into the lobby it goes on.</summary>
    private static bool IsPlaying(int sound) =>
        AudioMgr.Inst.GetCurPlayingAudio(EAudioType.Bgm) is { IsPlaying: true } music && music.AudioPath == AudioTool.GetAudioPathFromID(sound);
}
