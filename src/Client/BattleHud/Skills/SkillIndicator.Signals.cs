using System.Globalization;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>What the button shows of its skill: cool-down, whether it may be used, blueprints.</summary>
public sealed partial class SkillIndicator
{
    private const string RED_PAGODA_ICON = "Img/Dynamic_MobaBattle/fighting_ui_strengthen1";
    private const string BLUE_PAGODA_ICON = "Img/Dynamic_MobaBattle/fighting_ui_strengthen2";
    private const string GREEN_PAGODA_ICON = "Img/Dynamic_MobaBattle/fighting_ui_strengthen3";
    private const int Second = 1000, TenthOfASecond = 100;

    private readonly BattleListeners _listeners = new();
    private Image[] _lstImgPapers = [];
    private Node? _imgSkillIcon2;
    private int _shownTenths = -1;

    private EUnitState GoverningAbility => _nSkillIndex switch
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
        _listeners.Add(skill.Master.SignalSet.OnDeathSignal, _ => LetGo());
        if (_nSkillIndex == BlueprintSkill) _listeners.Add(skill.Master.SignalSet.OnGetAPaperSignal, OnGetAPaper);
        if (_nSkillIndex == NormalAttack || IsPassive(skill)) return;
        _listeners.Add(signals.OnEnterSkillCdSignal, OnEnterSkillCd);
        _listeners.Add(signals.OnUpdateSkillCdSignal, OnUpdateSkillCd);
        _listeners.Add(signals.OnLeaveSkillCdSignal, OnLeaveSkillCd);
    }

    private void OnChangeSkillIndicatorType(ESkillIndicatorType skillIndicatorType) => _skillAreaType = (SkillAreaType)skillIndicatorType;

    private void OnUnitStateChange(EUnitState state, bool on)
    {
        if (state != GoverningAbility) return;
        _bIsForbidden = !on;
        _rtForbidden.Active = !on;
    }

    private void OnEnterSkillCd()
    {
        ShowCooling(1);
        _txtSkillCooling.Color = Color.White;
    }

    private void OnUpdateSkillCd(int countdown)
    {
        ShowCooling(countdown / (float)_cSkillCtrl!.SkillCooling);
        int tenths = countdown >= Second ? countdown / Second * 10 : countdown / TenthOfASecond;
        if (tenths == _shownTenths) return;
        _shownTenths = tenths;
        _txtSkillCooling.text = (tenths / 10f).ToString(CultureInfo.InvariantCulture);
    }

    private void OnLeaveSkillCd()
    {
        ShowCooling(0);
        _txtSkillCooling.Color = Color.White.WithAlpha(0);
    }

    private void ShowCooling(float share) => _imgSkillCooling.Fill = _imgSkillMask.Fill = share;

    private void FindPapers()
    {
        _lstImgPapers = [.. Enumerable.Range(1, 3).Select(i => _cTrans.Find<Image>($"Image{i}")!)];
        foreach (Image paper in _lstImgPapers) paper.Node.Active = false;
        _imgSkillIcon2 = _cTrans.Find("icon2");
        _imgSkillIcon2?.Active = false;
    }

    private void OnGetAPaper(BaseEntity entity, int pagodaId)
    {
        if (entity is not HeroEntity hero) return;
        List<int> papers = hero.GetPaperList();
        for (int i = 0; i < _lstImgPapers.Length; i++)
        {
            Image mark = _lstImgPapers[i];
            mark.Node.Active = i < papers.Count;
            if (i < papers.Count && FindPaperIcon(papers[i]) is { } icon) mark.Sprite = icon;
        }
    }

    private static Sprite? FindPaperIcon(int pagodaId) => TableBattleTool.GetSkillPagodaDataById(pagodaId)?.Variety switch
    {
        1 => BResources.Load<Sprite>(RED_PAGODA_ICON),
        2 => BResources.Load<Sprite>(BLUE_PAGODA_ICON),
        3 => BResources.Load<Sprite>(GREEN_PAGODA_ICON),
        _ => null,
    };

    /// <summary>0 while the structure that the skill builds stands.</summary>
    private void OnChangeSkillState(int state)
    {
        if (_nSkillIndex == BlueprintSkill) _imgSkillIcon2?.Active = state == 0;
    }
}
