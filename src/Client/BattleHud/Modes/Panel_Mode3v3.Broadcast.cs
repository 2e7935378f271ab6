using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What happens at the capture point and to the buildings is told in words, one message after another.</summary>
public sealed partial class Panel_Mode3v3
{
    private const int Wakes = 30306016, WakesAgain = 30306017, GuardsDown = 30306018;
    private const int AboutToFall = 30306019, UnderAttack = 30306020, TakenByUs = 30306021;
    private const int TakenByThem = 30306022, OurTowersDown = 30306023, TheirTowersDown = 30306032;
    private const int PoolSize = 5;
    private const float SecondsShown = 1.4f;

    /// <summary>Seconds after which it has been read: what interrupts it then need not bring it back.</summary>
    private const float SecondsToRead = 0.7f;

    private readonly List<MachineBroadcastData> _waiting = [];
    private Node _broadcastBackground = null!;
    private Image _machineBroadcastTipImage = null!, _broadcastBand = null!;
    private Rect _broadcastPlace = null!;
    private bool _isPlaceTaken;
    private MachineBroadcastData? _shown;
    private double _shownSince;
    private Tween? _broadcast;
    private float _lastProgress = 0.5f, _farBelow, _nearBelow, _farAbove, _nearAbove;

    private void FindBroadcast(Node root)
    {
        _broadcastPlace = root.Need<Rect>("MachineBroadcastTip");
        _broadcastBackground = _broadcastPlace.Node.Need("bg");
        _broadcastBand = _broadcastBackground.Need<Image>("band");
        _machineBroadcastTipImage = _broadcastBackground.Need<Image>("img_info");
    }

    /// <summary>Kills and orders lie at the same place. Two bands would hide the fight below them, so messages wait.</summary>
    internal void MakeRoom(bool isTaken)
    {
        if (_isPlaceTaken == isTaken) return;
        _isPlaceTaken = isTaken;
        if (isTaken) Interrupt();
        ShowNextBroadcast();
    }

    private void InitMachineBroadcast()
    {
        _broadcastBackground.Active = false;
        CObjectPool<MachineBroadcastData>.instance.Init(PoolSize);
    }

    /// <summary>Two marks on either way: half of it, and shortly before its beginning.</summary>
    private void InitThresholds()
    {
        MobaBattleData data = MobaGameSys.instance.BattleData;
        float far = data.TABLE_56 * 0.5f / 100, near = data.TABLE_57 * 0.5f / 100;
        (_farBelow, _nearBelow, _farAbove, _nearAbove) = (0.5f - far, 0.5f - near, 0.5f + far, 0.5f + near);
    }

    private void BroadcastProgress(float progress)
    {
        float last = _lastProgress;
        _lastProgress = progress;
        // Whoever takes it himself needs no warning.
        if (CaptureBar.IsOwnWay(progress)) return;
        if (progress < last)
        {
            if (progress < _farBelow && _farBelow <= last) AddMachineBroadcastData(AboutToFall);
            else if (progress < _nearBelow && _nearBelow <= last) AddMachineBroadcastData(UnderAttack);
        }
        else if (progress > _farAbove && _farAbove >= last) AddMachineBroadcastData(AboutToFall);
        else if (progress > _nearAbove && _nearAbove >= last) AddMachineBroadcastData(UnderAttack);
    }

    private void AddMachineBroadcastData(int words)
    {
        // What is long over would hide the news of now.
        if (MobaGameSys.instance.IsChaseFrame) return;
        _waiting.Add(Message(words, MessageLook.Plain));
        if (_shown is null) ShowNextBroadcast();
    }

    /// <summary>Comes at once. What it interrupts unread is told again after it, and then what waits.</summary>
    private void Warn(int words, MessageLook look)
    {
        if (MobaGameSys.instance.IsChaseFrame) return;
        MachineBroadcastData warning = Message(words, look);
        Interrupt();
        // One that is told again and again need not wait twice.
        _waiting.RemoveAll(other => other.BroadcastSprite == warning.BroadcastSprite);
        _waiting.Insert(0, warning);
        ShowNextBroadcast();
    }

    private void Interrupt()
    {
        _broadcast?.Kill();
        if (_shown is { } interrupted && Clock.Time - _shownSince < SecondsToRead) _waiting.Insert(0, interrupted);
        _shown = null;
    }

    private static MachineBroadcastData Message(int words, MessageLook look)
    {
        MachineBroadcastData data = CObjectPool<MachineBroadcastData>.instance.GetObject();
        (data.BroadcastSprite, data.Look) = (Words(words), look);
        return data;
    }

    private void ShowNextBroadcast()
    {
        if (_shown is { } over) CObjectPool<MachineBroadcastData>.instance.SaveObject(over);
        _shown = _isPlaceTaken ? null : NextMessage();
        if (_shown is null)
        {
            _broadcastBackground.Active = false;
            return;
        }
        _broadcast = TimerTween.AddTimer(SecondsShown, ShowNextBroadcast);
        _shownSince = Clock.Time;
        // What stays doesn't pop up again.
        if (_broadcastBackground.Active && _machineBroadcastTipImage.Sprite == _shown.BroadcastSprite) return;
        _machineBroadcastTipImage.Sprite = _shown.BroadcastSprite;
        _machineBroadcastTipImage.SetNativeSize();
        _broadcastBand.Node.Active = _shown.Look.Band is not null;
        _broadcastBand.Color = _shown.Look.Band ?? Color.White;
        _broadcastPlace.Node.LocalScale = new Vector3(_shown.Look.Size, _shown.Look.Size, 1);
        UIWindowEffect.ShowWindow_Scale(_broadcastBackground);
    }

    /// <summary>While the base is being struck, nothing else is told for longer than its turn.</summary>
    private MachineBroadcastData? NextMessage()
    {
        if (_waiting.Count == 0) return IsBaseInNeed ? Message(BaseAttacked, MessageLook.Alarm) : null;
        MachineBroadcastData next = _waiting[0];
        _waiting.RemoveAt(0);
        return next;
    }

    private void ClearBroadcast()
    {
        _broadcast?.Kill();
        _waiting.Clear();
        CObjectPool<MachineBroadcastData>.instance.Clear();
    }
}
