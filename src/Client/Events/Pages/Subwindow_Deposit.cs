/*
 * Shows the deposit event: the player's score, a button to invest or to collect, and the returns
 * that the score brings. OpenUI paints this from the record. Requests go through the manager with
 * Refresh as their callback, which paints the page again and then the window's tabs. A click on
 * invest is checked here first, and a player who may not or cannot pay is led to the store.
 * Closing the page marks the event as seen.
 */
using System.Globalization;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Takes the player's gold once, and gives diamonds as his points grow.</summary>
public sealed class Subwindow_Deposit(Node transform, Window_CommonActivity mainWindow) : ActivityPage<ClientDeposit>(transform, mainWindow)
{
    private const int TooLittleGold = 91500113, NothingCharged = 91500114, ForWhom = 91500116, GetWords = 91500117, ReachWords = 91500118, HowToEarn = 91500119;

    /// <summary>There are pictures for so many amounts of diamonds.</summary>
    private const int Heaps = 6;

    private static readonly Color _ready = Color.FromRgb(0x6FE58A), _onTheWay = Color.FromRgb(0xFFCF4D);

    [TransformPath("ctrl_Left/Slider")] private readonly Slider _slider = null!;
    [TransformPath("ctrl_Left/Slider/Fill Area/Fill")] private readonly Image _fill = null!;
    [TransformPath("ctrl_Left/Slider/txt_Score")] private readonly Text _scoreText = null!;
    [TransformPath("ctrl_Left/how")] private readonly Text _ruleText = null!;
    [TransformPath("ctrl_Left/btn_Invest")] private readonly IButton _investButton = null!;
    [TransformPath("ctrl_Left/btn_Invest/txt_Cost")] private readonly Text _costText = null!;
    [TransformPath("ctrl_Left/btn_Output")] private readonly IButton _outputButton = null!;
    [TransformPath("PageList")] private readonly IPageList _pageList = null!;

    private static UserInfo User => Hub.mUserInfo;

    public override void Init()
    {
        base.Init();
        _investButton.onClick.AddListener(OnClickInvest);
        _outputButton.onClick.AddListener(() => m_Mgr.ReqGetInvestAllDiamond(activityID, Refresh));
    }

    public override void Close()
    {
        // Closing an open page counts as seeing the event; info is still null if the page was
        // never given one. WasSeen is set before SetRemind, which reads the record's waiting
        // counts again, and the tabs follow last.
        if (!IsClose && info is not null)
        {
            info.WasSeen = true;
            m_Mgr.SetRemind(info);
            UpdateRemain();
        }
        base.Close();
    }

    protected override void OpenUI()
    {
        _slider.Value = info.Progress();
        _fill.Color = info.CanGetReward() ? _ready : _onTheWay;
        // A score below zero is written as 0.
        _scoreText.text = $"{Math.Max(0, info.myScore)}/{info.Goal}";
        _costText.text = info.cost.ToString("N0", CultureInfo.InvariantCulture);
        // Whoever has invested gets the rule for earning, even if MayInvest is false by now.
        AnalysisInTranslate.SetText(_ruleText, info.HasInvested || ClientDeposit.MayInvest ? HowToEarn : ForWhom);
        _investButton.Node.Active = !info.HasInvested;
        _outputButton.Node.Active = info.HasInvested;
        AnalysisInTranslate.SetButtonSprite(_outputButton, info.CanGetReward() ? ButtonColors.Green : ButtonColors.Grey);
        _pageList.Data(info.Returns.Count, "Windows/Activity/returnData", ShowReturn);
    }

    private void Refresh()
    {
        OpenUI();
        UpdateRemain();
    }

    /// <summary>
    /// The right to invest is checked before the gold, so a player who lacks both is told of the
    /// first. Gold equal to the cost is enough.
    /// </summary>
    private void OnClickInvest()
    {
        if (!ClientDeposit.MayInvest) OfferStore(NothingCharged);
        else if (User.Gold < info.cost) OfferStore(TooLittleGold);
        else m_Mgr.ReqActivityInvest(activityID, Refresh);
    }

    /// <summary>Gold stands there, too, beside the diamonds that buy it.</summary>
    private static void OfferStore(int question) =>
        Popups.Ask(question, () => Hub.StoreMgrData.OpenStoreUI(StoreMgr.StoreType.DiamondGift));

    private void ShowReturn(int row, Node cell)
    {
        (int score, int diamonds) = info.Returns[row];
        // The first row names its diamonds alone, without a score to reach.
        cell.Need<Text>("txt_Word").text = row == 0
            ? AnalysisInTranslate.GetTableInTranslate2(GetWords, [diamonds.ToString()])
            : AnalysisInTranslate.GetTableInTranslate2(ReachWords, [score.ToString(), diamonds.ToString()]);
        // The pictures count from 1 and the last one serves all higher rows: row 0 takes 1, row 5
        // takes 6, and so does row 8.
        cell.Need<Image>("diamonds").Sprite = BResources.Load<Sprite>($"Img/Dynamic_ItemIcon/item_diamonds_{Math.Min(row + 1, Heaps)}");
        bool isTaken = info.IsTaken(row), canTake = info.CanTake(row);
        cell.Need("ready").Active = canTake;
        cell.Need("img_Already").Active = isTaken;
        // Stands for a row that is neither taken nor ready to take.
        cell.Need("img_Show").Active = !isTaken && !canTake;
        TaskCell.SetButton(cell, "img_Get", canTake ? () => m_Mgr.ReqGetInvestDiamond(activityID, row, Refresh) : null);
    }
}
