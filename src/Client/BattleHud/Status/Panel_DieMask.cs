using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The edges redden while the player's hero is hurt or near his end, and while his base falls without him. While he is
/// gone, his return is counted down, and whoever has to wait for long watches where the battle is decided.
/// </summary>
[PanelTag(PanelId.Death, "MobaBattle/Windows/Panel_DieMask")]
public sealed class Panel_DieMask : BasePanel
{
    private const int DeathSign = 30306033;
    private const int Siege = 12000;
    private const int Watching = 2541, OwnBase = 2542, OtherBase = 2543;
    private const float HurtTime = 0.5f;

    /// <summary>Where the time until one is back stands, in units of the canvas from its lower edge.</summary>
    private const float AtEdge = 36, AboveCards = 252;

    /// <summary>Milliseconds in which one sees how it came to this.</summary>
    private const int WatchAfter = 4000;

    private static readonly Pulse _lowPulse = new(0.6f, 1, 0.5f, 0.3f), _hurtPulse = new(0.1f, 0.35f, 0.15f, 0.15f),
        _siegePulse = new(0.1f, 0.6f, 0.5f, 0.25f);

    private readonly Node _lowBloodMasks, _veil, _mask;
    private readonly CanvasGroup _canvasResidual;
    private readonly Image _dieIconImage;
    private readonly Text _reviveText, _watched;
    private readonly BattleListeners _listeners = new();
    private readonly UnderFire _wounds, _siege;
    private readonly WatchedFight _fight = new();
    private HeroEntity? _hero;
    private bool _isMaskShown;
    private int _shownSeconds;
    private Pulse? _shownPulse;
    private Tween? _pulse;

    public Panel_DieMask(Node root) : base(root)
    {
        _lowBloodMasks = root.Need("ResidualBloodMask");
        _canvasResidual = _lowBloodMasks.Need<CanvasGroup>();
        _veil = root.Need("veil");
        _mask = root.Need("DieMask");
        _dieIconImage = _mask.Need<Image>("img_icon");
        _reviveText = _mask.Need<Text>("text");
        _watched = _mask.Need<Text>("watched");
        _lowBloodMasks.Active = _mask.Active = false;
        // The canvas itself lies behind all panels: buttons, map, life bars and news keep their colours.
        foreach (Node mask in (Node[])[_lowBloodMasks, _veil])
        {
            mask.SetParent(root.Parent);
            mask.SiblingIndex = 0;
        }
        _wounds = new UnderFire(HurtTime, _ => ShowHealth());
        _siege = new UnderFire(LifeBar.SiegeTime, _ => ShowHealth());
    }

    protected override void OnInit()
    {
        if (AnalysisInTranslate.GetResourceObj(DeathSign) is Sprite icon) _dieIconImage.Sprite = icon;
        _hero = InputSys.instance.MainHeroEntity;
        if (_hero is null) return;
        MobaGameSys.instance.MobaLauncher.OnFrameUpdate += _fight.Update;
        MobaGameSys.instance.MobaLauncher.OnFrameUpdate += MakeRoomForChoice;
        _listeners.Add(_hero.SignalSet.OnHpChangeSignal, (_, _) => ShowHealth());
        _listeners.Add(_hero.SignalSet.OnDeathSignal, _ => ShowDieMask());
        _listeners.Add(_hero.SignalSet.OnReviveCountDownSignal, (_, left, wait) => ShowTimeLeft(left, wait));
        _listeners.Add(_hero.SignalSet.OnReviveSignal, HideDieMask);
        _listeners.Add(_hero.SignalSet.OnBeHurtSignal, _ => _wounds.Strike());
        if (BattleScene.instance.GetBattleCamp(_hero.Camp)?.MainTowerEntity is { } home)
            _listeners.Add(home.SignalSet.OnBeHurtSignal, _ => OnBlowOnBase(home));
    }

    protected override void OnShow()
    {
    }

    /// <summary>Also at the end of the battle, when there is no life to ask for any more.</summary>
    protected override void OnHide()
    {
        _wounds.Forget();
        _siege.Forget();
        _isMaskShown = _mask.Active = _veil.Active = false;
        HidePulse();
    }

    protected override void OnDestroy()
    {
        _listeners.Clear();
        _wounds.Forget();
        _siege.Forget();
        _pulse?.Kill();
        MobaGameSys.instance.MobaLauncher.OnFrameUpdate -= _fight.Update;
        MobaGameSys.instance.MobaLauncher.OnFrameUpdate -= MakeRoomForChoice;
        _fight.End();
        _hero = null;
    }

    /// <summary>Whoever stands there sees it, and has to see his own wounds.</summary>
    private void OnBlowOnBase(BaseEntity home)
    {
        if (!Panel_Mode3v3.IsHeroAt(home)) _siege.Strike();
    }

