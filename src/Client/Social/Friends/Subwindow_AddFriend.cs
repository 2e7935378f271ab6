using CsMsg;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class Subwindow_AddFriend(Node transform) : FriendPage(transform)
{
    private const int OwnCodeCaption = 90900402;

    [TransformPath("txt_Tag")] private readonly Text _tagText = null!;
    [TransformPath("ctrl_Search/input_Code")] private readonly InputField _codeInput = null!;
    [TransformPath("ctrl_Search/btn_Search")] private readonly IButton _searchButton = null!;
    [TransformPath("ctrl_Result")] private readonly Node _result = null!;
    [TransformPath("ctrl_Result/RoleItem")] private readonly Node _roleItem = null!;

    public override void Init()
    {
        base.Init();
        m_Mgr.Data.AddListener("OnSearchFriend", found => ShowFound((s2c_info_friend_searchFriend)found!), false);
        _searchButton.onClick.AddListener(Search);
        _codeInput.Submitted.AddListener(_ => Search());
    }

    protected override void UpdateUI()
    {
        string code = Hub.mUserInfo.UidCode;
        _tagText.text = $"{AnalysisInTranslate.GetTableInTranslate(OwnCodeCaption)}<color=#ffe08a>{code}</color>";
        _codeInput.text = "";
        _result.Active = false;
    }

    /// <summary>The sign stands before the field already, but many type it all the same.</summary>
    private void Search() => m_Mgr.ReqSearchFriend(_codeInput.text.Trim().TrimStart('#'));

    private void ShowFound(s2c_info_friend_searchFriend found)
    {
        _result.Active = true;
        ShowPlayer(_roleItem, found.Nickname, found.Score, found.HeadId, found.FrameId);
        OnClick(_roleItem, "img_Bg", () => OpenOptions(_roleItem, found.Uid, EOptionType.Check));
        OnClick(_roleItem, "btn_Accpet", () => m_Mgr.ReqAddFriend(found.Uid, EFriendFrom.Search, isShowTip: true));
    }
}
