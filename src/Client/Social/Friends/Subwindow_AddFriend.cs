using CsMsg;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class Subwindow_AddFriend(Node transform) : FriendPage(transform)
{
    private const int OwnCodeCaption = 90900402;

    [TransformPath("txt_Tag")] private readonly Text _txt_Tag = null!;
    [TransformPath("ctrl_Search/input_Code")] private readonly InputField _input_Code = null!;
    [TransformPath("ctrl_Search/btn_Search")] private readonly IButton _btn_Search = null!;
    [TransformPath("ctrl_Result")] private readonly Node _ctrl_Result = null!;
    [TransformPath("ctrl_Result/RoleItem")] private readonly Node _roleItem = null!;

    public override void Init()
    {
        base.Init();
        m_Mgr.Data.AddListener("OnSearchFriend", found => ShowFound((s2c_info_friend_searchFriend)found!), false);
        _btn_Search.onClick.AddListener(Search);
        _input_Code.Submitted.AddListener(_ => Search());
    }

    protected override void UpdateUI()
    {
        string code = Hub.mUserInfo.UidCode;
        _txt_Tag.text = $"{AnalysisInTranslate.GetTableInTranslate(OwnCodeCaption)}<color=#ffe08a>{code}</color>";
        _input_Code.text = "";
        _ctrl_Result.Active = false;
    }

    /// <summary>The sign stands before the field already, but many type it all the same.</summary>
    private void Search() => m_Mgr.ReqSearchFriend(_input_Code.text.Trim().TrimStart('#'));

    private void ShowFound(s2c_info_friend_searchFriend found)
    {
        _ctrl_Result.Active = true;
        ShowPlayer(_roleItem, found.Nickname, found.Score, found.HeadId, found.FrameId);
        OnClick(_roleItem, "img_Bg", () => OpenOptions(_roleItem, found.Uid, EOptionType.Check));
        OnClick(_roleItem, "btn_Accpet", () => m_Mgr.ReqAddFriend(found.Uid, EFriendFrom.Search, isShowTip: true));
    }
}
