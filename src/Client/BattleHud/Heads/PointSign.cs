using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Lies over the capture point while it is closed and says what it waits for. A pupil has not heard of it yet.</summary>
internal sealed class PointSign(Rect sign)
{
    private const int OpensIn = 2523, OpensAfterTowers = 2524;

    /// <summary>Metres above the ground: what stands on the point stays in sight.</summary>
    private const float Height = 4.4f;

    private readonly Text _words = sign.Node.Need<Text>("words");
    private int _seconds;

    /// <summary>Once a picture, after the camera has moved.</summary>
    public void Update()
    {
        MobaGameSys battle = MobaGameSys.instance;
        MachineGameCore? course = battle.GameSystem?.GetGameCore(EGameCore.EMachineGameCore) as MachineGameCore;
        bool isWaiting = course?.MachineState == EMachineState.EUnMachineUnGuardUnOccupy, isTaken = course?.MachineState == EMachineState.EActMachineUnGuardActOccupy;
        sign.Node.Active = (isWaiting || isTaken) && battle.EBattleGameMode != EBattleMode.ENoviceGuide;
        if (!sign.Node.Active || BattleScene.instance.FindMachine() is not { } point || battle.ChaseCamera.mainCamera is not { } camera) return;
        Vector3 seen = camera.WorldToViewport(point.LogicPos.ToViewVector(0.001f) + Vector3.UnitY * Height);
        sign.AnchoredPosition = new Vector2(seen.X, seen.Y) * battle.CanvasRoot.Rect!.Size;
        Tell(isTaken ? 0 : (course!.OpensAt - FrameSyncSys.time + 999) / 1000);
    }

    /// <param name="seconds">0 when it is not a matter of time.</param>
    private void Tell(int seconds)
    {
        if (_words.text.Length > 0 && seconds == _seconds) return;
        _seconds = seconds;
        _words.text = seconds == 0 ? AnalysisInTranslate.GetTableInTranslate(OpensAfterTowers) : AnalysisInTranslate.GetTableInTranslate2(OpensIn, [seconds.ToString()]);
    }
}
