/*
 * Paints the rows of the market's two lists, one method for a task and one for an offer. The page
 * passes the cell, its record and the action that sends the request. Both methods give their items
 * to ShowItems, which fits the number of item cells to the list and, for a price, takes the
 * coloured count from Need. No state is kept here, so a row is as fresh as its last call.
 */
using CsMsg;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The rows of the market.</summary>
internal static class MarketCells
{
    private const int TimesLeft = 91500304;
    private const int LimitUsedUp = 2308, ItemsLacking = 1302;
    private const string Short = "#ff7a70", Enough = "#7fea9b";

    public static void ShowTask(Node cell, ExchangeTaskInfo task, Action claim)
    {
        ShowItems(cell.Need("ctrl_Hor"), task.awardList, isCost: false);
        cell.Need<Text>("ctrl_TaskInfo/txt_Name").text = task.Name;
        cell.Need<Text>("ctrl_TaskInfo/txt_Des").text = $"{task.rateAt}/{task.rate}";
        cell.Need<Slider>("ctrl_TaskInfo/bar").Value = (float)task.rateAt / task.rate;
        cell.Need("ready").Active = task.state == TaskGoal.Done;
        cell.Need("end").Active = task.state == TaskGoal.Claimed;
        TaskCell.SetButton(cell, "btn_Get", task.state == TaskGoal.Done ? claim : null);
        TaskCell.SetButton(cell, "btn_Go", task is { state: TaskGoal.Open, Where: not EJump.None } ? () => LobbyJump.Go(task.Where, Windows.CommonActivity) : null);
    }

    public static void ShowOffer(Node cell, ExchangeInfo offer, Action exchange)
    {
        ShowItems(cell.Need("ctrl_Hor/cost"), offer.costList, isCost: true);
        ShowItems(cell.Need("ctrl_Hor/get"), offer.getList, isCost: false);
        // With a limit of 5 and 2 used the text is 3/5; at or over the limit it is a red 0.
        int left = Math.Max(0, offer.timeLimit - offer.time);
        string count = left == 0 ? $"<color={Short}>0</color>/{offer.timeLimit}" : $"{left}/{offer.timeLimit}";
        cell.Need<Text>("txt_ExchangeNum").text = AnalysisInTranslate.GetTableInTranslate2(TimesLeft, [count]);
        IButton button = cell.Need<IButton>("btn_Get");
        AnalysisInTranslate.SetButtonSprite(button, offer.CanExchange ? ButtonColors.Green : ButtonColors.Grey);
        // The offer is checked again at the click. When the limit is used up, that is named even
        // if items lack too.
        button.onClick.SetListener(() =>
        {
            if (offer.CanExchange) exchange();
            else ErrCodeMgr.CodeIsTrue(offer.IsLeft ? ItemsLacking : LimitUsedUp);
        });
    }

    /// <summary>The row's first cell is copied for further items.</summary>
    private static void ShowItems(Node row, IReadOnlyList<Ibag> items, bool isCost)
    {
        // Runs to the larger count: with 2 items and 4 cells the last two are hidden, with 3 items
        // and 1 cell two are copied. A row therefore needs one cell to copy from.
        for (int i = 0; i < Math.Max(items.Count, row.Children.Count); i++)
        {
            Node cell = i < row.Children.Count ? row.Children[i] : row.Children[0].Copy(row);
            cell.Active = i < items.Count;
            if (!cell.Active) continue;
            // A price passes 0 as its number, because txt_Need shows what is held and needed.
            RewardChest.ShowItem(cell.Find("item_prop"), items[i].Id, isCost ? 0 : items[i].Num);
            cell.Need<Text>("txt_Need").text = isCost ? Need(items[i]) : "";
        }
    }

    private static string Need(Ibag cost)
    {
        int held = Hub.BagMgr.GetItemNumByID(cost.Id);
        return $"<color={(held < cost.Num ? Short : Enough)}>{held}</color>/{cost.Num}";
    }
}
