using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>One banner after another; none is left out.</summary>
public sealed partial class Panel_BattleBroadcast
{
    private const int MostKills = 10;
    private const int OwnStyle = -1;
    private const float BannerTime = 0.95f;

    private readonly Node _broadcastRoot;
    private readonly Queue<OneKillOtherData> _kills = [];
    private bool _isBroadcasting;
    private Tween? _banner;

    private void OneKillOther(EKillBroadcastType type, BaseEntity? killer, BaseEntity dead)
    {
        // Whoever comes back after minutes would read for as long who fell in them.
        if (MobaGameSys.instance.IsChaseFrame) return;
        OneKillOtherData data = CObjectPool<OneKillOtherData>.instance.GetObject();
        (data.BroadcastType, data.Killer, data.Deader) = (type, killer, dead);
        _kills.Enqueue(data);
    }

    private void UpdateKills()
    {
        if (_isBroadcasting || _isOrderShown || !_kills.TryDequeue(out OneKillOtherData? data)) return;
        _isBroadcasting = true;
        Fill(data);
        CObjectPool<OneKillOtherData>.instance.SaveObject(data);
        _broadcastRoot.Active = true;
        // Its root is as small here as the battle needs it.
        UIWindowEffect.ShowWindow_Scale(_broadcastRoot.Need("panel"));
        _banner = TimerTween.AddTimer(BannerTime, HideBanner);
    }

    private void HideBanner()
    {
        _banner?.Kill();
        _broadcastRoot.Active = _isBroadcasting = false;
    }

    private void Fill(OneKillOtherData data)
    {
        BaseEntity? killer = data.Killer;
        BaseEntity dead = data.Deader!;
        killBroadcastMgr.SetKillBroadcastInfo(_broadcastRoot, data.BroadcastType, OwnStyle,
            killer?.TemplateId ?? 0, killer?.NickName ?? "", ShownCamp(killer?.Camp ?? ECamp.ENeutral),
            dead.TemplateId, dead.NickName ?? "", ShownCamp(dead.Camp), killer is not (null or HeroEntity));
    }

    /// <summary>The player's own side is blue, whatever its camp.</summary>
    private static int ShownCamp(ECamp camp) => (int)(camp switch
    {
        ECamp.EBlue or ECamp.ERed => Sides.IsOwn(camp) ? ECamp.EBlue : ECamp.ERed,
        _ => camp,
    });
}
