using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class Subwindow_Recommend(Node transform) : FriendPage(transform)
{
    private const float SecondsBetweenSteps = 0.3f;

    [TransformPath("ctrl_Main/ipagelist_Recommend")] private readonly IPageList ipagelist_Recommend = null!;
    [TransformPath("ctrl_Main/txt_Tip")] private readonly Text txt_Tip = null!;
    [TransformPath("ctrl_Main/btn_Refresh")] private readonly IButton btn_Refresh = null!;
    [TransformPath("ctrl_Main/btn_Refresh/Image/img_RefreshMask")] private readonly Image img_RefreshMask = null!;
    [TransformPath("ctrl_Btn/btn_AllIgnore")] private readonly IButton btn_AllIgnore = null!;
    [TransformPath("ctrl_Btn/btn_AllAdd")] private readonly IButton btn_AllAdd = null!;

    private List<FriendClientInfo> friendList = [];
    private int ieIndex = -1;

    public override void Init()
    {
        base.Init();
        Follow("OnUpdateFriendRecommend");
        btn_AllIgnore.onClick.AddListener(() => TakeAll(isAdded: false));
        btn_AllAdd.onClick.AddListener(() => TakeAll(isAdded: true));
        btn_Refresh.onClick.AddListener(() =>
        {
            if (!m_Mgr.CanRefresh()) return;
            m_Mgr.ReqRefresh();
            ShowRemainingTime();
        });
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        ShowRemainingTime();
    }

    public override void Close()
    {
        StopCounting();
        base.Close();
    }

    protected override void UpdateUI()
    {
        friendList = m_Mgr.GetRecommendList();
        ipagelist_Recommend.Data(friendList.Count, "Windows/Friend/RecommendItem", ShowRow);
        ipagelist_Recommend.UpdateList();
        bool isEmpty = friendList.Count == 0;
        txt_Tip.Node.Active = isEmpty;
        AnalysisInTranslate.SetButtonSprite(btn_AllIgnore, isEmpty ? ButtonColors.Grey : ButtonColors.Blue);
        AnalysisInTranslate.SetButtonSprite(btn_AllAdd, isEmpty ? ButtonColors.Grey : ButtonColors.Green);
    }

    private void ShowRow(int index, Node row)
    {
        FriendClientInfo player = friendList[index];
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
        m_Mgr.RemoveRecommendInfo(uid);
        UpdateUI();
    }

    private void TakeAll(bool isAdded)
    {
        if (friendList.Count == 0) return;
        foreach (FriendClientInfo player in friendList)
        {
            if (isAdded) m_Mgr.ReqAddFriend(player.uid, EFriendFrom.System, isShowTip: false);
            m_Mgr.RemoveRecommendInfo(player.uid);
        }
        if (isAdded) Popups.Toast(FriendConst.RequestSent);
        UpdateUI();
    }

    private void ShowRemainingTime()
    {
        StopCounting();
        if (m_Mgr.GetRemainTime() > 0) ieIndex = IEnumeratorTool.StartRoutine(CountDownForFree());
    }

    private IEnumerator CountDownForFree()
    {
        for (float left = m_Mgr.GetRemainTime(); left > 0; left -= SecondsBetweenSteps)
        {
            img_RefreshMask.Fill = left / m_Mgr.GetRefreshTime();
            yield return Wait.RealSeconds(SecondsBetweenSteps);
        }
        img_RefreshMask.Fill = 0;
        ieIndex = -1;
    }

    private void StopCounting()
    {
        if (ieIndex != -1) IEnumeratorTool.StopRoutineImmediately(ieIndex);
        ieIndex = -1;
        img_RefreshMask.Fill = 0;
    }
}
