using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class Subwindow_FriendList(Node transform) : FriendPage(transform)
{
    private const int Minute = 60, Hour = 3600, Day = 86400;

    private static readonly Color OnlineColor = Color.FromRgb(0x2CFF22), MatchingColor = Color.FromRgb(0xFFBD2E), PlayingColor = Color.FromRgb(0xFF2534);

    [TransformPath("img_Bg/txt_OnlineNum")] private readonly Text txt_OnlineNum = null!;
    [TransformPath("ipagelist_Friend")] private readonly IPageList ipagelist_Friend = null!;
    [TransformPath("txt_Tip")] private readonly Text txt_Tip = null!;

    private List<FriendClientInfo> friendList = [];

    public override void Init()
    {
        base.Init();
        Follow("OnUpdateFriendList");
        m_Mgr.Data.AddListener("OnFriendInfoChange", friend =>
        {
            int row = friendList.IndexOf((FriendClientInfo)friend!);
            if (!IsClose && row >= 0) ipagelist_Friend.UpdateItemByIndex(row);
        }, false);
    }

    /// <summary>How long somebody has been away, in the largest unit that fits.</summary>
    public static string OfflineText(int seconds) => seconds switch
    {
        >= FriendConst.offlineMaxShowTime => Words(FriendConst.OfflineLong, FriendConst.offlineMaxShowTime / Day),
        >= Day => Words(FriendConst.OfflineDays, seconds / Day),
        >= Hour => Words(FriendConst.OfflineHours, seconds / Hour),
        _ => Words(FriendConst.OfflineMinutes, Math.Max(1, seconds / Minute)),
    };

    protected override void UpdateUI()
    {
        friendList = [.. m_Mgr.GetFriendList().OrderByDescending(friend => friend.score)];
        txt_OnlineNum.text = $"{AnalysisInTranslate.GetTableInTranslate(FriendConst.FriendCount)}   {friendList.Count}/{m_Mgr.GetMaxFriendNum()}";
        ipagelist_Friend.Data(friendList.Count, "Windows/Friend/FriendItem", ShowRow);
        ipagelist_Friend.UpdateList();
        txt_Tip.Node.Active = friendList.Count == 0;
    }

    private static string Words(int id, int number) => AnalysisInTranslate.GetTableInTranslate2(id, [number.ToString()]);

    private void ShowRow(int index, Node row)
    {
        FriendClientInfo friend = friendList[index];
        ShowPlayer(row, friend.nickname, friend.score, friend.headID, friend.frameID);
        row.Find<Text>("txt_Num")!.text = (index + 1).ToString();
        (string state, Color color) = StateOf(friend);
        Text label = row.Find<Text>("img_State/txt_State")!;
        (label.text, label.Color) = (state, color);
        row.Find<Image>("img_State/img_Point")!.Color = color;
        row.Find<Image>("img_Bg")!.Color = Color.White.WithAlpha(friend.IsOffline ? 0.6f : 1);
        OnClick(row, "img_Bg", () => OpenOptions(row, friend.uid, EOptionType.Check | EOptionType.Delete));
    }

    private static (string, Color) StateOf(FriendClientInfo friend) => friend switch
    {
        { IsOnline: true } => (AnalysisInTranslate.GetTableInTranslate(FriendConst.Online), OnlineColor),
        { IsMatching: true } => (AnalysisInTranslate.GetTableInTranslate(FriendConst.Matching), MatchingColor),
        { IsPlaying: true } => (AnalysisInTranslate.GetTableInTranslate(FriendConst.Playing), PlayingColor),
        _ => (OfflineText(GameDataManager.Inst.UserData!.mUserInfo.GetStampServerTime() - friend.time), Color.White.WithAlpha(0.7f)),
    };
}
