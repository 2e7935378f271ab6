/*
 * Shows one poster of ActivityPicMgr at a time. The manager calls Show with the next poster, and
 * _poster holds it for the buttons and the toggle, which therefore need a Show before them.
 * Closing goes back through the manager, which drops the poster and then either shows the next one
 * here or hides the widget.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

[UIWidget(WidgetEnum.ActivityPic, "WidgetWindows/UIWidget_ActivityPic/UIWidget_ActivityPic")]
public sealed class UIWidget_ActivityPic(string path) : WidgetWindow(path)
{
    private const int FallbackPicture = 30405011;

    [TransformPath("scrim")] private readonly IButton _scrim = null!;
    [TransformPath("Info")] private readonly Image _info = null!;
    [TransformPath("Info")] private readonly IButton _jumpButton = null!;
    [TransformPath("Info/Close_but")] private readonly IButton _closeButton = null!;
    [TransformPath("Info/caption")] private readonly Node _caption = null!;
    [TransformPath("Info/caption/txt_Name")] private readonly Text _nameText = null!;
    [TransformPath("Toggle")] private readonly Toggle _putOffToggle = null!;

    private ActivityPic? _poster;

    public override void Init()
    {
        base.Init();
        _scrim.onClick.AddListener(Close);
        _closeButton.onClick.AddListener(Close);
        _jumpButton.onClick.AddListener(Jump);
        _putOffToggle.ValueChanged.AddListener(isOn => ActivityPicMgr.PutOff(_poster!, isOn));
    }

    /// <param name="data">The poster.</param>
    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // The manager calls again at each change of state; the same poster, compared by value,
        // must not replay the effect or reset the toggle.
        if (data is not ActivityPic next || (IsOpen && next == _poster)) return;
        _poster = next;
        _info.Sprite = AnalysisInTranslate.GetResourceObj(next.picUrl) as Sprite ?? AnalysisInTranslate.GetResourceObj(FallbackPicture) as Sprite;
        ClientActivity? activity = Hub.activityMgr.GetActivityList().Find(open => open.id == next.activityID);
        _caption.Active = activity is not null;
        _nameText.text = activity?.Name ?? "";
        // A new poster starts as not put off. Should this raise ValueChanged, PutOff looks for the
        // negative id, which a poster still to be seen does not have.
        _putOffToggle.IsOn = false;
        UIWindowEffect.ShowWindow_Scale(_info.Node);
        base.Show(data, ok, cancel);
    }

    private void Close() => Hub.activityPicMgr.Close(_poster!);

    /// <summary>The window of events closes the main scene, and that the poster.</summary>
    private void Jump()
    {
        // The poster stays when it names no activity or the activity does not open.
        if (_poster!.activityID is { } activity && Hub.activityMgr.OpenUIByActivityID(activity)) Close();
    }
}
