/*
 * Keeps the button's look and its locks in step with the skill and its hero. InitSkillUI calls
 * ListenTo, which subscribes the handlers here; LearnSkill and Clear empty the listeners again.
 * The cool-down handlers drive fill and number, and the ability state drives the forbidden mark.
 * When either obstacle goes, TakeEarlyPress may begin the cast that a slightly early press asked
 * for. The blueprint slot also shows collected papers and whether a press builds or takes down.
 */
using System.Globalization;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the button shows of its skill: cool-down, whether it may be used, blueprints.</summary>
public sealed partial class SkillIndicator
{
    private const string RedTurret = "Img/Dynamic_MobaBattle/fighting_ui_strengthen1";
    private const string BlueTurret = "Img/Dynamic_MobaBattle/fighting_ui_strengthen2";
    private const string GreenTurret = "Img/Dynamic_MobaBattle/fighting_ui_strengthen3";
    private const int Build = 2544, TakeDown = 2547;
    private const int Second = 1000, TenthOfASecond = 100;
    private const float CoolingSign = 0.3f;

    private readonly BattleListeners _listeners = new();
    private Image[] _paperImages = [];
    private Node? _secondSkillIcon;
    private Text? _whatItDoes;
    /// <summary>
    /// The number last written, in tenths of a second; -1 lets the first countdown through, even if
    /// it is 0.
    /// </summary>
    private int _shownTenths = -1;

    /// <summary>What the skill builds stands: the button would take it down.</summary>
    private bool _isBuilt;

    /// <summary>
    /// The one ability of the hero that locks this slot; OnUnitStateChange ignores the others.
    /// </summary>
    private EUnitState GoverningAbility => _slot switch
    {
        NormalAttack => EUnitState.ENormalAttackAbility,
        BlueprintSkill => EUnitState.EPagodaAbility,
        _ => EUnitState.ESkillAbility,
    };

    private void ListenTo(BaseSkillCtrl skill)
    {
        SkillSignalSet signals = skill.SignalSet;
        _listeners.Add(signals.OnChangeSkillIndicatorTypeSignal, OnChangeSkillIndicatorType);
        _listeners.Add(signals.OnChangeSkillStateSignal, OnChangeSkillState);
        _listeners.Add(skill.Master.SignalSet.OnUnitStateChangeSignal, OnUnitStateChange);
        // The result of LetGo is dropped: death ends the aiming without a cast.
        _listeners.Add(skill.Master.SignalSet.OnDeathSignal, _ => LetGo());
        // Once true it stays true until Darken resets it, so another skill used afterwards can't
        // wipe out the answer. Darken's timer reads it before it reports a refusal.
        _listeners.Add(skill.Master.SignalSet.UseSkillSignal, used => _isAnswered |= used == skill);
        if (_slot == BlueprintSkill) _listeners.Add(skill.Master.SignalSet.OnGetAPaperSignal, OnGetAPaper);
        // Attack and passive skills show no cool-down, but the listeners above still serve them.
        if (_slot == NormalAttack || skill.IsPassive) return;
        _listeners.Add(signals.OnEnterSkillCdSignal, OnEnterSkillCd);
        _listeners.Add(signals.OnUpdateSkillCdSignal, OnUpdateSkillCd);
        _listeners.Add(signals.OnLeaveSkillCdSignal, OnLeaveSkillCd);
    }

    /// <summary>
    /// Cast by number, so both enums must keep the same values; for an unknown one ElementsOf gives
    /// no marks. The ground follows at the next ShowArea.
    /// </summary>
    private void OnChangeSkillIndicatorType(ESkillIndicatorType skillIndicatorType) => _skillAreaType = (SkillAreaType)skillIndicatorType;

    private void OnUnitStateChange(EUnitState state, bool on)
    {
        if (state != GoverningAbility) return;
        // Has to be set before TakeEarlyPress, because BeginAiming turns back while the slot is
        // forbidden.
        _isForbidden = !on;
        _forbiddenMark.Active = !on;
        if (on) TakeEarlyPress();
    }

    private void OnEnterSkillCd()
    {
        ShowCooling(1);
        _skillCoolingText.Color = Color.White;
    }

    private void OnUpdateSkillCd(int countdown)
    {
        // The cast avoids whole-number division: 2500 of 10000 gives 0.25, not 0.
        ShowCooling(countdown / (float)_skill!.SkillCooling);
        // From one second up only whole seconds count, below that tenths: 3700 becomes 30 and
        // reads "3", 740 becomes 7 and reads "0.7".
        int tenths = countdown >= Second ? countdown / Second * 10 : countdown / TenthOfASecond;
        // Spares making the same text again at each signal.
        if (tenths == _shownTenths) return;
        _shownTenths = tenths;
        _skillCoolingText.text = (tenths / 10f).ToString(CultureInfo.InvariantCulture);
    }

    private void OnLeaveSkillCd()
    {
        ShowCooling(0);
        _skillCoolingText.Color = Color.White.WithAlpha(0);
        // A new turret can't be taken down for a moment: whoever presses so early has pressed twice to build it.
        if (_isBuilt) _wishedUntil = 0;
        else TakeEarlyPress();
    }

    /// <summary>The sign steps back while the seconds stand on it.</summary>
    private void ShowCooling(float share)
    {
        // Clears or fills both layers, so it also takes back the mask that Darken fills ahead of
        // the battle's answer.
        _skillCoolingImage.Fill = _skillMaskImage.Fill = share;
        _skillIconImage.Color = Color.White.WithAlpha(share > 0 ? CoolingSign : 1);
    }

    /// <summary>
    /// Init calls this for the blueprint slot only. In other slots the array stays empty and both
    /// nodes null, hence the null checks where they are used.
    /// </summary>
    private void FindPapers()
    {
        _paperImages = [.. Enumerable.Range(1, 3).Select(i => _root.Need<Image>($"Image{i}"))];
        foreach (Image paper in _paperImages) paper.Node.Active = false;
        _whatItDoes = _root.Find("what")?.Get<Text>();
        _secondSkillIcon = _root.Find("icon2");
        _secondSkillIcon?.Active = false;
    }

    private void OnGetAPaper(BaseEntity entity, int pagodaId)
    {
        if (entity is not HeroEntity hero) return;
        List<int> papers = hero.GetPaperList();
        for (int i = 0; i < _paperImages.Length; i++)
        {
            Image mark = _paperImages[i];
            // Papers fill the marks from the first on: with two papers the third mark goes out,
            // and a fourth paper would not be shown. A variety without a picture leaves the mark's
            // old sprite.
            mark.Node.Active = i < papers.Count;
            if (i < papers.Count && FindPaperIcon(papers[i]) is { } icon) mark.Sprite = icon;
        }
    }

    private static Sprite? FindPaperIcon(int pagodaId) => TableBattleTool.GetSkillPagodaDataById(pagodaId)?.Variety switch
    {
        1 => BResources.Load<Sprite>(RedTurret),
        2 => BResources.Load<Sprite>(BlueTurret),
        3 => BResources.Load<Sprite>(GreenTurret),
        _ => null,
    };

    /// <param name="state">0 while the structure that the skill builds stands.</param>
    private void OnChangeSkillState(int state)
    {
        if (_slot != BlueprintSkill) return;
        _isBuilt = state == 0;
        _secondSkillIcon?.Active = _isBuilt;
        _whatItDoes?.text = AnalysisInTranslate.GetTableInTranslate(_isBuilt ? TakeDown : Build);
    }
}
