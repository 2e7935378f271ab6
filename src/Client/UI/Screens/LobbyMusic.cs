using Valley.Foundation;

namespace Valley.Client;

internal static class LobbyMusic
{
    private const int Row = 10001;
    private const float FadeSeconds = 1.5f;

    public static void Play()
    {
        var music = SqliteHelper.DB.FindRow<Musicbgm>(Row);
        if (music is not null) AudioTool.PlayBGM(music.UiLine, fadeInValue: FadeSeconds, fadeOutValue: FadeSeconds);
    }
}
