/*
 * Draws one cell of the trophy road and lets its reward be claimed. Show finds the stop by index,
 * then ShowReward fills the card, ExplainWhenPressed sets the hint and ShowWay draws the cell's
 * piece of the progress bar; after a claim, Announce runs before the caller is told. A RewardItem
 * of 0 means that the stop gives skills instead, and ShowReward, ExplainWhenPressed and Announce
 * all choose by it.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>One stop on the trophy road.</summary>
internal sealed class CupRewardCell(CupRewardModels models)
{
    /// <summary>
    /// Leads from the cell to the node that ShowReward reaches from the card as "model", so the two
    /// paths must change together.
    /// </summary>
    public const string Model = "ctrl_Item/img_Bg/model";

    private const int ToWear = 92500104, NewSkill = 92500106;

    /// <summary>Skills have none of their own; grey would look as if they were not to be had.</summary>
    private const int SkillGrade = 3;

    /// <summary>What can be taken steps forward.</summary>
    private const float ReadySize = 1.06f;

    private static readonly Vector2 _besideCard = new(150, 0);

    private static WidgetWindow? SkillTip => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.SkillDes);

    private static CupRewardMgr m_Mgr => Hub.cupRewardMgr;

    /// <param name="taken">The reward has come.</param>
    public void Show(Node cell, int index, Action taken)
    {
        Cupreward row = m_Mgr.GetCupRewardList[index];
        bool isReady = m_Mgr.CanGetReward(row.Id), isTaken = m_Mgr.IsRewardGetByID(row.Id);
        Node card = cell.Need("ctrl_Item/img_Bg");
        ShowReward(card, row);
        ExplainWhenPressed(card.Need<IButton>("btn_Tip"), row);
        card.Need("img_Get").Active = isTaken;
        cell.Need("effect").Active = card.Need("rim").Active = isReady;
        // Written for each stop, so that a cell that was ready before goes back to size 1.
        card.LocalScale = new Vector3(isReady ? ReadySize : 1);
        IButton claim = card.Need<IButton>("btn_Get");
        claim.Node.Active = isReady;
        claim.onClick.SetListener(() => m_Mgr.ReqGetCupReward(row.Id, () =>
        {
            Announce(row);
            taken();
        }));
        ShowWay(cell, index);
    }

    private void ShowReward(Node card, Cupreward row)
    {
        Text name = card.Need<Text>("txt_Name"), count = card.Need<Text>("txt_Num");
        Image picture = card.Need<Image>("img_Item"), ground = card.Need<Image>();
        ItemConfig? item = row.RewardItem == 0 ? null : Hub.BagMgr.GetItemConfigByID(row.RewardItem);
        bool isWorn = models.Show(card.Need("model"), row, item);
        picture.Node.Active = !isWorn;
        if (item is not null)
        {
            string called = AnalysisInTranslate.GetTableInTranslate(item.nameID);
            name.text = isWorn ? AnalysisInTranslate.GetTableInTranslate2(ToWear, [called]) : called;
            // An amount of 1 or less shows no number; 1200 becomes ×1,200 where the culture groups
            // digits with commas.
            count.text = item.AmountIn(row.RewardNum) is > 1 and var amount ? $"×{amount:N0}" : "";
            picture.Sprite = AnalysisInTranslate.GetResourceObj(item.iconID) as Sprite;
            QualityTableTool.SetQualityBg(ground, item.quality);
        }
        else if (row.RewardSkill is [var first, ..] && ChooseHeroMgr.GetSkillInfoBySkillID(first) is { } skill)
        {
            // The card names only the first skill, while Announce reports each of them.
            name.text = AnalysisInTranslate.GetTableInTranslate(skill.SkillName);
            count.text = AnalysisInTranslate.GetTableInTranslate(NewSkill);
            picture.Sprite = AnalysisInTranslate.GetResourceObj(skill.SkillIcon) as Sprite;
            QualityTableTool.SetQualityBg(ground, SkillGrade);
        }
    }

    private static void ExplainWhenPressed(IButton button, Cupreward row)
    {
        if (row.RewardItem != 0)
        {
            PropTableTool.TellWhenPressed(button, row.RewardItem);
            return;
        }
        button.onDownClick.SetListener(() =>
            SkillTip?.Show(new SkillDesInfo { skillID = row.RewardSkill.FirstOrDefault(), target = button.Node, offset = _besideCard }));
        button.onPointerUp.SetListener(() => SkillTip?.Hide());
        // The pointer can leave the button before it is released, so both events hide the tip.
        button.onPointerExit.SetListener(() => SkillTip?.Hide());
    }

    /// <summary>The cells' bars make one line; the trophies of a stop lie in the middle of its cell.</summary>
    private static void ShowWay(Node cell, int index)
    {
        int trophies = Hub.personalDateMgr.personalDateInfo.seasonTrophy;
        // A cell covers the stretch from index to index + 1, so way is 0 or less in cells still
        // ahead and 1 or more in those already passed. On the border of two cells the handle shows
        // only in the earlier one, where way is 1.
        float way = Way(trophies) - index;
        Slider slider = cell.Need<Slider>("ctrl_Slider");
        slider.Value = way;
        slider.Node.Need("stop/reached").Active = trophies >= m_Mgr.GetCupRewardList[index].Cuprewardscore;
        slider.Need<Text>("txt_CupNum").text = m_Mgr.GetCupRewardList[index].Cuprewardscore.ToString("N0");
        Node here = slider.Node.Need("Handle Slide Area/Handle");
        here.Active = way is > 0 and <= 1;
        here.Need<Text>("txt_Cup").text = trophies.ToString("N0");
    }

    /// <summary>How many cells of the road so many trophies have gone.</summary>
    private static float Way(int trophies)
    {
        List<Cupreward> stops = m_Mgr.GetCupRewardList;
        // Scores must rise along the list. With stops at 100, 200 and 400, 50 trophies give 0.5 /
        // 2 = 0.25, a quarter of cell 0; 150 give 1 - 0.5 + 0.5 = 1, the border of cells 0 and 1;
        // 200 give 1.5, the middle of cell 1; 401 give 3, the end of the road.
        int next = stops.FindIndex(row => row.Cuprewardscore >= trophies);
        if (next < 0) return stops.Count;
        int before = next == 0 ? 0 : stops[next - 1].Cuprewardscore;
        // Past the first stop the divisor is above 0, because the stop before lies below trophies
        // and this one does not. Without the cast, integer division would cut the part to 0.
        float part = (float)(trophies - before) / (stops[next].Cuprewardscore - before);
        return next == 0 ? part / 2 : next - 0.5f + part;
    }

    private static void Announce(Cupreward row)
    {
        if (row.RewardItem == 0)
        {
            foreach (int skill in row.RewardSkill)
            {
                ObtainInfo learned = new();
                learned.SetSkillID(skill);
                Hub.obtainMgr.AddObtainItem(learned, false);
            }
            return;
        }
        // What a chest holds is told by the server.
        if (Hub.BagMgr.GetItemConfigByID(row.RewardItem) is not { type: not ItemType.Gift }) return;
        // Reached only for a known item that is no gift; a missing config fails the pattern too
        // and returns above.
        Hub.obtainMgr.AddObtainItem(row.RewardItem, row.RewardNum);
    }
}
