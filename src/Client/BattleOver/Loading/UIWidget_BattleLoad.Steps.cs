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

    private bool m_bIsLoaded, m_bIsStarted;

    /// <summary>Stays until the first frame of the battle has run, however long that takes, or until the server is gone.</summary>
    private IEnumerator LoadBattle(BattleStart? start)
    {
        yield return Wait.RealSeconds(SecondsToAppear);
        DropGarbage();
        yield return null;
        BattleDoor.OpenScene();
        BeginLoad(start);
        while (!m_bIsLoaded) yield return null;
        BattleDoor.ShowField();
        MobaGameSys.instance.Start();
        Painter.Prepare(Scenes.Active);
        if (load.Offline is { } match) ScriptedBattle.TakeSeats(match.Start, match.IsWatched ? 0 : match.Start.UserId);
        while (!m_bIsStarted && !IsLinkLost) yield return null;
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
        m_bIsLoaded = m_bIsStarted = false;
        VqTools.AllowMultiTouch(true);
        MobaGameSys battle = MobaGameSys.instance;
        battle.Init(Scenes.Active.Roots);
        battle.SignalSet.UpdateProgressSignal.AddListener(UpdateProgress);
        battle.SignalSet.OnLoadCompleteSignal.AddListener(() => m_bIsLoaded = true);
        battle.SignalSet.OnStartGameSignal.AddListener(() => m_bIsStarted = true);
        BDebug.Log($"战斗模式= {load.EBattleMode}", LogType.UI);
        battle.Load(bLocal: !IsOnline, load.EBattleMode, start);
    }

    private void UpdateProgress(int thousandths)
    {
        slider.Value = thousandths * Thousandth;
        share.text = $"{(int)(slider.Share * 100)}%";
    }
}
