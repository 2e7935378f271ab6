/*
 * Shows the player's own code and finds others by theirs. Search hands the typed code to the
 * manager, and the answer comes back through the PlayerFound signal to ShowFound, not as a return
 * value. The result and the stranger's picture share the place: ShowResult shows one and hides the
 * other. Opening the page clears the field and the last result.
 */
using CsMsg;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class Subwindow_AddFriend(Node transform) : FriendPage(transform)
{
    private const int OwnCodeCaption = 90900402, CodeSize = 68;

    /// <summary>His pointed hat is known by its shadow alone.</summary>
    private const int StrangersHero = 1003;

    [TransformPath("own/head")] private readonly Image _ownHead = null!;
    [TransformPath("own/head/frame")] private readonly Image _ownFrame = null!;
    [TransformPath("txt_Tag")] private readonly Text _tagText = null!;
    [TransformPath("ctrl_Search/input_Code")] private readonly InputField _codeInput = null!;
    [TransformPath("ctrl_Search/btn_Search")] private readonly IButton _searchButton = null!;
    [TransformPath("stranger")] private readonly Node _stranger = null!;
    [TransformPath("stranger/place/figure")] private readonly Image _strangerFigure = null!;
    [TransformPath("ctrl_Result")] private readonly Node _result = null!;
    [TransformPath("ctrl_Result/RoleItem")] private readonly Node _roleItem = null!;

    public override void Init()
    {
        base.Init();
        // ShowFound runs for replies whose code was accepted; a failed search leaves the page as
        // it was.
        Follow(m_Mgr.PlayerFound, ShowFound);
        _searchButton.onClick.AddListener(Search);
        _codeInput.Submitted.AddListener(_ => Search());
    }

    protected override void UpdateUI()
    {
        PersonalDateInfo profile = Hub.personalDateMgr.personalDateInfo;
        _ownHead.Sprite = AnalysisInTranslate.GetPlayerHeadSprite(profile.headAt);
        _ownFrame.Sprite = AnalysisInTranslate.GetPictureFrameSprite(profile.frameAt);
        string code = Hub.mUserInfo.UidCode;
        // The caption comes from the text table; the code goes on a second line, larger and
        // coloured by markup.
        _tagText.text = $"{AnalysisInTranslate.GetTableInTranslate(OwnCodeCaption)}\n<size={CodeSize}><color=#ffe08a><b>{code}</b></color></size>";
        _codeInput.text = "";
        _strangerFigure.Sprite = Hub.ChooseHeroData.HeroFigure(StrangersHero);
        // Back to the stranger, since a result from an earlier visit would no longer match the
        // emptied field.
        ShowResult(isFound: false);
    }

    /// <summary>The sign stands before the field already, but many type it all the same.</summary>
    private void Search() => m_Mgr.ReqSearchFriend(_codeInput.text.Trim().TrimStart('#'));

    private void ShowFound(s2c_info_friend_searchFriend found)
    {
        ShowResult(isFound: true);
        ShowPlayer(_roleItem, found.Nickname, found.Score, found.HeadId, found.FrameId);
        _roleItem.Need<Image>("place/figure").Sprite = AnalysisInTranslate.GetPlayerHeadFigure(found.HeadId);
        // The handlers capture this reply, so they must be set anew for each player found, or the
        // buttons would act on the one before.
        OnClick(_roleItem, "img_Bg", () => OpenOptions(_roleItem, found.Uid, EOptionType.Check));
        OnClick(_roleItem, "btn_Accpet", () => m_Mgr.ReqAddFriend(found.Uid, EFriendFrom.Search, isShowTip: true));
    }

    /// <summary>
    /// The two nodes are switched together here so that they are never both set visible or both
    /// hidden.
    /// </summary>
    private void ShowResult(bool isFound) => (_result.Active, _stranger.Active) = (isFound, !isFound);
}
