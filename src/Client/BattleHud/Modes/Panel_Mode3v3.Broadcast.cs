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

    private readonly List<MachineBroadcastData> _waiting = [];
    private Node _rtMachineBroadcastBg = null!;
    private Image _imgMachineBroadcastTip = null!;
    private MachineBroadcastData? _shown;
    private Tween? _broadcast;
    private float _lastProgress = 0.5f, _yuzhi1, _yuzhi2, _yuzhi3, _yuzhi4;

    private void FindBroadcast(Node root)
    {
        _rtMachineBroadcastBg = root.Find("MachineBroadcastTip/bg")!;
        _imgMachineBroadcastTip = _rtMachineBroadcastBg.Find<Image>("img_info")!;
    }

    private void InitMachineBroadcast()
    {
        _rtMachineBroadcastBg.Active = false;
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
        _waiting.Add(Message(words));
        if (_shown is null) ShowNextBroadcast();
    }

    /// <summary>Comes at once. What it interrupts is told again after it, and then what waits.</summary>
    private void Warn(int words)
    {
        _broadcast?.Kill();
        if (_shown is { } interrupted) _waiting.Insert(0, interrupted);
        _shown = null;
        _waiting.Insert(0, Message(words));
        ShowNextBroadcast();
    }

    private static MachineBroadcastData Message(int words)
    {
        MachineBroadcastData data = CObjectPool<MachineBroadcastData>.instance.GetObject();
        data.BroadcastSprite = Words(words);
        return data;
    }

    private void ShowNextBroadcast()
    {
        if (_shown is { } over) CObjectPool<MachineBroadcastData>.instance.SaveObject(over);
        _shown = _waiting.FirstOrDefault();
        if (_shown is null)
        {
            _rtMachineBroadcastBg.Active = false;
            return;
        }
        _waiting.RemoveAt(0);
        _imgMachineBroadcastTip.Sprite = _shown.BroadcastSprite;
        _imgMachineBroadcastTip.SetNativeSize();
        UIWindowEffect.ShowWindow_Scale(_rtMachineBroadcastBg, PopTime);
        _broadcast = TimerTween.AddTimer(SecondsShown, ShowNextBroadcast);
    }

    private void ClearBroadcast()
    {
        _broadcast?.Kill();
        _waiting.Clear();
        CObjectPool<MachineBroadcastData>.instance.Clear();
    }
}
