using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>One hero: he stands in the middle, and beside him a page with his numbers, looks or emotes.</summary>
[UIAttribute(Windows.ChooseHero, "Windows/ChooseHero/Window_ChooseHero")]
public sealed partial class Window_ChooseHero(string path) : LobbyWindow(path, showsMoney: true)
{
    private static readonly Color _chosenTab = Color.White, _otherTab = Color.FromRgb(0xC3CEF5);

    private readonly Dictionary<ChooseHeroEnum, HeroPage> _pages = [];

    [TransformPath("btn_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("light")] private readonly Image _light = null!;
    [TransformPath("ctrl_Main")] private readonly Node _main = null!;
    [TransformPath("ctrl_Main/ctrl_HeroName/img_Occupation")] private readonly Image _occupationImage = null!;
    [TransformPath("ctrl_Main/ctrl_HeroName/txt_Occupation")] private readonly Text _occupationText = null!;
    [TransformPath("ctrl_Main/ctrl_HeroName/txt_Name")] private readonly Text _nameText = null!;
    [TransformPath("ctrl_Main/ctrl_HeroName/img_Grade")] private readonly Image _gradeImage = null!;
    [TransformPath("ctrl_Main/ctrl_HeroName/txt_Grade")] private readonly Text _gradeText = null!;
    [TransformPath("ctrl_Main/ctrl_Des/list_Des/ViewPort/Content")] private readonly Text _contentText = null!;
    [TransformPath("ctrl_subwindow/table/btn_Attr")] private readonly IButton _attributesButton = null!;
    [TransformPath("ctrl_subwindow/table/btn_Skin")] private readonly IButton _skinButton = null!;
    [TransformPath("ctrl_subwindow/table/btn_Conversation")] private readonly IButton _conversationButton = null!;

    /// <summary>The pages.</summary>
    public enum ChooseHeroEnum
    {
        Attr = 0,
        Conversation = 1,
        Skin = 2,
    }

    private static ChooseHeroMgr m_HeroMgr => Hub.ChooseHeroData;

    private ChooseHeroEnum CurType
    {
        get => (ChooseHeroEnum)m_HeroMgr.selectType;
        set => m_HeroMgr.selectType = (int)value;
    }

    public override void Init()
    {
        base.Init();
        _closeButton.onClick.AddListener(BackTrack);
        _pages[ChooseHeroEnum.Attr] = new Subwindow_HeroAttr(Transform.Need("ctrl_subwindow/subwindow_Attr"), this);
        _pages[ChooseHeroEnum.Skin] = new Subwindow_Skin(Transform.Need("ctrl_subwindow/subwindow_Skin"), this);
        _pages[ChooseHeroEnum.Conversation] = new Subwindow_Conversation(Transform.Need("ctrl_subwindow/subwindow_Conversation"), this);
        foreach ((ChooseHeroEnum type, HeroPage page) in _pages)
        {
            page.Init();
            page.Close();
            TabOf(type).onClick.AddListener(() => OnOpenSubWindow(type));
        }
        InitStage();
        Follow(m_HeroMgr.HeroGained, Refresh);
        Follow(m_HeroMgr.HeroTrialChanged, Refresh);
        Follow(m_HeroMgr.SkinChosen, ShowName);
        Follow(m_HeroMgr.HeroChosen, ShowName);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        UpdateUI();
        OnOpenSubWindow(CurType);
    }

    public override void Close()
    {
        ClosePages();
        ClearStage();
        base.Close();
    }

    /// <summary>The list of heroes stays where it was.</summary>
    public override void BackTrack()
    {
        m_HeroMgr.isJump = false;
        base.BackTrack();
    }

    public void ShowSkins() => OnOpenSubWindow(ChooseHeroEnum.Skin);

    /// <summary>Counts the new things on the tabs.</summary>
    public void UpdateRed()
    {
        ShowNew(_skinButton, ChooseHeroMgr.HeroSkinNew, ChooseHeroMgr.HeroTowerNew);
        ShowNew(_conversationButton, ChooseHeroMgr.HeroVoiceNew, ChooseHeroMgr.HeroPhizNew);
    }

    private static void ShowNew(IButton tab, params string[] leaves)
    {
        int count = leaves.Sum(leaf => Hub.redPointMgr.GetRedPointNum(ChooseHeroMgr.BadgeOf(m_HeroMgr.selectID, leaf)));
        tab.Node.Need("img_New").Active = count > 0;
        tab.Need<Text>("img_New/txt_New").text = count.ToString();
    }

    private void Refresh()
    {
        UpdateUI();
        OnOpenSubWindow(CurType);
    }

    private void OnOpenSubWindow(ChooseHeroEnum type)
    {
        ClosePages();
        CurType = type;
        _pages[type].Open(null);
        foreach (ChooseHeroEnum other in _pages.Keys) ShowTab(TabOf(other), other == type);
    }

    /// <summary>Each closes only once: it forgets then what the player has seen.</summary>
    private void ClosePages()
    {
        foreach (HeroPage page in _pages.Values.Where(page => !page.IsClose)) page.Close();
    }

    private IButton TabOf(ChooseHeroEnum type) => type switch
    {
        ChooseHeroEnum.Attr => _attributesButton,
        ChooseHeroEnum.Skin => _skinButton,
        _ => _conversationButton,
    };

    private static void ShowTab(IButton tab, bool isChosen)
    {
        tab.Node.Need("img_Tab").Active = isChosen;
        tab.Need<Text>("Text").Color = isChosen ? _chosenTab : _otherTab;
    }

    private void UpdateUI()
    {
        int hero = m_HeroMgr.selectID;
        HeroClientInfo info = m_HeroMgr.GetHeroInfoByID(hero);
        ShowName();
        _gradeImage.Sprite = info.GradePicture;
        _gradeText.text = $"{AnalysisInTranslate.GetTableInTranslate(ChooseHeroConst.Mastery)} {info.GetProficiencyLevel()}";
        _occupationImage.Sprite = m_HeroMgr.OccupationIcon(hero);
        _occupationText.text = m_HeroMgr.GetHeroOccupationName(hero);
        _occupationText.Color = Color.Lerp(m_HeroMgr.OccupationColor(hero), Color.White, 0.35f);
        _light.Color = m_HeroMgr.OccupationColor(hero).WithAlpha(_light.Color.A);
        _contentText.text = m_HeroMgr.GetHeroDes(hero);
        _contentText.Rect.AnchoredPosition = _contentText.Rect.AnchoredPosition with { Y = 0 };
        UpdateRed();
    }

    private void ShowName() => _nameText.text = AnalysisInTranslate.GetTableInTranslate(m_HeroMgr.GetCurHeroName(m_HeroMgr.selectID));
}
