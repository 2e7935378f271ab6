using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>All heroes of the game: what the player has made of his own, and whom he doesn't have yet.</summary>
[UIAttribute(Windows.HeroList, "Windows/HeroList/Window_HeroList")]
public sealed class Window_HeroList(string path) : LobbyWindow(path)
{
    private const string HeroItem = "Windows/HeroList/HeroItem";

    private static readonly Color _locked = new(0.9f, 0.9f, 0.95f), _trial = Color.FromRgb(0xFFE08A), _good = Color.FromRgb(0x7FEA9B);

    private readonly HashSet<int> _removeRedNewList = [];

    private List<int> _showIDList = [];

    [TransformPath("btn_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("list_Hero")] private readonly IPageList _heroList = null!;
    [TransformPath("txt_HeroNum")] private readonly Text _heroNumText = null!;

    private static ChooseHeroMgr m_HeroMgr => Hub.ChooseHeroData;

    public override void Init()
    {
        base.Init();
        _closeButton.onClick.AddListener(BackTrack);
        // An answer may come only when the player has left the page where he asked.
        foreach (BaseLobbySignal news in (BaseLobbySignal[])[m_HeroMgr.HeroChosen, m_HeroMgr.HeroGained, m_HeroMgr.LevelRaised, m_HeroMgr.FragmentsGained, Hub.MoneyChanged])
            Follow(news, ShowHeroes);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _removeRedNewList.Clear();
        ShowHeroes();
        if (m_HeroMgr.isJump) _heroList.MoveToItemByIndex(m_HeroMgr.jumpHeroIndex);
    }

    /// <summary>A hero who was looked at is no longer new.</summary>
    public override void Close()
    {
        base.Close();
        foreach (int hero in _removeRedNewList) m_HeroMgr.ClearHeroMark(hero);
    }

    private void ShowHeroes()
    {
        _showIDList = m_HeroMgr.GetShowIDList();
        _heroNumText.text = $"{AnalysisInTranslate.GetTableInTranslate(ChooseHeroConst.OwnedHeroes)}  " +
            $"<color=#ffd74a>{_showIDList.Count(m_HeroMgr.IsHeroUnlock)}/{_showIDList.Count}</color>";
        _heroList.Data(_showIDList.Count, HeroItem, ShowHero);
    }

    private void ShowHero(int index, Node cell)
    {
        int hero = _showIDList[index];
        bool isUnlock = m_HeroMgr.IsHeroUnlock(hero);
        cell.Need("img_lock").Active = !isUnlock;
        cell.Need("ctrl_Hide").Active = isUnlock;
        Image head = cell.Need<Image>("img_Head"), occupation = cell.Need<Image>("img_Occupation");
        head.Color = occupation.Color = isUnlock ? Color.White : _locked;
        head.Sprite = ChooseHeroMgr.HeroPicture(hero, EHeroIconType.IconRectangle);
        occupation.Sprite = m_HeroMgr.OccupationIcon(hero);
        cell.Need<Text>("txt_Name").text = AnalysisInTranslate.GetTableInTranslate(m_HeroMgr.GetHeroName(hero));
        if (isUnlock) ShowProgress(m_HeroMgr.GetHeroInfoByID(hero), cell.Need("ctrl_Hide"));
        else cell.Need<Text>("img_lock/text").text = WaysToGet.FirstOf(m_HeroMgr.WayGetHero(m_HeroMgr.GetHeroCommonSkinID(hero)));
        ShowBadges(hero, cell);
        cell.Need<IButton>("btn_Hero").onClick.SetListener(() =>
        {
            _removeRedNewList.Add(hero);
            m_HeroMgr.OpenChooseHeroUI(hero);
            Close();
        });
    }

    private static void ShowProgress(HeroClientInfo hero, Node cell)
    {
        cell.Need<Image>("img_grade").Sprite = hero.GradePicture;
        cell.Need("carried").Active = hero.id == m_HeroMgr.m_HeroID;
        new FragmentBar(cell.Need<Slider>("sld_Frg")).Show(hero);
        Text state = cell.Need<Text>("txt_State");
        (state.text, state.Color) = StateOf(hero);
    }

    private static (string Text, Color Color) StateOf(HeroClientInfo hero)
    {
        if (hero.id == m_HeroMgr.m_HeroID) return ("", Color.White);
        if (hero.timeLimit > 0) return (TrialTime.Left(hero.timeLimit), _trial);
        return m_HeroMgr.CanUpgradeHero(hero.id) ? (AnalysisInTranslate.GetTableInTranslate(ChooseHeroConst.CanLevelUp), _good) : ("", Color.White);
    }

    /// <summary>The number counts the hero's things; he himself and the level that he could have are not among them.</summary>
    private static void ShowBadges(int hero, Node cell)
    {
        int all = CountOf((Windows.ChooseHero, hero.ToString())), isNew = CountOf(ChooseHeroMgr.BadgeOf(hero, ChooseHeroMgr.HeroNew));
        int things = all - isNew - CountOf(ChooseHeroMgr.BadgeOf(hero, ChooseHeroMgr.Upgrade));
        NewMark.Show(cell, isNew > 0);
        cell.Need("img_Red").Active = things > 0;
        cell.Need<Text>("img_Red/txt_Red").text = things.ToString();
    }

    private static int CountOf(BadgePath badge)
    {
        Hub.redPointMgr.TryGetRedPointNum(badge, out int count);
        return count;
    }
}
