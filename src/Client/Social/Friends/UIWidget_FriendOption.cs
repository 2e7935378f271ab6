/*
 * Offers to look at, delete or add the player it is shown for. Show stores the FriendOptionInfo,
 * switches the buttons by its flags and places the menu beside the target; the buttons then read
 * the stored info. Each choice calls the manager or opens the player's card, and then closes the
 * menu.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>What can be done with another player; opens beside his picture.</summary>
[UIWidget(WidgetEnum.FriendOption, "WidgetWindows/UIWidget_Friend/UIWidget_FriendOption")]
public sealed class UIWidget_FriendOption(string path) : WidgetWindow(path)
{
    /// <summary>Smaller ids are not people.</summary>
    private const int FirstPlayer = 1000;

    private const int HasNoCard = 1812;
    private const float ClosingSeconds = 0.2f, Margin = 24;

    [TransformPath("btn_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("ctrl_Option")] private readonly Node _option = null!;
    [TransformPath("beak")] private readonly Node _beak = null!;
    [TransformPath("ctrl_Option/btn_Check")] private readonly IButton _checkButton = null!;
    [TransformPath("ctrl_Option/btn_Delete")] private readonly IButton _deleteButton = null!;
    [TransformPath("ctrl_Option/btn_Add")] private readonly IButton _addButton = null!;

    /// <summary>
    /// Null until the first Show. The buttons rely on it being set, as they can be clicked only
    /// once the menu is shown.
    /// </summary>
    private FriendOptionInfo? _info;

    private static FriendMgr m_Mgr => Hub.FriendMgr;

    public override void Init()
    {
        _closeButton.onClick.AddListener(PopOut);
        _checkButton.onClick.AddListener(Check);
        _deleteButton.onClick.AddListener(() =>
        {
            // Just the request is sent; the friend leaves the list when the server's push arrives.
            m_Mgr.ReqDeleteFriend(_info!.uid);
            PopOut();
        });
        _addButton.onClick.AddListener(() =>
        {
            // The origin comes from whoever opened the menu; OpenFriendOption passes None.
            m_Mgr.ReqAddFriend(_info!.uid, _info.eFriendFrom, isShowTip: true);
            Hide();
        });
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // Data of another type is ignored before anything changes, so the menu does not open and
        // the former info stays.
        if (data is not FriendOptionInfo shown) return;
        _info = shown;
        base.Show(data, ok, cancel);
        // The flags combine: Check with Delete is 3, which shows these two buttons and hides Add.
        _checkButton.Node.Active = shown.optionType.HasFlag(EOptionType.Check);
        _deleteButton.Node.Active = shown.optionType.HasFlag(EOptionType.Delete);
        _addButton.Node.Active = shown.optionType.HasFlag(EOptionType.Add);
        // Half the target's height goes in along with its position, so that the menu can be set
        // off from the picture's edge and not from its middle.
        Callout.Place(_option.Rect!, _beak, shown.target.Position, shown.target.Rect!.Height / 2, Margin);
        UIWindowEffect.ShowWindow_Scale(_option);
    }

    private void Check()
    {
        // Number 1000 is the first with a card; 999 gets a message instead.
        if (_info!.uid >= FirstPlayer) UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.UserInfo)?.Show(_info.uid);
        else Popups.Toast(HasNoCard);
        Hide();
    }

    /// <summary>
    /// Hide runs when the closing effect is over, after 0.2 seconds; Check and Add hide the menu
    /// without it.
    /// </summary>
    private void PopOut() => UIWindowEffect.HideWindow_Scale(_option, ClosingSeconds, Hide);
}
