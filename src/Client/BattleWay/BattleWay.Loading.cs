/*
 * Loads a battle as a coroutine that Guard moves on step by step. Load connects, opens the scene,
 * runs the battle's own loading steps and waits for its start signal before the step becomes
 * Running. Reported progress resets the standstill counter; too long a standstill, or an exception
 * in a step, leads to BreakOff.
 */
using System.Collections;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class BattleWay
{
    private const float SecondsToAppear = 0.1f;

    /// <summary>Seconds without any progress. A long frame counts little: it has worked.</summary>
    private const float LongestStandstill = 90, LongestFrame = 0.1f;

    private float _standstill;

    private static UIWidget_BattleLoad? Screen => UIWidgetManager.Inst.FindWidget(WidgetEnum.BattleLoad) as UIWidget_BattleLoad;

    /// <summary>The loading screen stays until the first frame of the battle has run.</summary>
    private IEnumerator Load(BattleLoadData load)
    {
        if (load.Room is { } room) M_Network.Inst?.ConnectUDP(room.Host, room.Port);
        yield return Wait.RealSeconds(SecondsToAppear);
        Garbage.Drop();
        yield return null;

        BattleDoor.OpenScene();
        VqTools.AllowMultiTouch(true);
        MobaGameSys battle = MobaGameSys.Open();
        battle.Init(Scenes.Active.Roots, new BattleHost());
        bool hasBegun = false;
        battle.SignalSet.UpdateProgressSignal.AddListener(ShowProgress);
        battle.SignalSet.OnStartGameSignal.AddListener(() => hasBegun = true);
        BDebug.Log($"战斗模式= {load.EBattleMode}", LogType.UI);
        // Moved on by hand, one step a frame: what the steps yield is ignored, and their
        // exceptions rise through Load to GoOn.
        IEnumerator steps = battle.LoadSteps(bLocal: load.Room is null, load.EBattleMode, load.CreateStart(Hub.mUserInfo.Uid));
        while (steps.MoveNext()) yield return null;

        BattleDoor.ShowField();
        battle.Start();
        if (!battle.IsRunning) yield break;
        Painter.Prepare(Scenes.Active);
        Garbage.Drop();
        Garbage.HoldBack();
        if (load.Offline is { } match) ScriptedBattle.TakeSeats(match.Start, match.IsWatched ? 0 : match.Start.UserId);
        while (!hasBegun) yield return null;
        // Go raises _turn, so Guard won't resume this routine. The lines from here on must not
        // yield, or the rest would never run.
        Go(BattleStep.Running);
        Screen?.Hide();
        BattleDoor.HideLobby();
        Painter.ForgetBefore();
        Painter.IsInHurry = true;
    }

    /// <summary>Whatever goes wrong on the way, or comes to a standstill, ends in the lobby.</summary>
    /// <param name="turn">A battle may be left before its first step.</param>
    private IEnumerator Guard(IEnumerator steps, int turn)
    {
        _standstill = 0;
        while (turn == _turn && GoOn(steps))
        {
            yield return steps.Current;
            // A frame of 3 seconds adds only 0.1, so reaching the limit of 90 takes about 900
            // frames or more.
            _standstill += Math.Min(Clock.RealDelta, LongestFrame);
            if (turn == _turn && _standstill > LongestStandstill) BreakOff(NotBegun);
        }
    }

    private bool GoOn(IEnumerator steps)
    {
        // C# allows no yield return in a try block with a catch, so the step runs here and Guard
        // yields its result.
        try
        {
            return steps.MoveNext();
        }
        catch (Exception fault)
        {
            Log.Error("The battle could not be loaded", fault);
            BreakOff(NotLoaded);
            return false;
        }
    }

    private void ShowProgress(int thousandths)
    {
        _standstill = 0;
        Screen?.UpdateProgress(thousandths);
    }
}
