using System.Collections;
using System.Runtime;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;
using Valley.Net;

namespace Valley.Client;

public sealed partial class UIWidget_BattleLoad
{
    private const float SecondsToAppear = 0.1f;
    private const float Thousandth = 0.001f;

    private bool _bIsLoaded, _bIsStarted;

    /// <summary>Stays until the first frame of the battle has run, however long that takes, or until the server is gone.</summary>
    private IEnumerator LoadBattle(BattleStart? start)
    {
        yield return Wait.RealSeconds(SecondsToAppear);
        DropGarbage();
        yield return null;
        BattleDoor.OpenScene();
        BeginLoad(start);
        while (!_bIsLoaded) yield return null;
        BattleDoor.ShowField();
        MobaGameSys.instance.Start();
        Painter.Prepare(Scenes.Active);
        if (_load.Offline is { } match) ScriptedBattle.TakeSeats(match.Start, match.IsWatched ? 0 : match.Start.UserId);
        while (!_bIsStarted && !IsLinkLost) yield return null;
        Hide();
        BattleDoor.HideLobby();
    }

    /// <summary>Then the battle's own panel says what goes on, and leads back.</summary>
    private bool IsLinkLost => IsOnline && M_Network.Inst?.GetTcpNetState() != SocketOpenOrClose.open;

    /// <summary>What the lobby has left behind shall not be collected in the middle of the battle.</summary>
    private static void DropGarbage()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GCSettings.LargeObjectHeapCompactionMode = GCLargeObjectHeapCompactionMode.CompactOnce;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
    }

    private void BeginLoad(BattleStart? start)
    {
        _bIsLoaded = _bIsStarted = false;
        VqTools.AllowMultiTouch(true);
        MobaGameSys battle = MobaGameSys.Open();
        battle.Init(Scenes.Active.Roots);
        battle.SignalSet.UpdateProgressSignal.AddListener(UpdateProgress);
        battle.SignalSet.OnLoadCompleteSignal.AddListener(() => _bIsLoaded = true);
        battle.SignalSet.OnStartGameSignal.AddListener(() => _bIsStarted = true);
        BDebug.Log($"战斗模式= {_load.EBattleMode}", LogType.UI);
        battle.Load(bLocal: !IsOnline, _load.EBattleMode, start);
    }

    private void UpdateProgress(int thousandths)
    {
        _slider.Value = thousandths * Thousandth;
        _share.text = $"{(int)(_slider.Share * 100)}%";
    }
}
