using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The card of another player. Its body comes with the server's answer.</summary>
[UIWidget((int)WidgetEnum.UserInfo, "WidgetWindows/UIWidget_Friend/UIWidget_UserInfo")]
public sealed class UIWidget_UserInfo(string path) : WidgetWindow(path)
{
    private const string Never = "--";

    [TransformPath("btn_Close")] private readonly IButton btn_Close = null!;
    [TransformPath("ctrl_Info")] private readonly Node ctrl_Info = null!;
    [TransformPath("ctrl_Info/ctrl_Head/img_Head")] private readonly Image img_Head = null!;
    [TransformPath("ctrl_Info/ctrl_Head/img_Frame")] private readonly Image img_Frame = null!;
    [TransformPath("ctrl_Info/ctrl_Name/txt_Name")] private readonly Text txt_Name = null!;
    [TransformPath("ctrl_Info/btn_ID/txt_ID")] private readonly Text txt_ID = null!;
    [TransformPath("ctrl_Info/ctrl_Cup/Date_Text")] private readonly Text Date_Text = null!;
    [TransformPath("ctrl_Info/ctrl_DetailInfo")] private readonly Node ctrl_DetailInfo = null!;

    private int uID;

    public override void Init() => btn_Close.onClick.AddListener(Hide);

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        uID = (int)(data ?? 0);
        ctrl_Info.Active = false;
        base.Show(data, ok, cancel);
        GameDataManager.Inst.UserData!.FriendMgr.ReqGetUserInfoShow(uID, card =>
        {
            // The answer to an earlier card may still come.
            if (card.uid == uID) SetInfo(card);
        });
    }

    private void SetInfo(UserInfoShowClient card)
    {
        ctrl_Info.Active = true;
        img_Head.Sprite = AnalysisInTranslate.GetPlayerHeadSprite(card.headID);
        img_Frame.Sprite = AnalysisInTranslate.GetPictureFrameSprite(card.frameID);
        (txt_Name.text, txt_ID.text, Date_Text.text) = (card.nickname, card.uidCode, card.maxScore.ToString("N0"));
        string[] values =
        [
            card.GetMapMainRate(), card.GetMapPKRate(), card.mvp.ToString(), OrNever(card.BrawlWins), card.kill2.ToString(),
            card.kill3.ToString(), OrNever(card.BossWins), OrNever(card.BossDamage),
        ];
        for (int i = 0; i < values.Length; i++)
        {
            Node row = ctrl_DetailInfo.Find($"info_{i}")!;
            row.Find<Text>("hint_Text")!.text = AnalysisInTranslate.GetTableInTranslate(FriendConst.userInfoStringList[i]);
            row.Find<Text>("Date_Text")!.text = values[i];
        }
    }

    private static string OrNever(int count) => count == 0 ? Never : count.ToString("N0");
}
