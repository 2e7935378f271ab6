using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The lessons. Each is a battle that needs no server.</summary>
[UI(Windows.NoviceGuide, "Windows/NoviceGuide/Window_NoviceGuide")]
public sealed class Window_NoviceGuide(string path) : LobbyWindow(path)
{
    private const int Title = 1902000130;
    private const string LessonCell = "Windows/NoviceGuide/Lesson";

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
        _pageList.Data(_lessons.Count, LessonCell, ShowLesson);
        _animator.PlayAll();
    }

    private void ShowLesson(int row, Node cell)
    {
        NoviceGuideInfo lesson = _lessons[row];
        AnalysisInTranslate.SetText(cell.Need<Text>("name"), lesson.name);
        AnalysisInTranslate.SetText(cell.Need<Text>("description"), lesson.description);
        cell.Need<Image>("picture").Sprite = AnalysisInTranslate.GetResourceObj(lesson.img) as Sprite;
        cell.Need<Image>("hero").Sprite = Hub.ChooseHeroData.HeroFigure(Hub.ChooseHeroData.m_HeroID);
        cell.Need<IButton>().onClick.SetListener(() =>
        {
            if (Hub.battleWay.Begin(new BattleLoadData(EBattleMode.ENoviceGuide, lesson.basemap))) Close();
        });
    }
}
