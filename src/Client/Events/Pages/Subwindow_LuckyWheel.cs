/*
 * Runs the lucky wheel: it shows the prizes and prices, sends a draw and lets a light run to the
 * places in the reply. Draw holds back the display of winnings, asks the manager and, if the page
 * still shows the same wheel, starts Roll. Roll moves the light with Light and finishes with
 * EndRoll, which unlocks the window and releases the winnings. Close calls EndRoll as well, and
 * _isRolling tells a waiting Roll to stop. Whether the run is skipped is kept in the local
 * settings for each event until the day ends.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using CsMsg;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Twelve prizes in a ring. The server has drawn already when the light begins to run.</summary>
public sealed class Subwindow_LuckyWheel(Node transform, Window_CommonActivity mainWindow) : ActivityPage<ClientLuckyWheel>(transform, mainWindow)
{
    private const int RoundsOfOne = 2, RoundsOfMany = 1, Many = 10;
    private const int DrawTimes = 91500201, BigPrize = 91500203;
    private const int Blinks = 4;
    private const float FullTurn = 360;
    private const float BlinkSeconds = 0.125f;
    private const int NoDiamonds = 90600121, NoGold = 90600122;

    private readonly List<Node> _itemList = [];

    [TransformPath("hand")] private readonly Node _hand = null!;
    [TransformPath("ctrl_Items")] private readonly Node _items = null!;
    [TransformPath("btn_DrawOne")] private readonly IButton _drawOneButton = null!;
    [TransformPath("btn_DrawOne/txt_Free")] private readonly Node _free = null!;
    [TransformPath("btn_DrawOne/img_Red")] private readonly Node _red = null!;
    [TransformPath("btn_DrawOne/ctrl_Common")] private readonly Node _common = null!;
    [TransformPath("btn_DrawMult")] private readonly IButton _drawManyButton = null!;
    [TransformPath("Toggle")] private readonly Toggle _skip = null!;
    [TransformPath("img_Big")] private readonly Image _bigImage = null!;
    [TransformPath("txt_Tip")] private readonly Text _tipText = null!;

    /// <summary>
    /// True from the reply until the run ends or the page closes. It blocks another draw, and Roll
    /// checks it after each wait.
    /// </summary>
    private bool _isRolling;

    private static LocalSettingData Settings => GameDataManager.Inst.LocalSetting.DataObj;

    public override void Init()
    {
        base.Init();
        _itemList.AddRange(_items.Children);
        _drawOneButton.onClick.AddListener(() => Draw(isTen: false));
        _drawManyButton.onClick.AddListener(() => Draw(isTen: true));
        _skip.ValueChanged.AddListener(RememberSkip);
    }

    /// <summary>A logout or a lost link can end a run half way.</summary>
    public override void Close()
    {
        // The widget is hidden only if the page was open, while EndRoll runs in either case.
        if (!IsClose) Hub.uIWidgetGolDatedMgr.Hide();
        EndRoll();
        base.Close();
    }

    protected override void OpenUI()
    {
        Hub.uIWidgetGolDatedMgr.Show();
        // An outdated list has to be cleared before the toggle is read from it. The list and its
        // end time are shared by all wheels.
        if (Hub.mUserInfo.GetStampServerTime() >= Settings.LuckyWheelZeroTime) Settings.LuckyWheelSkipRollID.Clear();
        _skip.IsOn = Settings.LuckyWheelSkipRollID.Contains(activityID);
        for (int place = 0; place < _itemList.Count; place++) ShowPrize(_itemList[place], place);
        _bigImage.Sprite = ChestPictures.Of(info.itemInfoList[info.bigAwardIndex].Id).Closed;
        ShowPrice(_drawManyButton.Node.Need("ctrl_Common"), info.costTen, Many);
        ShowPrice(_common, info.cost, 1);
        ShowDraws();
    }

    private void ShowPrize(Node cell, int place)
    {
        Ibag prize = info.itemInfoList[place];
        RewardChest.ShowItem(cell.Find("item_prop"), prize.Id, prize.Num);
        cell.Need("img_Bg1").Active = place == info.bigAwardIndex;
        Light(place, isOn: false, isResult: false);
    }

    private static void ShowPrice(Node root, (Currency Currency, int Num) price, int draws)
    {
        PropTableTool.SetItemIcon(root.Need<Image>("img_Res"), price.Currency.Item);
        root.Need<Text>("txt_Num").text = price.Num.ToString("N0", CultureInfo.InvariantCulture);
        root.Need<Text>("txt_Count").text = AnalysisInTranslate.GetTableInTranslate2(DrawTimes, [draws.ToString()]);
    }

    /// <summary>Whether the next one is free, and how far the great prize is away.</summary>
    private void ShowDraws()
    {
        // A free draw shows its own text and the red dot in place of the price.
        _free.Active = _red.Active = !info.freeUsed;
        _common.Active = info.freeUsed;
        _tipText.text = AnalysisInTranslate.GetTableInTranslate2(
            BigPrize, [info.bigAwardTimes.ToString(), $"(<color=#f1ec6b>{info.times}</color>/{info.bigAwardTimes})"]);
    }

    private void Draw(bool isTen)
    {
        if (_isRolling || !CanTurnTable(isTen)) return;
        // The prizes are shown when the wheel stops, and after them what is in a chest among them: that comes with a push.
        Hub.obtainMgr.IsWaiting = true;
        // Kept from the click, because info may be another event by the time the reply comes, and
        // the places in the reply belong to this wheel.
        ClientLuckyWheel wheel = info;
        // While a turn is still under way the manager returns that same request, and the callback
        // given here is dropped.
        m_Mgr.ReqTurnTable(wheel.id, isTen, results =>
        {
            ObtainInfo prizes = new();
            foreach (Ibag prize in results.Select(place => wheel.itemInfoList[place])) prizes.Add(prize.Id, prize.Num);
            // Added while IsWaiting is set, and before the check below, so the winnings are handed
            // over even if no run follows.
            Hub.obtainMgr.AddObtainItem(prizes, true);
            UpdateRemain();
            // Nobody looks at this wheel any more, and a mask would stay for whoever opens the window next.
            if (IsClose || activityID != wheel.id) return;
            // Set before the routine starts: a skipped run has no wait in it, and if it ended at
            // once, a later assignment would leave the flag on.
            _isRolling = true;
            SetRollMask(true);
            // When the request is over, waiting goes on only if a run has begun, and EndRoll then
            // ends it. After a refused request nothing would call EndRoll, so the waiting is ended
            // here.
            IEnumeratorTool.StartRoutine(Roll(isTen ? RoundsOfMany : RoundsOfOne, results));
        }).WhenOver(() => Hub.obtainMgr.IsWaiting = _isRolling);
    }

    private bool CanTurnTable(bool isTen)
    {
        // The free draw needs no balance, but ten draws are paid for even while it is unused.
        if (!isTen && !info.freeUsed) return true;
        (Currency currency, int price) = isTen ? info.costTen : info.cost;
        if (Hub.mUserInfo.BalanceOf(currency) >= price) return true;
        // Gold stands beside the diamonds that buy it.
        Popups.Ask(currency == Currency.Diamonds ? NoDiamonds : NoGold, () => Hub.StoreMgrData.OpenStoreUI(StoreMgr.StoreType.DiamondGift));
        return false;
    }

    /// <summary>Who skips the run sees only where it ends.</summary>
    private IEnumerator Roll(int laps, IReadOnlyList<int> results)
    {
        for (int place = 0; place < _itemList.Count; place++) Light(place, isOn: false, isResult: false);
        // Of ten results only the last is lit; the others appear among the winnings.
        if (_skip.IsOn) Light(results[^1], isOn: true, isResult: true);
        else
        {
            int before = 0;
            foreach ((int place, float seconds, bool isResult) in WheelRun.Steps(laps, results))
            {
                Light(before, isOn: false, isResult: false);
                Light(place, isOn: true, isResult);
                before = place;
                yield return Wait.RealSeconds(seconds);
                // Close has cleared the flag during the wait and has done the work of EndRoll, so
                // nothing is left to do.
                if (!_isRolling) yield break;
            }
        }
        EndRoll();
        // The record took in the results when the reply came, but the page shows the new counts
        // only after the light has stopped.
        ShowDraws();
    }

    private void EndRoll()
    {
        _isRolling = false;
        SetRollMask(false);
        Hub.obtainMgr.IsWaiting = false;
    }

    /// <summary>
    /// Switches one place on or off. The hand turns only for a place that goes on, so clearing the
    /// others doesn't move it.
    /// </summary>
    private void Light(int place, bool isOn, bool isResult)
    {
        Image frame = _itemList[place].Need<Image>("img_Select");
        frame.Node.Active = isOn;
        // With twelve places a step is 30 degrees, so place 3 turns the hand to -90.
        if (isOn) _hand.LocalEuler = new Vector3(0, 0, -FullTurn / _itemList.Count * place);
        _itemList[place].Need("img_Light").Active = isResult;
        if (!isResult) return;
        // The same place can win twice in a run, so an earlier blink is stopped and its colour
        // reset first. Four blinks of 0.125 seconds take half a second, and the end restores full
        // white after the fade to 0.5.
        Tweens.Kill(frame);
        frame.Color = Color.White;
        frame.FadeTo(0.5f, BlinkSeconds).SetLoops(Blinks).OnComplete(() => frame.Color = Color.White);
    }

    /// <summary>Until the day ends.</summary>
    private void RememberSkip(bool isOn)
    {
        // OpenUI also sets the toggle from this list; if that raises the signal, the two agree
        // already and nothing is saved.
        if (Settings.LuckyWheelSkipRollID.Contains(activityID) == isOn) return;
        if (isOn) Settings.LuckyWheelSkipRollID.Add(activityID);
        else Settings.LuckyWheelSkipRollID.Remove(activityID);
        Settings.LuckyWheelZeroTime = Hub.mUserInfo.GetNextZeroTime();
        GameDataManager.Inst.LocalSetting.Save();
    }
}
