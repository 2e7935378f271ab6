/*
 * Lets the player choose a number of levels with a slider, and redraws target level, price and
 * rewards at each change. The slider's value is the only state: the chosen number and the price
 * are worked out from it whenever they are read. Buying sends the request through Hub.zhanLingMgr
 * and closes the window once the server has agreed; the new level itself arrives separately, by a
 * push.
 */
using System.Globalization;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Sells levels of the battle pass, and shows what they open.</summary>
public sealed class SubWindow_buyLv(Node transform) : SubWindow(transform)
{
    private const int YouGet = 90901141, Levels = 90901143, TooFewDiamonds = 90901170;

    [TransformPath("scrim")] private readonly IButton _scrim = null!;
    [TransformPath("windowbg/btn_back")] private readonly IButton _backButton = null!;
    [TransformPath("windowbg/PageList")] private readonly IPageList _pageList = null!;
    [TransformPath("windowbg/Slider")] private readonly Slider _slider = null!;
    [TransformPath("windowbg/btn_buy")] private readonly IButton _buyButton = null!;
    [TransformPath("windowbg/up_btn")] private readonly IButton _upButton = null!;
    [TransformPath("windowbg/dwon_btn")] private readonly IButton _downButton = null!;
    [TransformPath("windowbg/buynum_Text")] private readonly Text _buyCountText = null!;
    [TransformPath("windowbg/Slider_Text")] private readonly Text _sliderText = null!;
    [TransformPath("windowbg/btn_buy/diamond_Text")] private readonly Text _diamondText = null!;

    private static ZhanLingDateInfo zhanLingDate => Hub.zhanLingMgr.zhanLingDate;

    private int Chosen => (int)_slider.Value;

    private int Price => ZhanLingMgr.Prices.Levels(Chosen);

    public override void Init()
    {
        base.Init();
        _scrim.onClick.AddListener(Close);
        _backButton.onClick.AddListener(Close);
        _buyButton.onClick.AddListener(Buy);
        // The buttons only move the slider; texts and rewards follow through its ValueChanged
        // listener.
        _upButton.onClick.AddListener(() => _slider.Value++);
        _downButton.onClick.AddListener(() => _slider.Value--);
        _slider.ValueChanged.AddListener(_ => OnChangeSlider());
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        // From 0, so that the knob of a single level lies on the bar; nobody buys none.
        (_slider.Min, _slider.Max, _slider.Value) = (0, zhanLingDate.MaxLevel - zhanLingDate.lv, 1);
        // Called outright, because the player's level may have changed since the last opening
        // although the chosen number is 1 again.
        OnChangeSlider();
    }

    private void OnChangeSlider()
    {
        // The slider's range starts at 0, so a drag to its left end is put back to 1 before
        // anything is computed from it.
        if (_slider.Value < 1) _slider.Value = 1;
        int target = zhanLingDate.lv + Chosen;
        _buyCountText.text = AnalysisInTranslate.GetTableInTranslate2(YouGet, [target.ToString()]);
        _sliderText.text = AnalysisInTranslate.GetTableInTranslate2(Levels, [Chosen.ToString(), target.ToString()]);
        _diamondText.text = Price.ToString("N0", CultureInfo.InvariantCulture);
        (int Item, int Count)[] bought = [.. RewardsBetween(zhanLingDate.lv, target)];
        // At level 12 with 3 chosen, the target is 15: levels 13 to 15 make up the bought part,
        // and 16 up to the highest the later part. An item found in both is listed only as bought,
        // with the count of the bought levels alone. The target must not pass MaxLevel, since
        // Enumerable.Range throws on a negative count.
        ShowRewards([.. bought, .. RewardsBetween(target, zhanLingDate.MaxLevel).Where(later => !bought.Any(reward => reward.Item == later.Item))], bought.Length);
    }

    /// <summary>Behind what the chosen levels bring lies, in the dark, what more of them would.</summary>
    private void ShowRewards((int Item, int Count)[] rewards, int bought)
    {
        // The callback keeps this call's array and count, so a cell that is filled later still
        // matches the list it was made for.
        _pageList.Data(rewards.Length, update: (index, cell) =>
        {
            RewardChest.ShowItem(cell.Find("item_prop"), rewards[index].Item, rewards[index].Count);
            // The bought rewards come first in the array, so their number is also the index of the
            // first darkened cell.
            cell.Need("later").Active = index >= bought;
        });
    }

    /// <summary>On the lanes that are open to the player, each item once.</summary>
    private static IEnumerable<(int Item, int Count)> RewardsBetween(int reached, int target) =>
        from lane in Enumerable.Range(0, ZhanLingDateInfo.Lanes)
        where zhanLingDate.unlockWay[lane]
        from level in Enumerable.Range(reached + 1, target - reached)
        let reward = zhanLingDate.Convert(lane, level)
        where reward is { itemID: not 0 }
        group reward.Count by reward.itemID into same
        select (same.Key, same.Sum());

    private void Buy()
    {
        // Compared with the diamonds held here before anything is sent. Close is passed as the
        // callback, so a refused purchase leaves the window open with the choice intact.
        if (Price <= Hub.mUserInfo.Diamond) Hub.zhanLingMgr.SendMsg_BuyMinerLv(Chosen, Close);
        else Popups.Toast(TooFewDiamonds);
    }
}
