using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// The one place through which the client plays sound. Each type but effects has one current sound: a new one fades that out
/// and begins when it has ended.
/// </summary>
public sealed partial class AudioMgr
{
    private static AudioMgr? _instance;

    private readonly Dictionary<EAudioType, Audio> _newest = [];

    private AudioMgr()
    {
        Node root = new("AudioMgr");
        Scenes.Keep(root);
        m_AudioSourceList = [.. Enum.GetNames<EAudioType>().Select(type => new Node(type, root).Add<AudioSource>())];
        m_AudioSourceList[(int)EAudioType.Bgm].IsMusic = true;
        DefaultAudioListener = new Node("Listener", root).Add<AudioListener>();
    }

    /// <summary>Stays through all scene changes; only when everything begins anew there is a new one.</summary>
    public static AudioMgr Inst => _instance is { DefaultAudioListener.IsDestroyed: false } ? _instance : _instance = new AudioMgr();

    public bool isMuteBGM { get; set; }
    public bool isMuteSoundEffect { get; set; }
    public float m_GlobalVolume { get; set; } = 1;
    public float m_GlobalBgmVolume { get; set; } = 1;
    public float m_GlobalSoundVolume { get; set; } = 1;
    public float m_GlobalUISoundVolume { get; set; } = 1;
    public Dictionary<string, Audio> m_AudioDic { get; set; } = [];
    public List<AudioSource> m_AudioSourceList { get; set; }
    public Dictionary<EAudioType, Audio> m_CurPlayingAudioDic { get; set; } = [];
    public AudioListener DefaultAudioListener { get; set; }

    public Audio? GetCurPlayingAudio(EAudioType type) => m_CurPlayingAudioDic.GetValueOrDefault(type);

    public void SetCurPlayingAudio(EAudioType type, Audio? audio)
    {
        if (audio is not null) m_CurPlayingAudioDic[type] = audio;
    }

    public void RemoveCurPlayingAudio(EAudioType type) => m_CurPlayingAudioDic.Remove(type);

    public void SetBgmVolume(float volume)
    {
        m_GlobalBgmVolume = volume;
        GetCurPlayingAudio(EAudioType.Bgm)?.SyncVolum();
    }

    public void SetSoundEffectVolume(float volume)
    {
        m_GlobalSoundVolume = m_GlobalUISoundVolume = volume;
        GetCurPlayingAudio(EAudioType.Sound)?.SyncVolum();
        GetCurPlayingAudio(EAudioType.UISound)?.SyncVolum();
        GetCurPlayingAudio(EAudioType.Effect)?.SyncVolum();
    }

    public void SetBgmMute(bool state)
    {
        isMuteBGM = state;
        m_AudioSourceList[(int)EAudioType.Bgm].Mute = state;
    }

    public void SetSoundEffectMute(bool state)
    {
        isMuteSoundEffect = state;
        m_AudioSourceList[(int)EAudioType.Sound].Mute = state;
        m_AudioSourceList[(int)EAudioType.UISound].Mute = state;
        m_AudioSourceList[(int)EAudioType.Effect].Mute = state;
    }

    /// <summary>The sound of the type that was asked for last, whether it has begun or still waits.</summary>
    internal Audio? GetNewestAudio(EAudioType type) => _newest.GetValueOrDefault(type);

    internal void SetNewestAudio(EAudioType type, Audio audio) => _newest[type] = audio;

    internal float VolumeOf(EAudioType type) => type switch
    {
        EAudioType.Bgm => m_GlobalBgmVolume,
        EAudioType.Sound => m_GlobalSoundVolume,
        _ => m_GlobalUISoundVolume,
    };
}
