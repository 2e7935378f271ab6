using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The rewards of the battle pass, a column for each level and a lane for each kind of player.</summary>
public sealed class SubWindow_ZhanLing(Node transform, Window_ZhanLing owner) : SubWindow(transform)
{
    private const int SecondLane = 1;
    private const int NotOpenYet = 1013, Confirm = 90901114, LevelRewards = 90901128;

    /// <summary>What stands beside the track takes at least so much of it, and leaves a gap on either side.</summary>
    private const float LeastPreview = 260, GapsOfPreview = 60;

    /// <summary>What asks and tells when a locked lane is pressed.</summary>
    private static readonly (int Title, int Text)[] _unlockTexts = [(0, 0), (90901164, 90901166), (90901165, 90901167)];

    [TransformPath("PageList")] private readonly IPageList _pageList = null!;
    [TransformPath("rewardPreview")] private readonly Node _rewardPreview = null!;

    /// <summary>The level whose rewards are previewed, 0 for none, and the length of the track beside them.</summary>
    private (int Level, float Track) _previewed;

    private static ZhanLingDateInfo zhanLingDate => Hub.zhanLingMgr.zhanLingDate;

    public override void Init()
    {
        base.Init();
        for (int i = 0; i < ZhanLingDateInfo.Lanes; i++)
        {
            int lane = i;
            Head(lane).Need<IButton>().onClick.AddListener(() => OfferKey(lane));
        }
        _pageList.Init("Windows/ZhanLing/Item_award", OnPageListUpdate);
        _pageList.ValueChanged.AddListener(_ => ShowRewardPreview());
        Follow(Hub.zhanLingMgr.LevelChanged, LoadDateShow);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        // Its words may have to be in another language than the last time.
        _previewed = default;
        LoadDateShow();
        int inView = (int)((_pageList.Viewport!.Width + _pageList.m_SpacingX) / Column);
        // What the next level brings is seen as well.
        _pageList.MoveToItemByIndex(Math.Max(0, Math.Max(Focus() - 2, zhanLingDate.lv + 1 - inView)));
    }

    private float Column => _pageList.m_CellObjectWidth + _pageList.m_SpacingX;

    private Node Head(int lane) => Transform.Need($"wayIco{lane + 1}_btn");

    private void LoadDateShow()
    {
        if (IsClose) return;
        for (int lane = 0; lane < ZhanLingDateInfo.Lanes; lane++) Head(lane).Need("lock").Active = !zhanLingDate.unlockWay[lane];
        _pageList.Data(zhanLingDate.MaxLevel);
        ShowRewardPreview();
    }

    /// <summary>The first level with something to take, else the player's own.</summary>
    private static int Focus() =>
        Enumerable.Range(1, zhanLingDate.MaxLevel).FirstOrDefault(
            level => Enumerable.Range(0, ZhanLingDateInfo.Lanes).Any(lane => zhanLingDate.CanGetReward(lane, level)), zhanLingDate.lv);

    private void OnPageListUpdate(int index, Node row)
    {
        int level = index + 1;
        row.Need<Text>("top/top_lv").text = level.ToString();
        row.Need("top/reached").Active = row.Need("way/gone").Active = level <= zhanLingDate.lv;
        row.Need("now").Active = level == zhanLingDate.lv;
        for (int i = 0; i < ZhanLingDateInfo.Lanes; i++)
        {
            int lane = i;
            ZhanLingDateItem reward = zhanLingDate.Convert(lane, level)!;
            Node chest = row.Need($"lane{lane + 1}/main");
            chest.Active = reward.itemID != 0;
            if (!chest.Active) continue;
            bool isReached = zhanLingDate.unlockWay[lane] && zhanLingDate.lv >= reward.awardLv;
            RewardChest.Show(chest, reward.itemID, reward.Count, isReached, reward.isHave, () => GetAward(lane, level));
        }
    }

    private void GetAward(int lane, int level) => Hub.zhanLingMgr.SendMsg_GetAward(lane, level, () =>
    {
        ZhanLingDateItem reward = zhanLingDate.Convert(lane, level)!;
        Hub.obtainMgr.AddObtainItem(reward.itemID, reward.Count);
        _pageList.UpdateItemByIndex(level - 1);
    });

    /// <summary>Beside the track stands the next great reward that is neither reached nor in view, at its end the last one.</summary>
    private void ShowRewardPreview()
    {
        float track = MathF.Floor((_pageList.Rect.Width - LeastPreview) / Column) * Column;
        int level = (int)((track - _pageList.Content!.AnchoredPosition.X) / Column);
        int[] ahead = [.. zhanLingDate.Milestones.Where(milestone => milestone > zhanLingDate.lv)];
        int next = ahead.FirstOrDefault(milestone => milestone > level, ahead.LastOrDefault());
        if ((next, track) == _previewed) return;
        _previewed = (next, track);
        _rewardPreview.Active = next > 0;
        float taken = next > 0 ? _pageList.Rect.Width - track : 0;
        (_pageList.Viewport!.SizeDelta, _pageList.Viewport.AnchoredPosition) = (new Vector2(-taken, 0), new Vector2(-taken / 2, 0));
        if (next == 0) return;
        _rewardPreview.Rect!.SetSize(Axis.Horizontal, taken - GapsOfPreview);
        _rewardPreview.Need<Text>("top_lv").text = AnalysisInTranslate.GetTableInTranslate2(LevelRewards, [next.ToString()]);
        for (int lane = 0; lane < ZhanLingDateInfo.Lanes; lane++)
        {
            ZhanLingDateItem reward = zhanLingDate.Convert(lane, next)!;
            Node cell = _rewardPreview.Need($"lane{lane + 1}/item_prop");
            cell.Active = reward.itemID != 0;
            if (cell.Active) RewardChest.ShowItem(cell, reward.itemID, reward.Count);
        }
    }

    private void OfferKey(int lane)
    {
        if (zhanLingDate.unlockWay[lane]) return;
        int price = lane == SecondLane ? ZhanLingMgr.Prices.SecondTrack : 0;
        owner.Question.Ask(
            AnalysisInTranslate.GetTableInTranslate(_unlockTexts[lane].Title), AnalysisInTranslate.GetTableInTranslate(_unlockTexts[lane].Text),
            AnalysisInTranslate.GetTableInTranslate(Confirm), price, () => Unlock(lane));
    }

    private void Unlock(int lane)
    {
        if (lane == SecondLane) Hub.zhanLingMgr.SendMsg_unlockMiner(lane - 1, LoadDateShow);
        else Popups.Toast(NotOpenYet);
    }
}
