using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The stage in the middle, and what hangs on the thing that stands there: its price and the end of its trial.</summary>
public sealed partial class Window_ChooseHero
{
    private const float FadeSeconds = 0.3f;

    [TransformPath("tran_Model")] private readonly Node _model = null!;
    [TransformPath("txt_LimitTime")] private readonly Text _limitTimeText = null!;
    [TransformPath("ctrl_subwindow/ctrl_Lockimg")] private readonly Node _lockedMark = null!;
    [TransformPath("ctrl_SkinShow")] private readonly Node _skinShow = null!;
    [TransformPath("ctrl_SkinShow/Content")] private readonly Text _towerText = null!;

    private HeroStage _stage = null!;
    private TrialCountdown _countdown = null!;
    private WaysToGet _ways = null!;

    public void ShowHeroSkin(int skin)
    {
        int hero = m_HeroMgr.selectID;
        bool isOwned = m_HeroMgr.IsHeroSkinUnlock(hero, skin);
        SetMainState(isHero: true);
        _stage.ShowHero(skin);
        _lockedMark.Active = !isOwned;
        Wanted wanted = m_HeroMgr.MRskin(skin) == skin ? new(ItemType.Hero, ItemOwner.Hero, hero) : new(ItemType.Skin, ItemOwner.Hero, skin);
        if (!isOwned) _ways.Show(m_HeroMgr.WayGetHero(skin), m_HeroMgr.TrialCard(skin), wanted);
        _countdown.Start(m_HeroMgr.m_TimeLimitItem.GetValueOrDefault(skin, m_HeroMgr.GetHeroInfoByID(hero).timeLimit));
    }

    public void ShowTowerSkin(int skin)
    {
        int hero = m_HeroMgr.selectID;
        bool isOwned = m_HeroMgr.IsHeroTowerSkinUnlock(skin, hero);
        SetMainState(isHero: false);
        _towerText.text = AnalysisInTranslate.GetTableInTranslate(m_HeroMgr.GetTowerDesID(skin));
        _stage.ShowTower(skin);
        _lockedMark.Active = !isOwned;
        if (!isOwned) _ways.Show(m_HeroMgr.WayGetTower(skin, hero), m_HeroMgr.TrialCard(m_HeroMgr.GetHeroCommonSkinID(hero)), new Wanted(ItemType.TowerSkin, ItemOwner.Nobody, skin));
        _countdown.Stop();
    }

    /// <summary>For a page that has something else in their place.</summary>
    public void HideWays() => _lockedMark.Active = false;

    public void Speak() => _stage.Speak();

    /// <summary>The words at the left tell of him who stands on the stage.</summary>
    private void SetMainState(bool isHero)
    {
        _main.Active = isHero;
        _skinShow.Active = !isHero;
    }

    private void InitStage()
    {
        _stage = new HeroStage(_model);
        _countdown = new TrialCountdown(_limitTimeText, Refresh);
        _ways = new WaysToGet(_lockedMark.Need("ctrl_Lock"), this);
    }

    /// <summary>What stands before a camera is drawn in every frame: it goes with the window.</summary>
    private void ClearStage()
    {
        _stage.Clear();
        _countdown.Stop();
        AudioMgr.Inst.StopAudio(EAudioType.Sound, FadeSeconds);
    }
}
