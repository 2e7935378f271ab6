/*
 * Lists the rows of the Trainingcamp table as lessons and starts the pressed one by handing its
 * map to the battle loading widget in novice mode. Opening the window closes the main scene, and
 * starting a lesson closes this window.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The lessons. Each is a battle that needs no server.</summary>
[UI((int)Windows.NoviceGuide, "Windows/NoviceGuide/Window_NoviceGuide")]
public sealed class Window_NoviceGuide(string path) : AWindow(path)
{
    private const string itemUrl = "Windows/NoviceGuide/item";
    private const int Title = 1902000130;

    [TransformPath("PageList")] private readonly IPageList pageList = null!;
    [TransformPath("name")] private readonly Text name = null!;
    [TransformPath("close")] private readonly IButton close = null!;
    [TransformPath("Ani")] private readonly VqAnimatorTotalCommander ani = null!;

    /// <summary>
    /// Read once, when the window object is made; the rows of the list are indexes into it.
    /// </summary>
    private readonly List<Trainingcamp> lessons = SqliteHelper.DB.GetTable<Trainingcamp>();

    public override void Init()
    {
        base.Init();
        close.onClick.AddListener(BackTrack);
    }

    public override void Open(WindowData? data)
    {
        // Closing the main scene also switches its camera off and hides the money widget.
        UIManager.Inst.CloseWindow(Windows.Main);
        AnalysisInTranslate.SetText(name, Title);
        base.Open(data);
        pageList.Data(lessons.Count, itemUrl, ShowLesson);
        pageList.UpdateList();
        ani.PlayAll();
    }

    private void ShowLesson(int row, Node cell)
    {
        Trainingcamp lesson = lessons[row];
        AnalysisInTranslate.SetText(cell.Find<Text>("data/name/text"), lesson.Campname);
        AnalysisInTranslate.SetText(cell.Find<Text>("data/des"), lesson.Campdescription);
        cell.Find<Image>("data/logo")!.Sprite = AnalysisInTranslate.GetResourceObj(lesson.Bgimage) as Sprite;
        IComponentOnClick click = cell.Get<IButton>()!.onClick;
        // The list may fill the same cell again. Without clearing, one press would also start the
        // lessons it showed earlier.
        click.RemoveAllListeners();
        click.AddListener(() =>
        {
            UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.BattleLoad)?.Show(new BattleLoadData(EBattleMode.ENoviceGuide, lesson.Trainingmap));
            Close();
        });
    }
}
