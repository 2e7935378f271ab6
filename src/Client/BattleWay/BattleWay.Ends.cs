using CsMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The ways out of a battle.</summary>
public sealed partial class BattleWay
{
    private bool _isSilenceShown;

    /// <summary>A battle that can't go on. In the middle of it the player reads why before he leaves.</summary>
    public void EndWith(string reason)
    {
        if (Step == BattleStep.Running && MobaGameSys.instance.WidgetSingleSelect is { } notice) notice.Show(reason, () => Leave(isAbnormal: true));
        else Leave(isAbnormal: true, reason);
    }

    /// <summary>Nothing has come from the battle's server for long. In the middle of a battle the player may want to wait.</summary>
    public void OnSilence()
    {
        if (Step != BattleStep.Running) BreakOff(NoAnswer);
        else if (MobaGameSys.instance.WidgetDoubleSelect is { IsOpen: false } question)
        {
            _isSilenceShown = true;
            question.Show(StillSilent, () => Leave(isAbnormal: true), () => _isSilenceShown = false);
        }
    }

    /// <summary>The server is there again: nobody has to decide any more.</summary>
    public void OnHeard()
    {
        if (_isSilenceShown) MobaGameSys.instance.WidgetDoubleSelect?.CancelData();
    }

    /// <summary>Takes back all that was asked about the line.</summary>
    public void ForgetQuestions()
    {
        _isSilenceShown = false;
        MobaGameSys.instance.WidgetDoubleSelect?.Hide();
    }

    /// <summary>Back to where the player came from, in whatever step his battle is.</summary>
    /// <param name="reason">Tells him there why. Then it was not his wish: if the line was lost too, he finds his battle again.</param>
    public void Leave(bool isAbnormal, string? reason = null)
    {
        if (Step is BattleStep.None or BattleStep.Sought) return;
        BattleLoadData? battle = _battle;
        Drop();
        HasLeft = isAbnormal && reason is null && battle is { Room: not null };
        if (battle?.Left is { } left)
        {
            left(isAbnormal, reason);
            return;
        }
        if (isAbnormal) Link.AbnormalBackToHall();
        else if (battle is null or { Room: not null }) Link.BackToHall();
        else Link.NoviceGuideBackToHall();
        if (reason is not null) Popups.Say(reason);
    }

    /// <summary>How a battle without a server went. A lesson has no result.</summary>
    public void TakeResult(c2s_info_game_gameOver result)
    {
        if (_battle?.Offline?.Start.PlayerInfos is not { } players) return;
        // A server would add who they are.
        foreach (c2s_info_game_gameOver.Types.I_gameOverUserInfo user in result.UserArr) user.PlayerInfo = players.Find(player => player.Uid == user.Uid)?.ToMessage();
        Hub.battleOverMgr.SetGameOverData(result);
    }

    /// <summary>The server has ended the battle behind a lost line. It tells the result to whoever reports one; his own counts no more.</summary>
    public void AskHowItEnded()
    {
        if (Step is BattleStep.None or BattleStep.Over || _battle is { Room: null }) return;
        Gateway.Send(new c2s_info_game_gameOver());
        BattleLoadData? battle = _battle;
        // It may still be loading, and go on to run.
        IEnumeratorTool.WaitingForExec(PatienceForResult, () =>
        {
            if (battle == _battle && Step is not (BattleStep.None or BattleStep.Over)) BreakOff(EndedWithoutHim);
        });
    }

    /// <summary>The battle itself has found that it can't go on.</summary>
    public void BreakOff()
    {
        if (Step == BattleStep.Loading) BreakOff(NotLoaded);
        else Leave(isAbnormal: true);
    }

    private void BreakOff(int reason) => Leave(isAbnormal: true, AnalysisInTranslate.GetTableInTranslate(reason));

    /// <summary>May come before the battle itself has: then only the result is left to see.</summary>
    [Push]
    private void OnGameOver(c2s_info_game_gameOver record)
    {
        if (Step is not (BattleStep.Coming or BattleStep.Loading or BattleStep.Running) || _battle is { Room: null }) return;
        BDebug.Log("收到服务器通知游戏结束...>>>", LogType.UI);
        Hub.battleOverMgr.SetGameOverData(record);
        if (Step != BattleStep.Running)
        {
            Leave(isAbnormal: false);
            return;
        }
        MobaGameSys battle = MobaGameSys.instance;
        battle.WidgetSingleSelect?.Hide();
        ForgetQuestions();
        battle.TakeVerdict(CampTool.GetEnemyCamp((ECamp)record.WinCamp));
        battle.UnLoadGame();
    }

    /// <summary>Nothing of the battle stays, and the lobby is there again.</summary>
    private void Drop()
    {
        _battle = null;
        _isSilenceShown = false;
        if (Link.GameNowState == GameState.InBattle) Link.GameNowState = GameState.InHall;
        Go(Link.GameNowState == GameState.InMatch ? BattleStep.Sought : BattleStep.None);
        MobaGameSys.instance.UnLoadGame();
        MobaGameSys.instance.QuitBattleScene();
        M_Network.Inst?.DisconnectUDP();
        Screen?.Hide();
        BattleDoor.BackToLobby();
    }
}
