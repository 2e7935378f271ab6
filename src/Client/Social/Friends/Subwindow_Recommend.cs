/*
 * Shows recommended players, who can be added or ignored singly or all together, and a button for
 * new ones. The manager owns the list and the time of the last refresh; the page holds a copy and
 * redraws on RecommendedChanged. The mask over the button empties while the wait runs, driven by a
 * routine that lives no longer than the page is open.
 */
using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class Subwindow_Recommend(Node transform) : FriendPage(transform)
{
    private const float SecondsBetweenSteps = 0.3f;

    [TransformPath("ctrl_Main/ipagelist_Recommend")] private readonly IPageList _recommendedList = null!;
    [TransformPath("ctrl_Main/txt_Tip")] private readonly Text _tipText = null!;
    [TransformPath("ctrl_Main/btn_Refresh")] private readonly IButton _refreshButton = null!;
    [TransformPath("ctrl_Main/btn_Refresh/Image/img_RefreshMask")] private readonly Image _refreshMaskImage = null!;
    [TransformPath("ctrl_Btn/btn_AllIgnore")] private readonly IButton _ignoreAllButton = null!;
    [TransformPath("ctrl_Btn/btn_AllAdd")] private readonly IButton _acceptAllButton = null!;

    private readonly RoutineSlot _counting = new();
    private List<FriendClientInfo> _friendList = [];

    public override void Init()
    {
        base.Init();
        Follow(m_Mgr.RecommendedChanged, UpdateUI);
        _ignoreAllButton.onClick.AddListener(() => TakeAll(isAdded: false));
        _acceptAllButton.onClick.AddListener(() => TakeAll(isAdded: true));
        _refreshButton.onClick.AddListener(() =>
        {
            // ReqRefresh checks this too, but returning here keeps a running countdown from being
            // started again by a click.
            if (!m_Mgr.CanRefresh()) return;
            m_Mgr.ReqRefresh();
            // Must follow ReqRefresh, which sets the stamp that the remaining time is counted
            // from.
            ShowRemainingTime();
        });
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        // The wait goes on in the manager while the page is closed, so the mask is taken up at
        // what is left now.
        ShowRemainingTime();
    }

    public override void Close()
    {
        StopCounting();
        base.Close();
    }

    protected override void UpdateUI()
    {
        _friendList = m_Mgr.GetRecommendList();
        _recommendedList.Data(_friendList.Count, "Windows/Friend/RecommendItem", ShowRow);
        bool isEmpty = _friendList.Count == 0;
        _tipText.Node.Active = isEmpty;
        // Grey is just the look; a click on an empty list is stopped in TakeAll.
        AnalysisInTranslate.SetButtonSprite(_ignoreAllButton, isEmpty ? ButtonColors.Grey : ButtonColors.Blue);
        AnalysisInTranslate.SetButtonSprite(_acceptAllButton, isEmpty ? ButtonColors.Grey : ButtonColors.Green);
    }

    private void ShowRow(int index, Node row)
    {
        FriendClientInfo player = _friendList[index];
        ShowPlayer(row, player.nickname, player.score, player.headID, player.frameID);
        OnClick(row, "img_Bg", () => OpenOptions(row, player.uid, EOptionType.Check));
        OnClick(row, "btn_Ignore", () => Take(player.uid));
        OnClick(row, "btn_Add", () =>
        {
            m_Mgr.ReqAddFriend(player.uid, EFriendFrom.System, isShowTip: true);
            Take(player.uid);
        });
    }

    private void Take(int uid)
    {
        // Removing dispatches no signal, so the page has to redraw itself. An ignored player is
        // not reported to the server.
        m_Mgr.RemoveRecommendInfo(uid);
        UpdateUI();
    }

    private void TakeAll(bool isAdded)
    {
        if (_friendList.Count == 0) return;
        // Walks through the page's copy, since the manager's list shrinks with each step.
        foreach (FriendClientInfo player in _friendList)
        {
            if (isAdded) m_Mgr.ReqAddFriend(player.uid, EFriendFrom.System, isShowTip: false);
            m_Mgr.RemoveRecommendInfo(player.uid);
        }
        // One message for the whole group, in place of one for each player asked.
        if (isAdded) Popups.Toast(FriendConst.RequestSent, InterfaceSound.Notice);
        UpdateUI();
    }

    private void ShowRemainingTime()
    {
        StopCounting();
        // At zero or less there is nothing to wait for, and the mask stays empty as StopCounting
        // left it.
        if (m_Mgr.GetRemainTime() > 0) _counting.Run(CountDownForFree());
    }

    private IEnumerator CountDownForFree()
    {
        // The time is read once and then counted down in steps. With a full wait of 30 seconds and
        // 12 left, the mask starts at 0.4.
        for (float left = m_Mgr.GetRemainTime(); left > 0; left -= SecondsBetweenSteps)
        {
            _refreshMaskImage.Fill = left / m_Mgr.GetRefreshTime();
            yield return Wait.RealSeconds(SecondsBetweenSteps);
        }
        _refreshMaskImage.Fill = 0;
    }

    /// <summary>
    /// Stops the routine before emptying the mask. A stopped routine does not reach its own last
    /// line, so the mask must be cleared here.
    /// </summary>
    private void StopCounting()
    {
        _counting.Stop();
        _refreshMaskImage.Fill = 0;
    }
}
