using Valley.Foundation;

namespace Valley.Client;

/// <summary>The pieces of the lobby in turn. Whoever comes back from a battle hears the next one.</summary>
public static class LobbyMusic
{
    private const float FadeSeconds = 1.5f;

    private static readonly int[] _pieces = [AudioConst.bgm01, AudioConst.bgm02, AudioConst.bgm03];

    private static int _next;

    /// <summary>From the login into the lobby the music goes on.</summary>
    public static void Play()
    {
        if (!IsPlaying()) PlayNext();
    }

    /// <summary>
    /// A piece would begin anew at its end, without a seam: the next one takes over from there. Its turn is over only once it
    /// is heard, because several windows may ask for music while that of a battle still fades.
    /// </summary>
    private static void PlayNext()
    {
        int turn = _next, sound = InterfaceSound.SoundOf(_pieces[turn]);
        if (sound == 0) return;
        AudioTool.PlayBGM(sound, fadeInValue: FadeSeconds, fadeOutValue: FadeSeconds,
            onStart: () => _next = (turn + 1) % _pieces.Length, onComplete: PlayNext);
    }

    private static bool IsPlaying() => AudioMgr.Inst.GetCurPlayingAudio(EAudioType.Bgm) is { IsPlaying: true } music
        && Array.Exists(_pieces, piece => music.AudioPath == AudioTool.GetAudioPathFromID(InterfaceSound.SoundOf(piece)));
}
