using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What happens at the capture point is told in words, one message after another.</summary>
public sealed partial class Panel_Mode3v3
{
    private const int TableId30306016 = 30306016, TableId30306017 = 30306017, TableId30306018 = 30306018;
    private const int TableId30306019 = 30306019, TableId30306020 = 30306020, TableId30306021 = 30306021;
    private const int TableId30306022 = 30306022, TableId30306023 = 30306023, TableId30306032 = 30306032;
    private const int PoolSize = 5;
    private const float SecondsShown = 2.5f, PopTime = 0.3f;

    private readonly Queue<MachineBroadcastData> _queMachineBroadcast = [];
    private Node _rtMachineBroadcastBg = null!;
    private Image _imgMachineBroadcastTip = null!;
    private bool _bIsMachineBroadcasting;
    private Tween? _broadcast;
    private float _lastProgress = 0.5f, _yuzhi1, _yuzhi2, _yuzhi3, _yuzhi4;

    private void FindBroadcast(Node root)
    {
        _rtMachineBroadcastBg = root.Find("MachineBroadcastTip/bg")!;
        _imgMachineBroadcastTip = _rtMachineBroadcastBg.Find<Image>("img_info")!;
    }

    private void InitMachineBroadcast()
    {
        _rtMachineBroadcastBg.Active = _bIsMachineBroadcasting = false;
        CObjectPool<MachineBroadcastData>.instance.Init(PoolSize);
    }

    /// <summary>Two marks on either way: half of it, and shortly before its beginning.</summary>
    private void InitThresholds()
    {
        MobaBattleData data = MobaGameSys.instance.BattleData;
        float far = data.TABLE_56 * 0.5f / 100, near = data.TABLE_57 * 0.5f / 100;
        (_yuzhi1, _yuzhi2, _yuzhi3, _yuzhi4) = (0.5f - far, 0.5f - near, 0.5f + far, 0.5f + near);
    }

    private void BroadcastProgress(float progress)
    {
        float last = _lastProgress;
        _lastProgress = progress;
        // Whoever takes it himself needs no warning.
        if (CaptureBar.IsOwnWay(progress)) return;
        if (progress < last)
        {
            if (progress < _yuzhi1 && _yuzhi1 <= last) AddMachineBroadcastData(TableId30306019);
            else if (progress < _yuzhi2 && _yuzhi2 <= last) AddMachineBroadcastData(TableId30306020);
        }
        else if (progress > _yuzhi3 && _yuzhi3 >= last) AddMachineBroadcastData(TableId30306019);
        else if (progress > _yuzhi4 && _yuzhi4 >= last) AddMachineBroadcastData(TableId30306020);
    }

    private void AddMachineBroadcastData(int words)
    {
        MachineBroadcastData data = CObjectPool<MachineBroadcastData>.instance.GetObject();
        data.BroadcastSprite = Words(words);
        _queMachineBroadcast.Enqueue(data);
        if (!_bIsMachineBroadcasting) ShowNextBroadcast();
    }

    /// <summary>Comes at once; what waits goes on after it.</summary>
    private void Warn(int words)
    {
        _broadcast?.Kill();
        _bIsMachineBroadcasting = true;
        ShowBroadcast(Words(words));
    }

    private void ShowNextBroadcast()
    {
        _bIsMachineBroadcasting = _queMachineBroadcast.TryDequeue(out MachineBroadcastData? data);
        if (data is null)
        {
            _rtMachineBroadcastBg.Active = false;
            return;
        }
        Sprite? words = data.BroadcastSprite;
        CObjectPool<MachineBroadcastData>.instance.SaveObject(data);
        ShowBroadcast(words);
    }

    private void ShowBroadcast(Sprite? words)
    {
        _imgMachineBroadcastTip.Sprite = words;
        _imgMachineBroadcastTip.SetNativeSize();
        UIWindowEffect.ShowWindow_Scale(_rtMachineBroadcastBg, PopTime);
        _broadcast = TimerTween.AddTimer(SecondsShown, ShowNextBroadcast);
    }

    private void ClearBroadcast()
    {
        _broadcast?.Kill();
        _queMachineBroadcast.Clear();
        CObjectPool<MachineBroadcastData>.instance.Clear();
    }
}
