/*
 * Runs the offer to play again, from OpenAgain when the result appears to CloseAgain when it
 * hides. HideAgain ends the offer when the room's time is up, a mate has left, the countdown is
 * over or play is forbidden; _isHidden keeps it from running twice and blocks further requests.
 * CloseRoomDelay and CountDown both run in the _waiting slot, which CloseAgain stops. The
 * listeners added in InitAgain outlive a single showing, so those for events from outside check
 * IsOpen first.
 */
using System.Collections;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Another battle with the same players, as long as the server keeps their room.</summary>
public sealed partial class UIWidget_BattleOver
{
    private static readonly Color _leftColor = new(1, 64 / 255f, 55 / 255f), _readyColor = new(189 / 255f, 246 / 255f, 155 / 255f);

    [TransformPath("subWinPodium/podiumUInear/ctrl_Again/agame")] private readonly IButton _againButton = null!;
    [TransformPath("subWinPodium/podiumUInear/ctrl_Again/agame/agameTex")] private readonly Text _againText = null!;
    [TransformPath("subWinPodium/podiumUInear/ctrl_Again/teammate_1")] private readonly Image _firstMate = null!;
    [TransformPath("subWinPodium/podiumUInear/ctrl_Again/teammate_2")] private readonly Image _secondMate = null!;
    [TransformPath("Anim/anim_Again")] private readonly VqMovementAnchoredAnimator _againAnimator = null!;

    private readonly RoutineSlot _waiting = new();

    /// <summary>Seconds; nothing while nobody counts.</summary>
    private int? _left;
    private bool _isHidden;

    private Image[] Mates => [_firstMate, _secondMate];

    private static BattleOverMgr Room => Hub.battleOverMgr;

    private void InitAgain()
    {
        _againButton.onClick.AddListener(PlayAgain);
        Hub.AntiAddictionMgr.PlayEnded.AddListener(() =>
        {
            if (IsOpen) HideAgain();
        });
        Room.PlayAgainAnswered.AddListener(SetLeaveAndReady);
        Room.PlayAgainAsked.AddListener(OnPlayAgainTimeStart);
    }

    private void OpenAgain()
    {
        AnalysisInTranslate.SetText(_againText, BattleOverConst.word_7);
        // Does nothing unless IsOpen is already true, so OpenAgain has to come after the window
        // was opened.
        SetLeaveAndReady();
        if (Hub.AntiAddictionMgr.notPlay) HideAgain();
        _waiting.Run(CloseRoomDelay());
    }

    private void CloseAgain()
    {
        _waiting.Stop();
        // A stopped CountDown doesn't reach its last lines, so the count is cleared here;
        // otherwise the next result would show an old number.
        _left = null;
        _againAnimator.Stop();
        _againAnimator.ResetToStaticState();
        _isHidden = false;
    }

    private void PlayAgain()
    {
        LobbyMusic.Play();
        if (!_isHidden) Room.ReqPlayAgain();
    }

    /// <summary>Playing again is over for this battle.</summary>
    private void HideAgain()
    {
        if (_isHidden) return;
        _isHidden = true;
        _againAnimator.Play();
    }

    private void SetLeaveAndReady()
    {
        if (!IsOpen) return;
        UpdateTeammate();
        // One mate who has left is enough to end the offer. The player himself is not looked at.
        if (OwnTeam.Exists(mate => mate != _myData && Room.playLeaveUIDList.Contains(mate.PlayerInfoData.Uid))) HideAgain();
    }

    private IEnumerator CloseRoomDelay()
    {
        // The room's time runs from the end of the battle, not from the opening of this window.
        // With endStamp 1000, server time 1010 and a closeRoomTime of 30, 20 seconds remain; at
        // zero or less the offer ends at once.
        int remaining = Room.endStamp - Hub.mUserInfo.GetStampServerTime() + BattleOverConst.closeRoomTime;
        if (remaining > 0) yield return Wait.RealSeconds(remaining);
        HideAgain();
    }

    private void OnPlayAgainTimeStart()
    {
        if (IsOpen) _waiting.Run(CountDown());
    }

    private IEnumerator CountDown()
    {
        _againAnimator.Stop();
        _againAnimator.ResetToStaticState();
        // The count is a field because ShowMate prints it for mates who haven't answered. A
        // countDownTime of 3 shows 3, 2 and 1 for a second each; null then marks that nobody
        // counts.
        for (_left = BattleOverConst.countDownTime; _left > 0; _left--)
        {
            UpdateTeammate();
            AnalysisInTranslate.SetText(_againText, BattleOverConst.againBtn_num, _left.ToString()!);
            yield return Wait.RealSeconds(1);
        }
        _left = null;
        AnalysisInTranslate.SetText(_againText, BattleOverConst.word_7);
        HideAgain();
    }

    private void UpdateTeammate()
    {
        PlayerBattleData[] mates = [.. OwnTeam.Where(player => player != _myData)];
        // The loop goes over the icons, not the mates, so icons without a mate are hidden: both in
        // a duel, one in a team of two.
        for (int i = 0; i < Mates.Length; i++)
        {
            Mates[i].Node.Active = i < mates.Length;
            if (i < mates.Length) ShowMate(Mates[i], mates[i].PlayerInfoData);
        }
        // Whoever has asked for another battle sees that it was heard.
        _againButton.interactable = !Room.playAgainUIDList.Contains(Hub.mUserInfo.Uid);
        AnalysisInTranslate.SetButtonSprite(_againButton, _againButton.interactable ? ButtonColors.Yellow : ButtonColors.Grey);
    }

    private void ShowMate(Image icon, PlayerInfo mate)
    {
        icon.Sprite = ChooseHeroMgr.HeroPicture(mate.HeroId);
        Text state = icon.Need<Text>("txt_ready");
        // Leaving outranks being ready: a mate in both lists, who asked and then left, is shown as
        // left. While he is in neither list he gets the count, which is an empty text as long as
        // _left is null.
        bool hasLeft = Room.playLeaveUIDList.Contains(mate.Uid), isReady = Room.playAgainUIDList.Contains(mate.Uid);
        icon.Need<Image>("img_mask").Fill = hasLeft || isReady ? 0 : 1;
        (state.text, state.Color) = (hasLeft, isReady) switch
        {
            (true, _) => (AnalysisInTranslate.GetTableInTranslate(BattleOverConst.word_6), _leftColor),
            (_, true) => (AnalysisInTranslate.GetTableInTranslate(BattleOverConst.word_4), _readyColor),
            _ => ($"{_left}", Color.White),
        };
    }
}
