using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class Subwindow_FriendRequest(Node transform) : FriendPage(transform)
{
    private static readonly Dictionary<EFriendFrom, int> origins = new()
    {
        [EFriendFrom.Search] = 90900305,
        [EFriendFrom.System] = 90900307,
        [EFriendFrom.Game] = 90900308,
    };

    [TransformPath("ipagelist_FriendRequest")] private readonly IPageList ipagelist_FriendRequest = null!;
    [TransformPath("caption")] private readonly Node caption = null!;
    [TransformPath("txt_Tip")] private readonly Text txt_Tip1 = null!;

    private List<FriendClientInfo> friendList = [];

    public override void Init()
    {
        base.Init();
        Follow("OnUpdateFriendRequest");
    }

    protected override void UpdateUI()
    {
        friendList = m_Mgr.GetFriendRequestList();
        ipagelist_FriendRequest.Data(friendList.Count, "Windows/Friend/FriendRequestItem", ShowRow);
        ipagelist_FriendRequest.UpdateList();
        caption.Active = friendList.Count > 0;
        txt_Tip1.Node.Active = friendList.Count == 0;
    }

    private void ShowRow(int index, Node row)
    {
        FriendClientInfo player = friendList[index];
        ShowPlayer(row, player.nickname, player.score, player.headID, player.frameID);
        row.Find<Text>("txt_Tip")!.text = origins.TryGetValue(player.fromType, out int text) ? AnalysisInTranslate.GetTableInTranslate(text) : "";
        OnClick(row, "btn_Ignore", () => m_Mgr.ReqRefuseFriend(player.uid));
        OnClick(row, "btn_Add", () => m_Mgr.ReqAgreeFriend(player.uid));
        OnClick(row, "img_Bg", () => OpenOptions(row, player.uid, EOptionType.Check));
    }
}
