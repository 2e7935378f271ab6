using CsMsg;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class Subwindow_AddFriend(Node transform) : FriendPage(transform)
{
    private const int OwnCodeCaption = 90900402;

    [TransformPath("txt_Tag")] private readonly Text txt_Tag = null!;
    [TransformPath("ctrl_Search/input_Code")] private readonly InputField input_Code = null!;
    [TransformPath("ctrl_Search/btn_Search")] private readonly IButton btn_Search = null!;
    [TransformPath("ctrl_Result")] private readonly Node ctrl_Result = null!;
    [TransformPath("ctrl_Result/RoleItem")] private readonly Node RoleItem = null!;

    public override void Init()
    {
        base.Init();
        m_Mgr.Data.AddListener("OnSearchFriend", found => ShowFound((s2c_info_friend_searchFriend)found!), false);
        btn_Search.onClick.AddListener(Search);
        input_Code.Submitted.AddListener(_ => Search());
    }

    protected override void UpdateUI()
    {
        string code = GameDataManager.Inst.UserData!.mUserInfo.UidCode;
        txt_Tag.text = $"{AnalysisInTranslate.GetTableInTranslate(OwnCodeCaption)}<color=#ffe822>{code}</color>";
        input_Code.text = "";
        ctrl_Result.Active = false;
    }

    private void Search()
    {
        // The sign stands before the field already, but many type it all the same.
        if (input_Code.text.Trim().TrimStart('#') is { Length: > 0 } code) m_Mgr.ReqSearchFriend(code);
    }

    private void ShowFound(s2c_info_friend_searchFriend found)
    {
        ctrl_Result.Active = true;
        ShowPlayer(RoleItem, found.Nickname, found.Score, found.HeadId, found.FrameId);
        OnClick(RoleItem, "img_Bg", () => OpenOptions(RoleItem, found.Uid, EOptionType.Check));
        OnClick(RoleItem, "btn_Accpet", () => m_Mgr.ReqAddFriend(found.Uid, EFriendFrom.Search, isShowTip: true));
    }
}
