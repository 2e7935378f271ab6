using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

[UIWidget((int)WidgetEnum.ActivityPic, "WidgetWindows/UIWidget_ActivityPic/UIWidget_ActivityPic")]
public sealed class UIWidget_ActivityPic(string path) : WidgetWindow(path)
{
    private const int FallbackPicture = 30405011;

    [TransformPath("scrim")] private readonly IButton scrim = null!;
    [TransformPath("Info")] private readonly Image info = null!;
    [TransformPath("Info")] private readonly IButton jump_but = null!;
    [TransformPath("Info/Close_but")] private readonly IButton close_but = null!;
    [TransformPath("Info/caption")] private readonly Node caption = null!;
    [TransformPath("Info/caption/txt_Name")] private readonly Text txt_Name = null!;
    [TransformPath("Toggle")] private readonly Toggle ison = null!;

    private ActivityPic? poster;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    public override void Init()
    {
        base.Init();
        scrim.onClick.AddListener(Close);
        close_but.onClick.AddListener(Close);
        jump_but.onClick.AddListener(Jump);
    }

    /// <param name="data">The poster.</param>
    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not ActivityPic next || (IsOpen && next == poster)) return;
        poster = next;
        info.Sprite = AnalysisInTranslate.GetResourceObj(next.picUrl) as Sprite ?? AnalysisInTranslate.GetResourceObj(FallbackPicture) as Sprite;
        ClientActivity? activity = Hub.activityMgr.GetActivityList().Find(open => open.id == next.activityID);
        caption.Active = activity is not null;
        txt_Name.text = activity?.Name ?? "";
        ison.IsOn = false;
        UIWindowEffect.ShowWindow_Scale(info.Node, PopSeconds);
        base.Show(data, ok, cancel);
    }

    private void Close() => Hub.activityPicMgr.Close(poster!, ison.IsOn);

    /// <summary>The window of events closes the main scene, and that the poster.</summary>
    private void Jump()
    {
        if (poster!.activityID is { } activity && Hub.activityMgr.OpenUIByActivityID(activity)) Close();
    }
}
