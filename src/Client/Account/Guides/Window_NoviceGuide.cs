using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The lessons. Each is a battle that needs no server.</summary>
[UI(Windows.NoviceGuide, "Windows/NoviceGuide/Window_NoviceGuide")]
public sealed class Window_NoviceGuide(string path) : LobbyWindow(path)
{
    private const int Title = 1902000130;

    [TransformPath("PageList")] private readonly IPageList _pageList = null!;
    [TransformPath("name")] private readonly Text _name = null!;
    [TransformPath("close")] private readonly IButton _close = null!;
    [TransformPath("Ani")] private readonly VqAnimatorTotalCommander _animator = null!;

    private readonly List<NoviceGuideInfo> _lessons = NoviceGuideMgr.Infos();

    public override void Init()
    {
        base.Init();
        _close.onClick.AddListener(BackTrack);
    }

    public override void Open(WindowData? data)
    {
        AnalysisInTranslate.SetText(_name, Title);
        base.Open(data);
        _pageList.Data(_lessons.Count, NoviceGuideMgr.itemUrl, ShowLesson);
        _pageList.UpdateList();
        _animator.PlayAll();
    }

    private void ShowLesson(int row, Node cell)
    {
        NoviceGuideInfo lesson = _lessons[row];
        AnalysisInTranslate.SetText(cell.Find<Text>("data/name/text"), lesson.name);
        AnalysisInTranslate.SetText(cell.Find<Text>("data/des"), lesson.description);
        cell.Need<Image>("data/logo").Sprite = AnalysisInTranslate.GetResourceObj(lesson.img) as Sprite;
        cell.Need<Image>("data/hero").Sprite = Hub.ChooseHeroData.HeroFigure(Hub.ChooseHeroData.m_HeroID);
        cell.Need<IButton>().onClick.SetListener(() =>
        {
            UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleLoad)?.Show(new BattleLoadData(EBattleMode.ENoviceGuide, lesson.basemap));
            Close();
        });
    }
}
