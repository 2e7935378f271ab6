/*
 * Shows the seven pieces of the picture and the boxes earned by the number of days received.
 * OpenUI paints the tip, the bar, the pieces and the boxes from the record. Pieces and boxes share
 * one run of numbers and one reward list, so a click on either goes through Take, which sends the
 * number and, in the callback, paints the page again and updates the tabs.
 */
using CsMsg;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A picture in seven pieces. Under each lies the reward of a day, and boxes wait for those who have several.</summary>
public sealed class Subwindow_SignSeven(Node transform, Window_CommonActivity mainWindow) : ActivityPage<ClientSignSevenInfo>(transform, mainWindow)
{
    private const int RewardWaits = 91500121, DoneForToday = 91500123, AfterDays = 91500133, Day = 91500135;

    [TransformPath("ctrl_Area")] private readonly Node _area = null!;
    [TransformPath("txt_Tip")] private readonly Text _tipText = null!;
    [TransformPath("Slider")] private readonly Slider _slider = null!;
    [TransformPath("Slider/ctrl_Box")] private readonly Node _box = null!;

    protected override void OpenUI()
    {
        _tipText.text = AnalysisInTranslate.GetTableInTranslate(info.CanGetReward() ? RewardWaits : DoneForToday);
        _slider.Value = (float)info.GetReceiveCount() / ClientSignSevenInfo.sign_count;
        for (int piece = 1; piece <= ClientSignSevenInfo.sign_count; piece++) ShowPiece(piece);
        for (int box = 0; box < ClientSignSevenInfo.sign_box_need_num.Length; box++) ShowBox(box);
    }

    /// <summary>
    /// Numbers count from 1, while the nodes and the reward list count from 0: piece 1 is item0 and
    /// awardList[0].
    /// </summary>
    private void ShowPiece(int number)
    {
        Node piece = _area.Need($"item{number - 1}/piece"), cover = piece.Need("cover");
        piece.Need<Text>("day").text = AnalysisInTranslate.GetTableInTranslate2(Day, [number.ToString()]);
        piece.Need("check").Active = info.IsTaken(number);
        cover.Active = !info.IsTaken(number);
        // A taken piece has lost its cover, and everything below lies on the cover.
        if (!cover.Active) return;
        bool isReady = info.CanTake(number);
        cover.Need("ready").Active = isReady;
        cover.Need("ready/next").Active = number == info.NextPiece;
        Ibag reward = info.awardList[number - 1];
        // Tips are asked for only while the piece can't be taken; the item's button takes the
        // reward just as the cover does.
        RewardChest.ShowItem(cover.Find("item_prop"), reward.Id, reward.Num, showTips: !isReady);
        foreach (IButton button in (IButton[])[cover.Need<IButton>(), cover.Need<IButton>("item_prop/btn")])
            button.onClick.SetListener(() => Take(number));
    }

    private void ShowBox(int box)
    {
        // Boxes go on in the numbering of the rewards: box 1 has the number FirstBox + 1, and its
        // reward lies at index FirstBox.
        int number = ClientSignSevenInfo.FirstBox + box, needed = ClientSignSevenInfo.sign_box_need_num[box];
        Node chest = _box.Need($"box_{box}");
        Ibag reward = info.awardList[number - 1];
        chest.Need<Text>("img_Score/tasknumTex").text = AnalysisInTranslate.GetTableInTranslate2(AfterDays, [needed.ToString()]);
        // The box is reached when the days received equal or exceed what it needs.
        RewardChest.Show(chest, reward.Id, reward.Num, info.GetReceiveCount() >= needed, info.IsTaken(number), () => Take(number));
    }

    private void Take(int number) => m_Mgr.ReqGetSignSevenAward(activityID, number, () =>
    {
        OpenUI();
        UpdateRemain();
    });
}
