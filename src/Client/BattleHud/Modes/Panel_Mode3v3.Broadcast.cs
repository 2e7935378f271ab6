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

    private readonly Queue<MachineBroadcastData> m_queMachineBroadcast = [];
    private Node m_rtMachineBroadcastBg = null!;
    private Image m_imgMachineBroadcastTip = null!;
    private bool m_bIsMachineBroadcasting;
    private Tween? _broadcast;
    private float lastProgress = 0.5f, yuzhi1, yuzhi2, yuzhi3, yuzhi4;

    private void FindBroadcast(Node root)
    {
        m_rtMachineBroadcastBg = root.Find("MachineBroadcastTip/bg")!;
        m_imgMachineBroadcastTip = m_rtMachineBroadcastBg.Find<Image>("img_info")!;
    }

    private void InitMachineBroadcast()
    {
        m_rtMachineBroadcastBg.Active = m_bIsMachineBroadcasting = false;
        CObjectPool<MachineBroadcastData>.instance.Init(PoolSize);
    }

    /// <summary>Two marks on either way: half of it, and shortly before its beginning.</summary>
    private void InitThresholds()
    {
        MobaBattleData data = MobaGameSys.instance.BattleData;
        float far = data.TABLE_56 * 0.5f / 100, near = data.TABLE_57 * 0.5f / 100;
        (yuzhi1, yuzhi2, yuzhi3, yuzhi4) = (0.5f - far, 0.5f - near, 0.5f + far, 0.5f + near);
    }

    private void BroadcastProgress(float progress)
    {
        float last = lastProgress;
        lastProgress = progress;
        if (progress < last)
        {
            if (progress < yuzhi1 && yuzhi1 <= last) AddMachineBroadcastData(TableId30306019);
            else if (progress < yuzhi2 && yuzhi2 <= last) AddMachineBroadcastData(TableId30306020);
        }
        else if (progress > yuzhi3 && yuzhi3 >= last) AddMachineBroadcastData(TableId30306019);
        else if (progress > yuzhi4 && yuzhi4 >= last) AddMachineBroadcastData(TableId30306020);
    }

    private void AddMachineBroadcastData(int words)
    {
        MachineBroadcastData data = CObjectPool<MachineBroadcastData>.instance.GetObject();
        data.BroadcastSprite = Words(words);
        m_queMachineBroadcast.Enqueue(data);
        if (!m_bIsMachineBroadcasting) ShowNextBroadcast();
    }

    private void ShowNextBroadcast()
    {
        m_bIsMachineBroadcasting = m_queMachineBroadcast.TryDequeue(out MachineBroadcastData? data);
        if (data is null)
        {
            m_rtMachineBroadcastBg.Active = false;
            return;
        }
        m_imgMachineBroadcastTip.Sprite = data.BroadcastSprite;
        m_imgMachineBroadcastTip.SetNativeSize();
        CObjectPool<MachineBroadcastData>.instance.SaveObject(data);
        UIWindowEffect.ShowWindow_Scale(m_rtMachineBroadcastBg, PopTime);
        _broadcast = TimerTween.AddTimer(SecondsShown, ShowNextBroadcast);
    }

    private void ClearBroadcast()
    {
        _broadcast?.Kill();
        m_queMachineBroadcast.Clear();
        CObjectPool<MachineBroadcastData>.instance.Clear();
    }
}
