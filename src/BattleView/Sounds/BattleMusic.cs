using Valley.Battle;
using Valley.Engine;
using Valley.Interface;

namespace Valley.BattleView;

/// <summary>
/// The music of a battle in three layers that run beside each other: calm always, the fight while one strikes or is
/// struck, the peak in a crowd or when a base is about to fall. The calm one is the program's music like any other; the
/// two above it follow its loudness.
/// </summary>
public sealed class BattleMusic : Behaviour
{
    private const string CalmPath = "AudioClip/music/battle-1-calm";
    private const string FightPath = "AudioClip/music/battle-2-fight";
    private const string PeakPath = "AudioClip/music/battle-3-peak";
    private const float FadeTime = 2, FightLasts = 4;
    private const int EndangeredBase = 333;

    private AudioSource? _music, _fight, _peak;
    private AudioClip? _calm;
    private double _lastBlow = double.MinValue;
    private float _fightShare, _peakShare;

    /// <summary>Long before it is played.</summary>
    public static void Load()
    {
        foreach (string path in (string[])[CalmPath, FightPath, PeakPath]) BResources.Load<AudioClip>(path);
    }

    /// <summary>False when there are no layers: then the whole piece has to do.</summary>
    public static bool Play(Node on)
    {
        if (AudioMgr.Inst.LoadAudio(EAudioType.Bgm, CalmPath) is null) return false;
        BattleMusic music = on.GetOrAdd<BattleMusic>();
        AudioMgr.Inst.PlayBGM(CalmPath, onStart: music.Begin);
        return true;
    }

    protected override void OnUpdate()
    {
        if (_music is null) return;
        if (_music.Clip != _calm || !MobaGameSys.instance.IsRunning)
        {
            End();
            return;
        }
        Fade(ref _fightShare, Clock.Time - _lastBlow < FightLasts);
        Fade(ref _peakShare, Crowd.IsHere || IsBaseFalling());
        Follow(_fight!, _fightShare);
        Follow(_peak!, _peakShare);
    }

    protected override void OnDisabled() => End();

    private static void Fade(ref float share, bool isOn) =>
        share = Math.Clamp(share + (isOn ? Clock.RealDelta : -Clock.RealDelta) / FadeTime, 0, 1);

    private static bool IsBaseFalling() => IsFalling(ECamp.EBlue) || IsFalling(ECamp.ERed);

    private static bool IsFalling(ECamp camp) => BattleScene.instance.GetBattleCamp(camp)?.MainTowerEntity is { } mainBase
        && mainBase.UnitAttr.GetStored(EAttrType.Hp) * 1000L < mainBase.UnitAttr.GetStored(EAttrType.HpLimit) * (long)EndangeredBase;

    /// <summary>At the very moment at which the calm layer begins.</summary>
    private void Begin()
    {
        _music = AudioMgr.Inst.m_AudioSourceList[(int)EAudioType.Bgm];
        _calm = _music.Clip;
        _fight = AddLayer(FightPath);
        _peak = AddLayer(PeakPath);
        if (InputSys.instance.MainHeroEntity is not { } hero) return;
        hero.SignalSet.OnBeHurtSignal.AddListener(OnBlow);
        hero.SignalSet.OnHitTargetSignal.AddListener(OnBlow);
    }

    private AudioSource AddLayer(string path)
    {
        AudioSource source = new Node(path[(path.LastIndexOf('/') + 1)..], Node).Add<AudioSource>();
        source.Clip = BResources.Load<AudioClip>(path);
        source.Loop = source.IsMusic = true;
        source.Volume = 0;
        source.Play();
        return source;
    }

    private void OnBlow(DamageInfo blow) => _lastBlow = Clock.Time;

    private void Follow(AudioSource layer, float share)
    {
        layer.Volume = _music!.Volume * share;
        layer.Mute = _music.Mute;
    }

    private void End()
    {
        _music = null;
        _fight?.Node.Destroy();
        _peak?.Node.Destroy();
    }
}
