namespace Valley.Engine;

/// <summary>
/// All that sounds. Once a frame every voice is placed anew, after the fades of the frame have been counted.
/// </summary>
internal static class Voices
{
    private const int MostAtOnce = 24;

    /// <summary>Decibels a second: music makes way at once and comes back softly.</summary>
    private const float Sinks = 80, Rises = 10;

    private static readonly List<Voice> _sounding = [];
    private static float _hush;

    public static bool IsPlaying(AudioSource source) => _sounding.Exists(voice => voice.Source == source && !voice.IsOneShot);

    public static void Start(Voice voice)
    {
        voice.Place(AudioListener.Current, MusicLevel);
        // What happens too far away must not silence what is heard.
        if (voice is { IsOneShot: true, Loudness: <= 0 }) return;
        if (_sounding.Count(it => it.Clip == voice.Clip) >= voice.Clip.MostAtOnce && !MakeRoom(voice, voice.Clip)) return;
        if (_sounding.Count >= MostAtOnce && !MakeRoom(voice, null)) return;
        _sounding.Add(voice);
        // What fades in, or gets its volume later in this frame, joins at its end: else its first moments would be lost.
        if (voice.Loudness > 0) Place(voice, AudioListener.Current, MusicLevel);
    }

    public static void Stop(AudioSource source)
    {
        int at = _sounding.FindIndex(voice => voice.Source == source && !voice.IsOneShot);
        if (at >= 0) End(at);
    }

    public static void Advance(float seconds)
    {
        // The mixer waits, so that the layers of a piece begin with the same sample.
        lock (SoundMixer.Gate)
        {
            foreach (Voice voice in _sounding)
                if (voice.Sound is null) Place(voice, AudioListener.Current, MusicLevel);
        }
        float hush = 0;
        for (int i = _sounding.Count - 1; i >= 0; i--)
        {
            Voice voice = _sounding[i];
            voice.Advance(seconds);
            if (voice.HasEnded)
            {
                voice.Sound?.LetEnd();
                _sounding.RemoveAt(i);
            }
            else if (voice.Loudness > 0) hush = Math.Max(hush, voice.Clip.HushesMusic);
        }
        _hush = hush > _hush ? Math.Min(hush, _hush + Sinks * seconds) : Math.Max(hush, _hush - Rises * seconds);
        float musicLevel = MusicLevel;
        AudioListener? listener = AudioListener.Current;
        foreach (Voice voice in _sounding) Place(voice, listener, musicLevel);
    }

    public static void Reset()
    {
        for (int i = _sounding.Count - 1; i >= 0; i--) End(i);
        _hush = 0;
    }

    private static float MusicLevel => MathF.Pow(10, -_hush / 20);

    /// <summary>Also joins in what began before there was an output: a sound card may take a while to open.</summary>
    private static void Place(Voice voice, AudioListener? listener, float musicLevel)
    {
        bool joins = voice.Sound is null && SoundMixer.HasOutput;
        if (joins) voice.Sound = new MixedSound(voice.Clip.Open(), voice.Clip.Channels, voice.Clip.Rate);
        voice.Place(listener, musicLevel);
        if (joins) SoundMixer.Add(voice.Sound!);
    }

    /// <summary>Music and other loops always stay. Of equally soft ones the oldest goes; false when the new one is the softest.</summary>
    private static bool MakeRoom(Voice newcomer, AudioClip? clip)
    {
        int softest = -1;
        for (int i = 0; i < _sounding.Count; i++)
        {
            Voice voice = _sounding[i];
            if (voice.IsLooping || (clip is not null && voice.Clip != clip)) continue;
            if (softest < 0 || voice.Loudness < _sounding[softest].Loudness) softest = i;
        }
        if (softest < 0) return true;
        if (newcomer.IsOneShot && newcomer.Loudness < _sounding[softest].Loudness) return false;
        End(softest);
        return true;
    }

    private static void End(int at)
    {
        _sounding[at].Sound?.Stop();
        _sounding.RemoveAt(at);
    }
}
