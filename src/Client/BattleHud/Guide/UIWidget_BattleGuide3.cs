using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A picture over the whole screen; a press anywhere goes on.</summary>
[UIWidget(WidgetEnum.BattleGuide3, Path)]
public sealed class UIWidget_BattleGuide3(string path) : WidgetWindow(path)
{
    public const string Path = "MobaBattle/Windows/UIWidget_BattleGuide3";

    /// <summary>Whoever was just tapping something else must not miss the picture.</summary>
    private const float LockTime = 0.5f;

    [TransformPath("bg")] private readonly IButton _maskButton = null!;
    [TransformPath("image")] private readonly Image _iconImage = null!;
    private bool _canClick;

    public Signal OnClickSignal { get; } = new();

    public override void Init()
    {
        base.Init();
        _maskButton.onClick.AddListener(() =>
        {
            if (_canClick) OnClickSignal.Dispatch();
        });
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is Novice step) _iconImage.Sprite = AnalysisInTranslate.GetResourceObj(step.PictureFrameID) as Sprite;
        _canClick = false;
        // The battle stands still meanwhile.
        TimerTween.AddTimer(LockTime, () => _canClick = true).InRealTime();
        base.Show(data, ok, cancel);
    }
}
