using System.Collections;
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Points at one thing after another, with a word about each.</summary>
[UIWidget((int)WidgetEnum.NewPlayerGuide, "WidgetWindows/UIWidget_NewPlayerGuide/UIWidget_NewPlayerGuide")]
public sealed class UIWidget_NewPlayerGuide(string path) : WidgetWindow(path)
{
    /// <summary>Where the word stands, by its number in the table: shares of the screen's width and height.</summary>
    private static readonly Vector2[] places =
        [new(0.5f, 1), new(0.5f, 0), new(0, 0.5f), new(1, 0.5f), new(0, 1), new(0, 0), new(1, 1), new(1, 0), new(0.5f, 0.5f)];

    [TransformPath("GuideTran")] private readonly NewGuidePlayerMask mask = null!;
    [TransformPath("GuideTran")] private readonly EventPermeate overlay = null!;
    [TransformPath("GuideTran/step1")] private readonly Node step = null!;
    [TransformPath("GuideTran/step1/HoleIcon")] private readonly Image holeIcon = null!;
    [TransformPath("GuideTran/step1/MessageBox")] private readonly Rect messageBox = null!;
    [TransformPath("GuideTran/step1/MessageBox/Text")] private readonly Text message = null!;

    private GuideStateData state = new();
    private List<Playerguide> steps = [];

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    public override void Init()
    {
        overlay.OnClick = OnGuideStateEnd;
        Hub.NewPlayerGuideMgr.Data.AddListener("OpenNewPlayerGuide", value => Show(value), false);
        Hub.netManager.Data.AddListener("ChangeGameNowState", _ => Hide(), false);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not GuideStateData asked) return;
        state = asked;
        steps = NewPlayerGuideMgr.GetGuideTableData(state);
        GoOn();
    }

    private void GoOn()
    {
        state.GuideState++;
        state.IsComplete = state.GuideState >= steps.Count;
        NewPlayerGuideMgr.Keep(state);
        if (state.IsComplete) Hide();
        else IEnumeratorTool.StartRoutine(ShowStep(steps[state.GuideState]));
    }

    private IEnumerator ShowStep(Playerguide row)
    {
        step.Active = false;
        yield return Wait.Seconds(row.delayTime);
        Node? target = row.bHole == 1 ? NewPlayerGuideMgr.FindTarget(row) : null;
        base.Show(null);
        step.Active = true;
        overlay.TriggerGameObject = target?.GetAll<IButton>().FirstOrDefault()?.Node;
        Area hole = mask.SetMask(target?.Rect);
        overlay.Hole = target is null ? null : hole;
        ShowHole(hole, row.HoleIcon, target is not null);
        ShowMessage(row);
    }

    private void ShowHole(Area hole, int picture, bool isShown)
    {
        holeIcon.Node.Active = isShown;
        holeIcon.Rect.AnchoredPosition = hole.Min + hole.Size / 2;
        holeIcon.Rect.SizeDelta = hole.Size;
        if (picture != 0) holeIcon.Sprite = AnalysisInTranslate.GetResourceObj(picture) as Sprite;
    }

    private void ShowMessage(Playerguide row)
    {
        messageBox.Node.Active = row.bHint == 1;
        AnalysisInTranslate.SetText(message, row.HintTip);
        messageBox.AnchorMin = messageBox.AnchorMax = messageBox.Pivot = places[Math.Clamp(row.HintPos, 0, places.Length - 1)];
        messageBox.AnchoredPosition = Vector2.Zero;
    }

    private void OnGuideStateEnd()
    {
        BDebug.Log("进行下一步", LogType.UI);
        GoOn();
    }
}
