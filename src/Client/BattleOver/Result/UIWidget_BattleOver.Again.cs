using System.Collections;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Another battle with the same players, as long as the server keeps their room.</summary>
public sealed partial class UIWidget_BattleOver
{
    private const int NoRoutine = -1;

    private static readonly Color _leftColor = new(1, 64 / 255f, 55 / 255f), _readyColor = new(189 / 255f, 246 / 255f, 155 / 255f);

    [TransformPath("subWinPodium/podiumUInear/ctrl_Again/agame")] private readonly IButton _agameBtn = null!;
    [TransformPath("subWinPodium/podiumUInear/ctrl_Again/agame/agameTex")] private readonly Text _agameTex = null!;
    [TransformPath("subWinPodium/podiumUInear/ctrl_Again/teammate_1")] private readonly Image _teammate_1 = null!;
    [TransformPath("subWinPodium/podiumUInear/ctrl_Again/teammate_2")] private readonly Image _teammate_2 = null!;
    [TransformPath("Anim/anim_Again")] private readonly VqMovementAnchoredAnimator _anim_Again = null!;

    private int _eid = NoRoutine;
    private bool _isHide;

    private Image[] Mates => [_teammate_1, _teammate_2];

    private static BattleOverMgr Room => Hub.battleOverMgr;

    private void InitAgain()
    {
        _agameBtn.onClick.AddListener(Agame);
        Hub.AntiAddictionMgr.Data.AddListener("OnSetPlayerNotPlay", _ =>
        {
            if (IsOpen) HideCtrlAgain();
        }, false);
        Room.Data.AddListener("OnPlayAgainReadyOrNot", _ => SetLeaveAndReady(), false);
        Room.Data.AddListener("OnPlayAgainTimeStart", _ => OnPlayAgainTimeStart(), false);
    }

    private void OpenAgain()
    {
        AnalysisInTranslate.SetText(_agameTex, BattleOverConst.word_7);
        SetLeaveAndReady();
        if (Hub.AntiAddictionMgr.notPlay) HideCtrlAgain();
        Run(CloseRoomDelay());
    }

    private void CloseAgain()
    {
        if (_eid != NoRoutine) IEnumeratorTool.StopRoutineImmediately(_eid);
        _eid = NoRoutine;
        _anim_Again.Stop();
        _anim_Again.ResetToStaticState();
        _isHide = false;
    }

    private void Run(IEnumerator routine)
    {
        if (_eid != NoRoutine) IEnumeratorTool.StopRoutineImmediately(_eid);
        _eid = IEnumeratorTool.StartRoutine(routine);
    }

    private void Agame()
    {
        LobbyMusic.Play();
        if (!_isHide) Room.ReqPlayAgain();
    }

    /// <summary>Playing again is over for this battle.</summary>
    private void HideCtrlAgain()
    {
        if (_isHide) return;
        _isHide = true;
        _anim_Again.Play();
    }

    private void SetLeaveAndReady()
    {
        if (!IsOpen) return;
        UpdateTeammate(-1);
        if (OwnTeam.Exists(mate => mate != _myData && Room.playLeaveUIDList.Contains(mate.PlayerInfoData.Uid))) HideCtrlAgain();
    }

    private IEnumerator CloseRoomDelay()
    {
        int remaining = Room.endStamp - Hub.mUserInfo.GetStampServerTime() + BattleOverConst.closeRoomTime;
        if (remaining > 0) yield return Wait.RealSeconds(remaining);
        HideCtrlAgain();
    }

    private void OnPlayAgainTimeStart()
    {
        if (IsOpen) Run(CountDown());
    }

    private IEnumerator CountDown()
    {
        _anim_Again.Stop();
        _anim_Again.ResetToStaticState();
        for (int left = BattleOverConst.countDownTime; left > 0; left--)
        {
            UpdateTeammate(left);
            AnalysisInTranslate.SetText(_agameTex, BattleOverConst.againBtn_num, left.ToString());
            yield return Wait.RealSeconds(1);
        }
        AnalysisInTranslate.SetText(_agameTex, BattleOverConst.word_7);
        HideCtrlAgain();
    }

    /// <param name="left">Seconds; -1 while nobody counts.</param>
    private void UpdateTeammate(int left)
    {
        PlayerBattleData[] mates = [.. OwnTeam.Where(player => player != _myData)];
        for (int i = 0; i < Mates.Length; i++)
        {
            Mates[i].Node.Active = i < mates.Length;
            if (i < mates.Length) ShowMate(Mates[i], mates[i].PlayerInfoData, left);
        }
        // Whoever has asked for another battle sees that it was heard.
        _agameBtn.interactable = !Room.playAgainUIDList.Contains(Hub.mUserInfo.Uid);
        AnalysisInTranslate.SetButtonSprite(_agameBtn, _agameBtn.interactable ? ButtonColors.Yellow : ButtonColors.Grey);
    }

    private static void ShowMate(Image icon, PlayerInfo mate, int left)
    {
        icon.Sprite = ChooseHeroMgr.HeroPicture(mate.HeroId);
        Text state = icon.Node.Find<Text>("txt_ready")!;
        bool hasLeft = Room.playLeaveUIDList.Contains(mate.Uid), isReady = Room.playAgainUIDList.Contains(mate.Uid);
        icon.Node.Find<Image>("img_mask")!.Fill = hasLeft || isReady ? 0 : 1;
        (state.text, state.Color) = (hasLeft, isReady) switch
        {
            (true, _) => (AnalysisInTranslate.GetTableInTranslate(BattleOverConst.word_6), _leftColor),
            (_, true) => (AnalysisInTranslate.GetTableInTranslate(BattleOverConst.word_4), _readyColor),
            _ => (left < 0 ? "" : left.ToString(), Color.White),
        };
    }
}
