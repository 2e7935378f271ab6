using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Whom the player can ask into his team. The team's code brings in those who are no friends yet.</summary>
[UIWidget((int)WidgetEnum.addPersons, "WidgetWindows/UIWidget_addPersons/UIWidget_addPersons")]
public sealed partial class UIWidget_addPersons(string path) : WidgetWindow(path)
{
    private const int ShortestCode = 2;

    private static readonly Color CodeColor = Color.FromRgb(0x9AFF48), HintColor = Color.FromRgb(0xACD2F6);

    [TransformPath("panel")] private readonly Node panel = null!;
    [TransformPath("panel/backBtn")] private readonly IButton backBtn = null!;
    [TransformPath("panel/PageList")] private readonly IPageList pageList = null!;
    [TransformPath("panel/PageList/DataIsNone")] private readonly Node DataIsNone = null!;
    [TransformPath("panel/PageList/DataIsNone/btn_Find")] private readonly IButton btn_Find = null!;
    [TransformPath("panel/yardTex/yardValueTex")] private readonly Text yardValueTex = null!;
    [TransformPath("panel/copyBtn")] private readonly IButton copyBtn = null!;
    [TransformPath("panel/newTeamBtn")] private readonly IButton newTeamBtn = null!;
    [TransformPath("panel/useYardBtn")] private readonly IButton useYardBtn = null!;
    [TransformPath("panel/useSoftwareBtn")] private readonly IButton useSoftwareBtn = null!;
    [TransformPath("panel/Persons_Toggle")] private readonly Toggle Persons_Toggle = null!;
    [TransformPath("panel/Persons_Toggle/Slider")] private readonly Slider slider = null!;
    [TransformPath("panel/useYardTips")] private readonly Node useYardTips = null!;
    [TransformPath("panel/useYardTips/btn_Sure")] private readonly IButton btn_Sure = null!;
    [TransformPath("panel/useYardTips/btn_Cancel")] private readonly IButton btn_Cancel = null!;
    [TransformPath("panel/useYardTips/InputField")] private readonly InputField inputField = null!;

    private int addIndex;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    private static MainSceneMgr Team => Hub.MainSceneMgr;

    public override void Init()
    {
        base.Init();
        backBtn.onClick.AddListener(Hide);
        btn_Find.onClick.AddListener(() =>
        {
            Hide();
            Hub.FriendMgr.OpenFriendUI(FriendMgr.EFriendType.AddFriend);
        });
        newTeamBtn.onClick.AddListener(() => Team.SendMsg_CreateTeam());
        copyBtn.onClick.AddListener(() => Copy(Team.teamInfo.teamId));
        useSoftwareBtn.onClick.AddListener(() => Copy(AnalysisInTranslate.GetTableInTranslate2(MainSceneConst.JoinMyTeam, [Team.teamInfo.teamId])));
        useYardBtn.onClick.AddListener(AskForCode);
        btn_Cancel.onClick.AddListener(() => useYardTips.Active = false);
        btn_Sure.onClick.AddListener(JoinTeam);
        inputField.Submitted.AddListener(_ => JoinTeam());
        Persons_Toggle.ValueChanged.AddListener(isOn =>
        {
            slider.Value = isOn ? 1 : 0;
            Team.ReqTeamSetCanReceive(isOn);
        });
        Team.Data.AddListener("OnInTeam", _ => ShowCode(), false);
        Team.Data.AddListener("OutTeam", _ => ShowCode(), false);
        FollowFriends("OnFriendInfoChange", pageList.UpdateList);
        FollowFriends("OnAddFriend", ShowFriends);
        FollowFriends("OnDelFriend", ShowFriends);
    }

    /// <param name="data">An <see cref="AddPersonInfo"/>.</param>
    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        addIndex = data is AddPersonInfo info ? info.addIndex : MainSceneMgr.LeftSeat;
        Persons_Toggle.IsOn = Team.canReceive;
        slider.Value = Team.canReceive ? 1 : 0;
        useYardTips.Active = false;
        ShowCode();
        base.Show(data, ok, cancel);
        ShowFriends();
        UIWindowEffect.ShowWindow_Scale(panel, PopSeconds);
    }

    /// <summary>For whatever program the player talks with his friends in.</summary>
    private static void Copy(string text)
    {
        Clipboard.Text = text;
        Popups.Toast(MainSceneConst.Copied);
    }

    private void ShowCode()
    {
        bool isInTeam = Team.teamInfo.isInTeam;
        yardValueTex.text = isInTeam ? Team.teamInfo.teamId : AnalysisInTranslate.GetTableInTranslate(MainSceneConst.NoCodeYet);
        (yardValueTex.Color, yardValueTex.Size) = isInTeam ? (CodeColor, 48) : (HintColor, 32);
        copyBtn.Node.Active = useSoftwareBtn.Node.Active = isInTeam;
        newTeamBtn.Node.Active = useYardBtn.Node.Active = !isInTeam;
    }

    private void AskForCode()
    {
        inputField.text = "";
        UIWindowEffect.ShowWindow_Scale(useYardTips, PopSeconds);
        inputField.Focus();
    }

    private void JoinTeam()
    {
        if (inputField.text.Trim() is { Length: >= ShortestCode } code) Team.SendMsg_JoinTeam(code, Hide);
        else Popups.Say(MainSceneConst.CodeTooShort);
    }
}
