using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Owns the player's one battle on its whole way. Whoever seeks, begins or ends a battle asks here, and each way ends in
/// the battle, in its result, or in the lobby with a sentence.
/// </summary>
public sealed partial class BattleWay : LobbyManager
{
    /// <summary>Texts.</summary>
    private const int NotLoaded = 2517, NotBegun = 2518, NoAnswer = 2519, StillSilent = 2520, EndedWithoutHim = 2521;

    /// <summary>Seconds.</summary>
    private const float PatienceForStart = 15, PatienceForCancel = 5, PatienceForResult = 5;

    private BattleStep _step;
    private BattleLoadData? _battle;

    /// <summary>Grows with each step: whoever has waited sees whether the step is still his.</summary>
    private int _turn;

    /// <summary>A battle may end without telling anybody, so it is asked itself.</summary>
    public BattleStep Step => _step == BattleStep.Running && !MobaGameSys.instance.IsRunning ? BattleStep.Over : _step;

    /// <summary>He has wanted to leave his last battle before its end, and looked for no other since.</summary>
    public bool HasLeft { get; private set; }

    private static NetManager Link => Hub.netManager;

    /// <summary>The server has begun to look for players. A lesson goes on until they are there.</summary>
    public void Seek()
    {
        HasLeft = false;
        Link.GameNowState = GameState.InMatch;
        if (_battle is null) Go(BattleStep.Sought);
    }

    /// <summary>The player doesn't want to wait any longer. A server that never answers that can't hold him.</summary>
    public void AskToStopSeeking()
    {
        Link.GameNowState = GameState.InHall;
        if (_step == BattleStep.Sought) EndLater(PatienceForCancel, () => Hub.battleMatchingMgr.End());
    }

    public void StopSeeking()
    {
        if (Link.GameNowState == GameState.InMatch) Link.GameNowState = GameState.InHall;
        if (_step == BattleStep.Sought) Go(BattleStep.None);
    }

    /// <summary>The server has been asked to begin again, for this player, the battle that he has lost.</summary>
    public void Expect()
    {
        if (_battle is not null) return;
        Link.GameNowState = GameState.InBattle;
        Go(BattleStep.Coming);
        EndLater(PatienceForStart, () => BreakOff(NoAnswer));
    }

    /// <summary>Loads a battle behind its screen, and leads into it.</summary>
    /// <returns>False when there is nothing to begin: it was pressed twice, or told twice.</returns>
    public bool Begin(BattleLoadData battle)
    {
        if (_battle is { } current)
        {
            if (battle.Room is not { } room || room.RoomId == current.Room?.RoomId) return false;
            // People wait in the new one: a lesson gives way, and so does a battle that the server has forgotten.
            Drop();
        }
        (_battle, HasLeft) = (battle, false);
        Go(BattleStep.Loading);
        if (battle.Room is not null)
        {
            Link.GameNowState = GameState.InBattle;
            HideWidget(WidgetEnum.BattleMatching);
        }
        IEnumeratorTool.StartRoutine(Guard(Load(battle), _turn));
        (UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleLoad) as UIWidget_BattleLoad)?.Present(battle);
        return true;
    }

    /// <summary>Whoever logs out leaves his battle, too.</summary>
    public override void ResetData()
    {
        if (Step != BattleStep.None) Drop();
        HasLeft = false;
    }

    private static void HideWidget(WidgetEnum widget) => UIWidgetManager.Inst.FindWidget(widget)?.Hide();

    private void Go(BattleStep step)
    {
        _step = step;
        _turn++;
    }

    private void EndLater(float seconds, Action end)
    {
        int turn = _turn;
        IEnumeratorTool.WaitingForExec(seconds, () =>
        {
            if (turn == _turn) end();
        });
    }
}

public sealed partial class UserNetData
{
    public BattleWay battleWay => Get<BattleWay>();
}
