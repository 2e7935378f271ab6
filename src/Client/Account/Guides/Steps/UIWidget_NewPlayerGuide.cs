using System.Collections;
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Points at one thing after another, with a word about each.</summary>
[UIWidget(WidgetEnum.NewPlayerGuide, "WidgetWindows/UIWidget_NewPlayerGuide/UIWidget_NewPlayerGuide")]
public sealed class UIWidget_NewPlayerGuide(string path) : WidgetWindow(path)
{
    /// <summary>Where the word stands, by its number in the table: shares of the screen's width and height.</summary>
    private static readonly Vector2[] _places =
        [new(0.5f, 1), new(0.5f, 0), new(0, 0.5f), new(1, 0.5f), new(0, 1), new(0, 0), new(1, 1), new(1, 0), new(0.5f, 0.5f)];

    /// <summary>From the word to the hole, with room for the beak.</summary>
    private const float Gap = 40;

    [TransformPath("GuideTran")] private readonly NewGuidePlayerMask _mask = null!;
    [TransformPath("GuideTran")] private readonly EventPermeate _overlay = null!;
    [TransformPath("GuideTran/step1")] private readonly Node _step = null!;
    [TransformPath("GuideTran/step1/HoleIcon")] private readonly Image _holeIcon = null!;
    [TransformPath("GuideTran/step1/MessageBox")] private readonly Rect _messageBox = null!;
    [TransformPath("GuideTran/step1/beak")] private readonly Node _beak = null!;
    [TransformPath("GuideTran/step1/MessageBox/Text")] private readonly Text _message = null!;

    private GuideStateData _state = new();
    private bool _isRunning;
    private List<Playerguide> _steps = [];

    public override void Init()
    {
        _overlay.OnClick = OnGuideStateEnd;
        Hub.NewPlayerGuideMgr.GuideBegun.AddListener(state => Show(state));
        Hub.MainSceneMgr.MainSceneOpened.AddListener(() =>
        {
            if (!_isRunning) Hub.NewPlayerGuideMgr.GoOn();
        });
        Hub.netManager.StateChanged.AddListener(Hide);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not GuideStateData asked) return;
        (_state, _isRunning) = (asked, true);
        _steps = NewPlayerGuideMgr.GetGuideTableData(_state);
        GoOn();
    }

    public override void Hide()
    {
        _isRunning = false;
        base.Hide();
    }

    private void GoOn()
    {
        _state.GuideState++;
        _state.IsComplete = _state.GuideState >= _steps.Count;
        NewPlayerGuideMgr.Keep(_state);
        if (_state.IsComplete) Hide();
        else IEnumeratorTool.StartRoutine(ShowStep(_steps[_state.GuideState]));
    }

    private IEnumerator ShowStep(Playerguide row)
    {
        _step.Active = false;
        yield return Wait.Seconds(row.delayTime);
        Node? target = row.bHole == 1 ? NewPlayerGuideMgr.FindTarget(row) : null;
        if (!_isRunning || Parking.IsParked(target))
        {
            PutOff();
            yield break;
        }
        // Above the money, too.
        Raise();
        base.Show(null);
        _step.Active = true;
        _overlay.TriggerGameObject = target?.GetAll<IButton>().FirstOrDefault()?.Node;
        Area hole = _mask.SetMask(target?.Rect);
        _overlay.Hole = target is null ? null : hole;
        ShowHole(hole, row.HoleIcon, target is not null);
        ShowMessage(row);
    }

    /// <summary>The player was quicker and is elsewhere: he is shown it when he comes back.</summary>
    private void PutOff()
    {
        _state.GuideState--;
        NewPlayerGuideMgr.Keep(_state);
        Hide();
    }

    private void ShowHole(Area hole, int picture, bool isShown)
    {
        _holeIcon.Node.Active = isShown;
        _holeIcon.Rect.AnchoredPosition = hole.Min + hole.Size / 2;
        _holeIcon.Rect.SizeDelta = hole.Size;
        if (picture != 0) _holeIcon.Sprite = AnalysisInTranslate.GetResourceObj(picture) as Sprite;
    }

    private void ShowMessage(Playerguide row)
    {
        _messageBox.Node.Active = row.bHint == 1;
        AnalysisInTranslate.SetText(_message, row.HintTip);
        _messageBox.AnchorMin = _messageBox.AnchorMax = _messageBox.Pivot = _places[Math.Clamp(row.HintPos, 0, _places.Length - 1)];
        _messageBox.AnchoredPosition = Vector2.Zero;
        _beak.Active = _messageBox.Node.Active && _holeIcon.Node.Active;
        if (!_beak.Active) return;
        // Up to the hole: at what lies between them the beak would point first.
        float way = _holeIcon.Node.LocalPosition.X - _messageBox.Node.LocalPosition.X - _messageBox.LocalArea.Center.X;
        float near = (_holeIcon.Rect.Width + _messageBox.Width) / 2 + Gap;
        _messageBox.AnchoredPosition = new Vector2(way - Math.Clamp(way, -near, near), 0);
        Callout.Point(_messageBox, _beak, _holeIcon.Node.Position);
    }

    private void OnGuideStateEnd()
    {
        BDebug.Log("进行下一步", LogType.UI);
        GoOn();
    }
}
