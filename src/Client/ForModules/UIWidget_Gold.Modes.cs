/*
 * Places the gold group as the shared manager's mode asks, and at the end sets that manager back
 * to diamonds and gold at the upper right.
 */
using System.Numerics;
using Valley.Engine;
using static Valley.Client.GoldDatedMgr;

namespace Valley.Client;

public sealed partial class UIWidget_Gold
{
    [TransformPath("ctrl_Main/Group/money_Button")] private readonly IButton _moneyButton = null!;

    partial void FollowMode()
    {
        (Vector2 anchor, Vector2 place) = Hub.uIWidgetGolDatedMgr.goldTypePoint switch
        {
            GoldTypePoint.leftTop => (new Vector2(0, 1), new Vector2(36, -14)),
            GoldTypePoint.middle => (new Vector2(0.5f), Vector2.Zero),
            _ => (Vector2.One, _goldGroup.AnchoredPosition),
        };
        // Anchor and pivot are the same point, so the place counts from there: leftTop lies 36
        // right of and 14 below the upper left corner. Other points keep the present offset.
        _goldGroup.AnchorMin = _goldGroup.AnchorMax = _goldGroup.Pivot = anchor;
        _goldGroup.AnchoredPosition = place;
        if (Hub.uIWidgetGolDatedMgr.goldTypeShows.Contains(GoldTypeShow.Activitymoney)) _moneyButton.Node.Active = true;
    }

    partial void EndMode() => Hub.uIWidgetGolDatedMgr.SetGoldMode([GoldTypeShow.Diamond, GoldTypeShow.Gold], GoldTypePoint.rightTop);
}
