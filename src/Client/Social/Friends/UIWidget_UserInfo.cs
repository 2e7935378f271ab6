/*
 * Shows another player's card in two steps: Show opens the window with its body hidden and asks
 * the friend manager for the player, then SetInfo fills the body and reveals it when the answer
 * comes. The field _uID links the two: it holds the player asked for last, and an answer about
 * another uid is dropped. Both buttons simply hide the card.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The card of another player. Its body comes with the server's answer.</summary>
[UIWidget(WidgetEnum.UserInfo, "WidgetWindows/UIWidget_Friend/UIWidget_UserInfo")]
public sealed class UIWidget_UserInfo(string path) : WidgetWindow(path)
{
    private const string Never = "--";

    [TransformPath("btn_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("panel/btn_Back")] private readonly IButton _backButton = null!;
    [TransformPath("ctrl_Info")] private readonly Node _info = null!;
    [TransformPath("ctrl_Info/ctrl_Head/img_Head")] private readonly Image _headImage = null!;
    [TransformPath("ctrl_Info/ctrl_Head/img_Frame")] private readonly Image _frameImage = null!;
    [TransformPath("ctrl_Info/ctrl_Name/txt_Name")] private readonly Text _nameText = null!;
    [TransformPath("ctrl_Info/btn_ID/txt_ID")] private readonly Text _idText = null!;
    [TransformPath("ctrl_Info/ctrl_Cup/Date_Text")] private readonly Text _dateText = null!;
    [TransformPath("ctrl_Info/ctrl_DetailInfo")] private readonly Node _detailInfo = null!;

    private int _uID;

    public override void Init()
    {
        _closeButton.onClick.AddListener(Hide);
        _backButton.onClick.AddListener(Hide);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // The uid must come boxed as an int. Null counts as 0, while a string or a boxed long
        // throws at the cast.
        _uID = (int)(data ?? 0);
        // Hidden before the window opens, or the numbers of the player shown before could be seen
        // until the answer is there.
        _info.Active = false;
        base.Show(data, ok, cancel);
        Hub.FriendMgr.ReqGetUserInfoShow(_uID, card =>
        {
            // The answer to an earlier card may still come.
            if (card.uid == _uID) SetInfo(card);
        });
    }

    private void SetInfo(UserInfoShowClient card)
    {
        _info.Active = true;
        _headImage.Sprite = AnalysisInTranslate.GetPlayerHeadSprite(card.headID);
        _frameImage.Sprite = AnalysisInTranslate.GetPictureFrameSprite(card.frameID);
        (_nameText.text, _idText.text, _dateText.text) = (Markup.Escape(card.nickname), card.uidCode, card.maxScore.ToString("N0"));
        // The position decides the row: value i goes to the node info_i with caption i of
        // FriendConst.userInfoStringList. Whoever adds or moves a value must change the nodes and
        // the captions alike.
        string[] values =
        [
            card.GetMapMainRate(), card.GetMapPKRate(), card.mvp.ToString(), OrNever(card.BrawlWins), card.kill2.ToString(),
            card.kill3.ToString(), OrNever(card.BossWins), OrNever(card.BossDamage),
        ];
        for (int i = 0; i < values.Length; i++)
        {
            Node row = _detailInfo.Need($"info_{i}");
            row.Need<Text>("hint_Text").text = AnalysisInTranslate.GetTableInTranslate(FriendConst.userInfoStringList[i]);
            row.Need<Text>("Date_Text").text = values[i];
        }
    }

    private static string OrNever(int count) => count == 0 ? Never : count.ToString("N0");
}