    /// <summary>Low life is the strongest warning, and a blow doesn't weaken it. The dead are not wounded, but their base still falls.</summary>
    private void ShowHealth()
    {
        // The base still takes blows while it falls, and so does he.
        if (MobaGameSys.instance.IsDecided) return;
        Pulse? wanted = !_isMaskShown && IsLow() ? _lowPulse
            : _siege.IsOn ? _siegePulse
            : !_isMaskShown && _wounds.IsOn ? _hurtPulse : null;
        if (wanted == _shownPulse) return;
        HidePulse();
        if (wanted is { } pulse)
        {
            _shownPulse = pulse;
            _lowBloodMasks.Active = true;
            _canvasResidual.Alpha = pulse.To;
            _pulse = Tweens.Sequence(_canvasResidual)
                .Append(_canvasResidual.FadeTo(pulse.From, pulse.Down))
                .Append(_canvasResidual.FadeTo(pulse.To, pulse.Up))
                .SetLoops(-1);
        }
        UpdatePanelActive();
    }

    private bool IsLow() => _hero is { } hero && hero.IsEndangeredWith(hero.UnitAttr.GetStored(EAttrType.Hp));

    private void HidePulse()
    {
        _shownPulse = null;
        _pulse?.Kill();
        _lowBloodMasks.Active = false;
    }

    private void ShowDieMask()
    {
        // Nobody comes back into a battle that is decided: he sees the base fall.
        if (_isMaskShown || MobaGameSys.instance.IsDecided) return;
        _isMaskShown = _mask.Active = _veil.Active = true;
        _watched.Node.Active = false;
        int wait = _hero!.UnitAttr.GetValue(EAttrType.RebornTime);
        ShowTimeLeft(wait, wait);
        ShowHealth();
        UpdatePanelActive();
    }

    /// <summary>By the battle's clock, which runs ahead of all others while a lost line is made up for.</summary>
    private void ShowTimeLeft(int left, int wait)
    {
        int seconds = Math.Min((left + 999) / 1000, wait / 1000);
        if (!_isMaskShown || seconds == _shownSeconds || left <= 0) return;
        _shownSeconds = seconds;
        _reviveText.text = seconds.ToString();
        if (wait - left >= WatchAfter) WatchBattle();
    }

    private void HideDieMask()
    {
        if (!_isMaskShown) return;
        _isMaskShown = _mask.Active = _veil.Active = false;
        if (_fight.Subject is not null) MobaGameSys.instance.ChaseCamera.SetFollower(_hero!.View.transform, 0);
        _fight.End();
        UpdatePanelActive();
    }

    /// <summary>The dead choose too, and both stand at the lower edge.</summary>
    private void MakeRoomForChoice()
    {
        if (!_isMaskShown) return;
        bool isChoosing = PanelManager.Inst.GetPanel(PanelId.Controls) is Panel_Battle { IsOffering: true };
        _mask.Rect!.AnchoredPosition = new Vector2(0, isChoosing ? AboveCards : AtEdge);
    }

    /// <summary>It may be far from where he fell: whoever isn't told looks for himself there.</summary>
    private void WatchBattle()
    {
        if (FindDecision() is not { } decision) return;
        _fight.Watch(decision);
        string who = decision is HeroEntity friend ? Markup.Escape(friend.NickName ?? "") : AnalysisInTranslate.GetTableInTranslate(decision.Camp == _hero!.Camp ? OwnBase : OtherBase);
        _watched.text = AnalysisInTranslate.GetTableInTranslate2(Watching, [who]);
        _watched.Node.Active = true;
    }

    /// <summary>
    /// A base with enemies before it, one's own first. Else a friend, and the next one when he falls too. When all have
    /// fallen, the enemies come for the base.
    /// </summary>
    private BaseEntity? FindDecision()
    {
        BattleCamp own = BattleScene.instance.GetBattleCamp(_hero!.Camp)!, others = BattleScene.instance.GetBattleCamp(CampTool.GetEnemyCamp(_hero.Camp))!;
        if (IsBesieged(own, others)) return own.MainTowerEntity;
        if (IsBesieged(others, own)) return others.MainTowerEntity;
        return _fight.Subject is HeroEntity { IsDie: false } ? _fight.Subject : own.HeroEntities.Find(hero => hero != _hero && !hero.IsDie) ?? (BaseEntity?)own.MainTowerEntity;
    }

    private static bool IsBesieged(BattleCamp camp, BattleCamp others) => camp.MainTowerEntity is { } mainBase
        && others.HeroEntities.Exists(hero => !hero.IsDie && (hero.LogicPos - mainBase.LogicPos).magnitudeXz < Siege);

    private void UpdatePanelActive()
    {
        if (_isMaskShown || _shownPulse is not null) PanelManager.Inst.OpenPanel(PanelId.Death);
        else PanelManager.Inst.ClosePanel(PanelId.Death);
    }

    /// <summary>Fades to one alpha and back to the other, in these seconds.</summary>
    private readonly record struct Pulse(float From, float To, float Down, float Up);
}
