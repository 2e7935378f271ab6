/*
 * Runs the window in which the player fills a free seat, by inviting a friend or by passing on his
 * team's code, and where he can enter the code of another team. Init wires the buttons and
 * signals, and Show refreshes what may have changed since the last opening. ShowCode switches
 * between two states: in a team, with a code to copy, or outside of one, with buttons to create or
 * join. Team, code and invitation setting are not kept here but read from MainSceneMgr each time.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Whom the player can ask into his team. The team's code brings in those who are no friends yet.</summary>
[UIWidget(WidgetEnum.addPersons, "WidgetWindows/UIWidget_addPersons/UIWidget_addPersons")]
public sealed partial class UIWidget_addPersons(string path) : WidgetWindow(path)
{
    private const int ShortestCode = 2;

    private static readonly Color _codeColor = Color.FromRgb(0x9AFF48), _hintColor = Color.FromRgb(0xACD2F6);

    /// <summary>
    /// These fields are bound by their paths and must be set before Init, which adds listeners to
    /// them.
    /// </summary>
    [TransformPath("panel")] private readonly Node _panel = null!;
    [TransformPath("panel/backBtn")] private readonly IButton _backButton = null!;
    [TransformPath("panel/PageList")] private readonly IPageList _pageList = null!;
    [TransformPath("panel/PageList/DataIsNone")] private readonly Node _dataIsNone = null!;
    [TransformPath("panel/PageList/DataIsNone/btn_Find")] private readonly IButton _findButton = null!;
    [TransformPath("panel/yardTex/yardValueTex")] private readonly Text _codeText = null!;
    [TransformPath("panel/copyBtn")] private readonly IButton _copyButton = null!;
    [TransformPath("panel/newTeamBtn")] private readonly IButton _newTeamButton = null!;
    [TransformPath("panel/useYardBtn")] private readonly IButton _useYardButton = null!;
    [TransformPath("panel/useSoftwareBtn")] private readonly IButton _useSoftwareButton = null!;
    [TransformPath("panel/Persons_Toggle")] private readonly Toggle _personsToggle = null!;
    [TransformPath("panel/Persons_Toggle/Slider")] private readonly Slider _slider = null!;
    [TransformPath("panel/useYardTips")] private readonly Node _useYardTips = null!;
    [TransformPath("panel/useYardTips/btn_Sure")] private readonly IButton _sureButton = null!;
    [TransformPath("panel/useYardTips/btn_Cancel")] private readonly IButton _cancelButton = null!;
    [TransformPath("panel/useYardTips/InputField")] private readonly InputField _inputField = null!;

    /// <summary>
    /// The seat to fill, in MainSceneMgr's numbering: 0 is the left one, 2 the right one. Show sets
    /// it and Invite reads it.
    /// </summary>
    private int _addIndex;

    private static MainSceneMgr Team => Hub.MainSceneMgr;

    public override void Init()
    {
        base.Init();
        _backButton.onClick.AddListener(Hide);
        _findButton.onClick.AddListener(() =>
        {
            Hide();
            Hub.FriendMgr.OpenFriendUI(FriendMgr.EFriendType.AddFriend);
        });
        // Needs no callback: the new code appears when TeamJoined runs ShowCode.
        _newTeamButton.onClick.AddListener(() => Team.SendMsg_CreateTeam());
        _copyButton.onClick.AddListener(() => Copy(Team.teamInfo.teamId));
        _useSoftwareButton.onClick.AddListener(() => Copy(AnalysisInTranslate.GetTableInTranslate2(MainSceneConst.JoinMyTeam, [Team.teamInfo.teamId])));
        _useYardButton.onClick.AddListener(AskForCode);
        _cancelButton.onClick.AddListener(() => _useYardTips.Active = false);
        _sureButton.onClick.AddListener(JoinTeam);
        _inputField.Submitted.AddListener(_ => JoinTeam());
        // Here isOn means that invitations are taken. When Show sets the toggle to canReceive, no
        // request can follow, as ReqTeamSetCanReceive ignores an unchanged value.
        _personsToggle.ValueChanged.AddListener(isOn =>
        {
            BDebug.Log($"更改自动拒绝{isOn}", LogType.UI);
            _slider.Value = isOn ? 1 : 0;
            Team.ReqTeamSetCanReceive(isOn);
        });
        Team.TeamJoined.AddListener(ShowCode);
        Team.MemberLeft.AddListener(ShowCode);
        // FriendChanged redraws the rows from the present _friends, in their old order;
        // FriendsChanged fetches and sorts the list again.
        FollowFriends(Hub.FriendMgr.FriendChanged, _pageList.UpdateList);
        FollowFriends(Hub.FriendMgr.FriendsChanged, ShowFriends);
    }

    /// <param name="data">An <see cref="AddPersonInfo"/>.</param>
    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // Anything but an AddPersonInfo, null included, means the left seat.
        _addIndex = data is AddPersonInfo info ? info.addIndex : MainSceneMgr.LeftSeat;
        _personsToggle.IsOn = Team.canReceive;
        _slider.Value = Team.canReceive ? 1 : 0;
        _useYardTips.Active = false;
        ShowCode();
        base.Show(data, ok, cancel);
        ShowFriends();
        UIWindowEffect.ShowWindow_Scale(_panel);
    }

    /// <summary>For whatever program the player talks with his friends in.</summary>
    private static void Copy(string text)
    {
        Clipboard.Text = text;
        Popups.Toast(FriendConst.Copied, InterfaceSound.Notice);
    }

    private void ShowCode()
    {
        bool isInTeam = Team.teamInfo.isInTeam;
        _codeText.text = isInTeam ? Team.teamInfo.teamId : AnalysisInTranslate.GetTableInTranslate(MainSceneConst.NoCodeYet);
        (_codeText.Color, _codeText.Size) = isInTeam ? (_codeColor, 48) : (_hintColor, 32);
        _copyButton.Node.Active = _useSoftwareButton.Node.Active = isInTeam;
        _newTeamButton.Node.Active = _useYardButton.Node.Active = !isInTeam;
    }

    private void AskForCode()
    {
        _inputField.text = "";
        UIWindowEffect.ShowWindow_Scale(_useYardTips);
        _inputField.Focus();
    }

    private void JoinTeam()
    {
        // Trimmed before it is measured: " ab " passes with 2 characters and is sent as "AB",
        // while " a " counts 1 and only brings the message. Hide runs once the reply is accepted,
        // so after a refusal the window and the typed code remain.
        if (_inputField.text.Trim() is { Length: >= ShortestCode } code) Team.SendMsg_JoinTeam(code, Hide);
        else Popups.Say(MainSceneConst.CodeTooShort);
    }
}
