using Valley.Engine;

namespace Valley.Client;

/// <summary>What can be done with another player; opens beside his picture.</summary>
[UIWidget((int)WidgetEnum.FriendOption, "WidgetWindows/UIWidget_Friend/UIWidget_FriendOption")]
public sealed class UIWidget_FriendOption(string path) : WidgetWindow(path)
{
    /// <summary>Smaller ids are not people.</summary>
    private const int FirstPlayer = 1000;

    private const int HasNoCard = 1812;
    private const float ClosingSeconds = 0.2f;

    [TransformPath("btn_Close")] private readonly IButton btn_Close = null!;
    [TransformPath("ctrl_Option")] private readonly Node ctrl_Option = null!;
    [TransformPath("ctrl_Option/btn_Check")] private readonly IButton btn_Check = null!;
    [TransformPath("ctrl_Option/btn_Delete")] private readonly IButton btn_Delete = null!;
    [TransformPath("ctrl_Option/btn_Add")] private readonly IButton btn_Add = null!;

    private FriendOptionInfo? info;

    private static FriendMgr m_Mgr => GameDataManager.Inst.UserData!.FriendMgr;

    public override void Init()
    {
        btn_Close.onClick.AddListener(PopOut);
        btn_Check.onClick.AddListener(Check);
        btn_Delete.onClick.AddListener(() =>
        {
            m_Mgr.ReqDeleteFriend(info!.uid);
            PopOut();
        });
        btn_Add.onClick.AddListener(() =>
        {
            m_Mgr.ReqAddFriend(info!.uid, info.eFriendFrom, isShowTip: true);
            Hide();
        });
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not FriendOptionInfo shown) return;
        info = shown;
        base.Show(data, ok, cancel);
        btn_Check.Node.Active = shown.optionType.HasFlag(EOptionType.Check);
        btn_Delete.Node.Active = shown.optionType.HasFlag(EOptionType.Delete);
        btn_Add.Node.Active = shown.optionType.HasFlag(EOptionType.Add);
        ctrl_Option.Position = shown.target.Position;
        UIWindowEffect.ShowWindow_Scale(ctrl_Option, PopSeconds);
    }

    private void Check()
    {
        if (info!.uid >= FirstPlayer) UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.UserInfo)?.Show(info.uid);
        else Popups.Toast(HasNoCard);
        Hide();
    }

    private void PopOut() => UIWindowEffect.HideWindow_Scale(ctrl_Option, ClosingSeconds, Hide);
}
