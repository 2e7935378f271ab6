/*
 * Lists those who ask for friendship, with where they come from and buttons to accept or ignore
 * them. The buttons just call the manager; the page changes when RequestsChanged leads back to
 * UpdateUI. An ignored player goes at once, an accepted one when the server's push has come.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class Subwindow_FriendRequest(Node transform) : FriendPage(transform)
{
    /// <summary>
    /// Text by origin. None has no entry, and ShowRow leaves the line empty for an origin that is
    /// not listed.
    /// </summary>
    private static readonly Dictionary<EFriendFrom, int> _origins = new()
    {
        [EFriendFrom.Search] = 90900305,
        [EFriendFrom.System] = 90900307,
        [EFriendFrom.Game] = 90900308,
    };

    [TransformPath("ipagelist_FriendRequest")] private readonly IPageList _requestList = null!;
    [TransformPath("caption")] private readonly Node _caption = null!;
    [TransformPath("txt_Tip")] private readonly Text _tipText = null!;

    private List<FriendClientInfo> _friendList = [];

    public override void Init()
    {
        base.Init();
        Follow(m_Mgr.RequestsChanged, UpdateUI);
    }

    protected override void UpdateUI()
    {
        // A copy, so rows and indices hold together until the next signal, even if the manager's
        // dictionary changes.
        _friendList = m_Mgr.GetFriendRequestList();
        _requestList.Data(_friendList.Count, "Windows/Friend/FriendRequestItem", ShowRow);
        // Caption and tip exclude each other: the tip shows when nobody is asking.
        _caption.Active = _friendList.Count > 0;
        _tipText.Node.Active = _friendList.Count == 0;
    }

    private void ShowRow(int index, Node row)
    {
        FriendClientInfo player = _friendList[index];
        ShowPlayer(row, player.nickname, player.score, player.headID, player.frameID);
        row.Need<Text>("txt_Tip").text = _origins.TryGetValue(player.fromType, out int text) ? AnalysisInTranslate.GetTableInTranslate(text) : "";
        OnClick(row, "btn_Ignore", () => m_Mgr.ReqRefuseFriend(player.uid));
        OnClick(row, "btn_Add", () => m_Mgr.ReqAgreeFriend(player.uid));
        OnClick(row, "img_Bg", () => OpenOptions(row, player.uid, EOptionType.Check));
    }
}
