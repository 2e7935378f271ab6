using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Whom the player can ask into his team. The team's code brings in those who are no friends yet.</summary>
[UIWidget(WidgetEnum.addPersons, "WidgetWindows/UIWidget_addPersons/UIWidget_addPersons")]
public sealed partial class UIWidget_addPersons(string path) : WidgetWindow(path)
{
    private const int ShortestCode = 2;

    private static readonly Color _codeColor = Color.FromRgb(0x9AFF48), _hintColor = Color.FromRgb(0xACD2F6);

    [TransformPath("panel")] private readonly Node _panel = null!;
    [TransformPath("panel/backBtn")] private readonly IButton _backBtn = null!;
    [TransformPath("panel/PageList")] private readonly IPageList _pageList = null!;
    [TransformPath("panel/PageList/DataIsNone")] private readonly Node _dataIsNone = null!;
    [TransformPath("panel/PageList/DataIsNone/btn_Find")] private readonly IButton _btn_Find = null!;
    [TransformPath("panel/yardTex/yardValueTex")] private readonly Text _yardValueTex = null!;
    [TransformPath("panel/copyBtn")] private readonly IButton _copyBtn = null!;
    [TransformPath("panel/newTeamBtn")] private readonly IButton _newTeamBtn = null!;
    [TransformPath("panel/useYardBtn")] private readonly IButton _useYardBtn = null!;
    [TransformPath("panel/useSoftwareBtn")] private readonly IButton _useSoftwareBtn = null!;
    [TransformPath("panel/Persons_Toggle")] private readonly Toggle _persons_Toggle = null!;
    [TransformPath("panel/Persons_Toggle/Slider")] private readonly Slider _slider = null!;
    [TransformPath("panel/useYardTips")] private readonly Node _useYardTips = null!;
    [TransformPath("panel/useYardTips/btn_Sure")] private readonly IButton _btn_Sure = null!;
    [TransformPath("panel/useYardTips/btn_Cancel")] private readonly IButton _btn_Cancel = null!;
    [TransformPath("panel/useYardTips/InputField")] private readonly InputField _inputField = null!;

    private int _addIndex;

    private static MainSceneMgr Team => Hub.MainSceneMgr;

    public override void Init()
    {
        base.Init();
        _backBtn.onClick.AddListener(Hide);
        _btn_Find.onClick.AddListener(() =>
        {
            Hide();
            Hub.FriendMgr.OpenFriendUI(FriendMgr.EFriendType.AddFriend);
        });
        _newTeamBtn.onClick.AddListener(() => Team.SendMsg_CreateTeam());
        _copyBtn.onClick.AddListener(() => Copy(Team.teamInfo.teamId));
        _useSoftwareBtn.onClick.AddListener(() => Copy(AnalysisInTranslate.GetTableInTranslate2(MainSceneConst.JoinMyTeam, [Team.teamInfo.teamId])));
        _useYardBtn.onClick.AddListener(AskForCode);
        _btn_Cancel.onClick.AddListener(() => _useYardTips.Active = false);
        _btn_Sure.onClick.AddListener(JoinTeam);
        _inputField.Submitted.AddListener(_ => JoinTeam());
        _persons_Toggle.ValueChanged.AddListener(isOn =>
        {
            _slider.Value = isOn ? 1 : 0;
            Team.ReqTeamSetCanReceive(isOn);
        });
        Team.Data.AddListener("OnInTeam", _ => ShowCode(), false);
        Team.Data.AddListener("OutTeam", _ => ShowCode(), false);
        FollowFriends("OnFriendInfoChange", _pageList.UpdateList);
        FollowFriends("OnAddFriend", ShowFriends);
        FollowFriends("OnDelFriend", ShowFriends);
    }

    /// <param name="data">An <see cref="AddPersonInfo"/>.</param>
    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        _addIndex = data is AddPersonInfo info ? info.addIndex : MainSceneMgr.LeftSeat;
        _persons_Toggle.IsOn = Team.canReceive;
        _slider.Value = Team.canReceive ? 1 : 0;
        _useYardTips.Active = false;
        ShowCode();
        base.Show(data, ok, cancel);
        ShowFriends();
        UIWindowEffect.ShowWindow_Scale(_panel, PopSeconds);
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
        _yardValueTex.text = isInTeam ? Team.teamInfo.teamId : AnalysisInTranslate.GetTableInTranslate(MainSceneConst.NoCodeYet);
        (_yardValueTex.Color, _yardValueTex.Size) = isInTeam ? (_codeColor, 48) : (_hintColor, 32);
        _copyBtn.Node.Active = _useSoftwareBtn.Node.Active = isInTeam;
        _newTeamBtn.Node.Active = _useYardBtn.Node.Active = !isInTeam;
    }

    private void AskForCode()
    {
        _inputField.text = "";
        UIWindowEffect.ShowWindow_Scale(_useYardTips, PopSeconds);
        _inputField.Focus();
    }

    private void JoinTeam()
    {
        if (_inputField.text.Trim() is { Length: >= ShortestCode } code) Team.SendMsg_JoinTeam(code, Hide);
        else Popups.Say(MainSceneConst.CodeTooShort);
    }
}
