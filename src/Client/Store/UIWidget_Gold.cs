/*
 * Shows gold and diamonds in a bar and leads to the store page for either when pressed. Init binds
 * the buttons and listens for changes, ShowMoney reads both sums afresh from the user info, and
 * Show sets the bar's place each time. FollowMode and EndMode are partial hooks for Show and Hide:
 * where no body is given, their calls vanish.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The player's money, above most windows of the lobby. A press leads to where there is more.</summary>
[UIWidget(WidgetEnum.Gold, "WidgetWindows/UIWidget_Gold/UIWidget_Gold")]
public sealed partial class UIWidget_Gold(string path) : WidgetWindow(path)
{
    private const float FromRight = 100, FromTop = 11;

    [TransformPath("ctrl_Main/Group")] private readonly Rect _goldGroup = null!;
    [TransformPath("ctrl_Main/Group/gold_Button")] private readonly IButton _goldButton = null!;
    [TransformPath("ctrl_Main/Group/diamond_Button")] private readonly IButton _diamondButton = null!;
    [TransformPath("ctrl_Main/Group/gold_Button/money_num")] private readonly Text _goldText = null!;
    [TransformPath("ctrl_Main/Group/diamond_Button/money_num")] private readonly Text _diamondText = null!;
    [TransformPath("Anim/animMove")] private readonly VqMovementAnimator _moveAnimator = null!;

    public override void Init()
    {
        base.Init();
        _goldButton.onClick.AddListener(() => Hub.StoreMgrData.GoTo(StoreMgr.StoreType.CoinGift));
        _diamondButton.onClick.AddListener(() => Hub.StoreMgrData.GoTo(StoreMgr.StoreType.DiamondGift));
        Hub.MoneyChanged.AddListener(() =>
        {
            // A sum that has grown would tell what the wheel still turns for.
            if (!Hub.obtainMgr.IsWaiting) ShowMoney();
        });
        // Catches up on the changes held back above while IsWaiting was true.
        Hub.obtainMgr.WaitOver.AddListener(ShowMoney);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        base.Show(data, ok, cancel);
        ShowMoney();
        // A float in data shifts the bar further left: 40 gives X = -140, Y = -11. Anything else,
        // even an int, counts as 0.
        _goldGroup.AnchoredPosition = new Vector2(-FromRight - (data as float? ?? 0), -FromTop);
        // Comes after the place is set, so that a mode can change it.
        FollowMode();
        _moveAnimator.Play();
    }

    public override void Hide()
    {
        base.Hide();
        EndMode();
    }

    private void ShowMoney()
    {
        _goldText.text = Hub.mUserInfo.Gold.ToString("N0");
        _diamondText.text = Hub.mUserInfo.Diamond.ToString("N0");
    }

    /// <summary>Only modules want the bar in another place.</summary>
    partial void FollowMode();

    partial void EndMode();
}
