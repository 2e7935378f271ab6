/*
 * Leads the player through the result in two stages. Show takes the data of the finished battle,
 * sorts the players into teams and puts everybody on the podium; the confirm button then opens the
 * rewards, or runs the caller's ok action if there is one. _battleGameEndData, _teamPlayerList and
 * _myCamp are shared with the rows, the rewards and the offer to play again, so SetTeamInfo must
 * fill them before those run. Leave hides the window before the next step, and Hide stops tweens
 * and routines and clears the heroes.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The result of a battle: first everybody on the podium, then what it has brought the player.</summary>
[UIWidget(WidgetEnum.BattleOver, "WidgetWindows/UIWidget_BattleOver/UIWidget_BattleOver")]
public sealed partial class UIWidget_BattleOver(string path) : WidgetWindow(path)
{
    private const int VictoryMusic = 20003, DefeatMusic = 20004;
    private const int VictoryWord = 30807025, DefeatWord = 30807026;
    private const float MusicFade = 1.5f;

    /// <summary>How much of the screen the player's side takes.</summary>
    private const float WinnersShare = 0.57f, LosersShare = 0.47f;

    /// <summary>From the seam of the sides to the middle of the wreath: that of a victory hangs clear of it, that of a defeat has its gem on it.</summary>
    private const float WinnersWreath = -157, LosersWreath = 58;

    [TransformPath("subWinPodium/podiumUIfar")] private readonly Node _farPodium = null!;
    [TransformPath("subWinPodium/podiumUIfar/particularsBtn")] private readonly IButton _particularsButton = null!;
    [TransformPath("subWinPodium/podiumUIfar/affirmBtn")] private readonly IButton _confirmButton = null!;
    [TransformPath("subWinPodium/podiumUInear")] private readonly Node _nearPodium = null!;
    [TransformPath("subWinPodium/podiumUInear/ToMainBtn")] private readonly IButton _toMainButton = null!;
    [TransformPath("subWinPodium/img_result")] private readonly Image _resultImage = null!;
    [TransformPath("subWinPodium/img_result/glow")] private readonly Node _glow = null!;
    [TransformPath("subWinPodium/img_result/word")] private readonly Image _word = null!;
    [TransformPath("mask")] private readonly Rect _mask = null!;
    [TransformPath("Anim/anim_OpenFar")] private readonly VqAnimatorTotalCommander _farOpening = null!;
    [TransformPath("Anim/anim_OpenNear")] private readonly VqAnimatorTotalCommander _nearOpening = null!;

    /// <summary>By camp: blue, then red. The player stands in the middle of three.</summary>
    private readonly List<PlayerBattleData>[] _teamPlayerList = [[], []];

    private BattleOverMgr.BattleGameEndData _battleGameEndData = null!;
    private PlayerBattleData? _myData;

    /// <summary>The player's place in the list of teams.</summary>
    private int _myCamp;

    /// <summary>What follows a battle without a server, which brings nothing and isn't repeated.</summary>
    private Action? _goOn;

    /// <summary>
    /// WinCamp counts from 1 and _myCamp from 0: WinCamp 2 is a victory for _myCamp 1.
    /// </summary>
    private bool HasWon => _battleGameEndData.WinCamp == _myCamp + 1;

    private List<PlayerBattleData> OwnTeam => _teamPlayerList[_myCamp];

    public override void Init()
    {
        base.Init();
        InitRows();
        InitAgain();
        _particularsButton.onClick.AddListener(ShowDetails);
        _confirmButton.onClick.AddListener(() =>
        {
            if (_goOn is null) OpenExpPlane();
            else Leave(_goOn);
        });
        _toMainButton.onClick.AddListener(() => Leave(GoToMain));
    }

    /// <param name="ok">Where there is no lobby: what to do when the player has seen enough.</param>
    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // Kept before the data is checked, because the early way out needs it too.
        _goOn = ok;
        if (Hub.battleOverMgr.BattleGameEndInfo is not { } end)
        {
            BDebug.Log("战斗数据异常", "red", LogType.UI);
            Leave(_goOn ?? GoToMain);
            return;
        }
        _battleGameEndData = end;
        // HasWon, IsDuel and the rows depend on the teams, so this comes before any drawing.
        SetTeamInfo();
        // The ok action isn't passed on; the confirm button runs it through _goOn.
        base.Show(data);
        if (UIManager.Inst.GetWindow(Windows.Main) is { IsClose: false } main) main.Close();
        ShowBackground();
        UpdatePlayerInfo();
        (_farPodium.Active, _nearPodium.Active) = (true, false);
        OpenAgain();
        _farOpening.PlayAll();
        AudioTool.PlayBGM(InterfaceSound.SoundOf(HasWon ? VictoryMusic : DefeatMusic), fadeInValue: MusicFade, fadeOutValue: MusicFade);
    }

    public override void Hide()
    {
        base.Hide();
        // Tweens left running would go on changing rows and texts that the next result uses again.
        CloseRewards();
        CloseAgain();
        _podium.Clear();
        _podium.IsShown = false;
    }

    public override void Destroy()
    {
        // The podium took its root out of the window's tree, so it wouldn't go with the window and
        // has to be destroyed by itself.
        _podium.Destroy();
        base.Destroy();
    }

    private void SetTeamInfo()
    {
        int me = Hub.mUserInfo.Uid;
        _myData = _battleGameEndData.PlayerBattleList.Find(player => player.PlayerInfoData.Uid == me);
        if (_myData is null) BDebug.Log("出问题了!返回数据里没有当前玩家 MyCamp = -1", "red", LogType.UI);
        // Serves as index into _teamPlayerList: 1 for red, otherwise 0, also when the player has
        // no entry.
        _myCamp = _myData?.PlayerInfoData.Camp == (int)ECamp.ERed ? 1 : 0;
        for (int team = 0; team < _teamPlayerList.Length; team++)
        {
            _teamPlayerList[team].Clear();
            // Camps in the data count from 1, so list 0 takes camp 1. The player is left out here
            // and put in his place below.
            _teamPlayerList[team].AddRange(_battleGameEndData.PlayerBattleList.Where(player => player != _myData && player.PlayerInfoData.Camp == team + 1));
        }
        // The count is that of the mates alone: two put him at index 1, one or none at index 0.
        if (_myData is not null) OwnTeam.Insert(OwnTeam.Count == 2 ? 1 : 0, _myData);
    }

    /// <summary>
    /// Puts mask and wreath back at the seam, since GrowOwnSide has moved both if the rewards were
    /// opened in an earlier showing.
    /// </summary>
    private void ShowBackground()
    {
        _resultImage.Sprite = BResources.Load<Sprite>(HasWon ? BattleOverConst.clearing_victory : BattleOverConst.clearing_defeat);
        (float seam, float aside) = HasWon ? (WinnersShare, WinnersWreath) : (LosersShare, LosersWreath);
        // The seam is a share of the width and the offset is fixed: at a width of 2000 a victory
        // has its seam at 1140 and the wreath at 983.
        HangWreath(seam, aside);
        _word.Sprite = AnalysisInTranslate.GetResourceObj(HasWon ? VictoryWord : DefeatWord) as Sprite;
        _word.SetNativeSize();
        _glow.Active = HasWon;
        (_mask.AnchorMax, _mask.SizeDelta) = (new Vector2(seam, 1), Vector2.Zero);
    }

    /// <summary>
    /// The spread copies only the outer list. The two team lists stay shared with this window, and
    /// SetTeamInfo refills them for the next battle.
    /// </summary>
    private void ShowDetails() => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleDetail)?.Show(
        new BattleDetailInfo { teamPlayerList = [.. _teamPlayerList], myCamp = _myCamp });

    /// <summary>
    /// Used where no ok action was given, so a battle without a server sends no leave request.
    /// </summary>
    private static void GoToMain()
    {
        Hub.battleOverMgr.ReqPlayLeave();
        UIManager.Inst.ShowWindow(Windows.Main);
        LobbyMusic.Play();
    }

    private void Leave(Action then)
    {
        // Hiding comes first, so that tweens, routines and heroes are gone before the next step
        // opens something else.
        Hide();
        then();
    }
}
