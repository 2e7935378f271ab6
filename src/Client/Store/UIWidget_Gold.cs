using System.Numerics;
using Valley.Engine;
using static Valley.Client.GoldDatedMgr;

namespace Valley.Client;

/// <summary>The player's money, above most windows of the lobby. A press leads to where there is more.</summary>
[UIWidget(WidgetEnum.Gold, "WidgetWindows/UIWidget_Gold/UIWidget_Gold")]
public sealed class UIWidget_Gold(string path) : WidgetWindow(path)
{
    [TransformPath("ctrl_Main/Group")] private readonly Rect _goldGroup = null!;
    [TransformPath("ctrl_Main/Group/gold_Button")] private readonly IButton _goldButton = null!;
    [TransformPath("ctrl_Main/Group/diamond_Button")] private readonly IButton _diamondButton = null!;
    [TransformPath("ctrl_Main/Group/money_Button")] private readonly IButton _moneyButton = null!;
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
        Hub.obtainMgr.WaitOver.AddListener(ShowMoney);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        base.Show(data, ok, cancel);
        ShowMoney();
        SetGold(Hub.uIWidgetGolDatedMgr.goldTypeShows, Hub.uIWidgetGolDatedMgr.goldTypePoint);
        _moveAnimator.Play();
    }

    public override void Hide()
    {
        base.Hide();
        Hub.uIWidgetGolDatedMgr.SetGoldMode([GoldTypeShow.Diamond, GoldTypeShow.Gold], GoldTypePoint.rightTop);
    }

    private void ShowMoney()
    {
        _goldText.text = Hub.mUserInfo.Gold.ToString("N0");
        _diamondText.text = Hub.mUserInfo.Diamond.ToString("N0");
    }

    private void SetGold(IReadOnlyList<GoldTypeShow> goldTypeShows, GoldTypePoint goldTypePoint)
    {
        (Vector2 anchor, Vector2 place) = goldTypePoint switch
        {
            GoldTypePoint.leftTop => (new Vector2(0, 1), new Vector2(36, -14)),
            GoldTypePoint.middle => (new Vector2(0.5f), Vector2.Zero),
            _ => (Vector2.One, new Vector2(-100 - Hub.uIWidgetGolDatedMgr.inset, -11)),
        };
        _goldGroup.AnchorMin = _goldGroup.AnchorMax = _goldGroup.Pivot = anchor;
        _goldGroup.AnchoredPosition = place;
        foreach (GoldTypeShow shown in goldTypeShows) ButtonOf(shown).Node.Active = true;
    }

    private IButton ButtonOf(GoldTypeShow shown) => shown switch
    {
        GoldTypeShow.Gold => _goldButton,
        GoldTypeShow.Diamond => _diamondButton,
        _ => _moneyButton,
    };
}
