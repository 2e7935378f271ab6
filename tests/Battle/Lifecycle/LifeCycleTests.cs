/*
 * Follows a battle led by MobaGameSys from loading to its end. Open comes first and gives the
 * instance whose signals can be listened to; then Load drains LoadSteps, Start begins the battle,
 * and OnFrameUpdate is called once for each picture. Listeners for progress or completion have to
 * be added between Open and Load, or they miss what they wait for. Headless surrounds each test
 * and unloads the battle when it is disposed.
 */
using UdpMsg;
using Valley.Battle;

namespace Valley.Tests.Battle;

public class LifeCycleTests
{
    private static MobaGameSys Battle => MobaGameSys.instance;

    [Fact]
    public void FarBehindTheNewestFrameTheBattleCatchesUp()
    {
        using Headless around = new();
        List<string> told = [];
        Begin(new ReplayLikeDrive());
        Battle.SignalSet.OnStartChaseFrameSignal.AddListener(() => told.Add("chase"));
        Battle.SignalSet.OnEndChaseFrameSignal.AddListener(() => told.Add("end"));
        Battle.SignalSet.OnUpdateReconnectPanelSignal.AddListener(type => told.Add($"panel {type}"));
        // The battle stands at its beginning while 701 frames are there. The newest waits for a
        // successor, so the loop ends at 700. Its pictures last no time at all: catching up
        // depends on the frames that wait, not on time passing.
        for (int id = 0; id <= 700; id++) FrameSyncSys.instance.AddLogicFrame(new s2c_onFrame { FrameId = id });
        while (FrameSyncSys.instance.CurFrame < 700) Battle.OnFrameUpdate(0);
        Assert.Equal(["panel 1", "chase", "panel 2", "end"], told);
        Assert.False(Battle.IsChaseFrame);
    }

    [Fact]
    public void HoweverManyEndsAreAskedForThereIsOne()
    {
        using LogCatcher log = new();
        using Headless around = new();
        Begin(drive: null);
        int results = 0;
        Stage.Screen = new CountingScreen(() => results++);
        for (int i = 0; i < 20; i++) Battle.OnFrameUpdate(50_000);
        Battle.ReqGameEnd(ECamp.ERed);
        Battle.ReqGameEnd(ECamp.EBlue);
        for (int i = 0; i < 9; i++) Battle.OnFrameUpdate(50_000);
        // Nine pictures of 50 ms after the requests the battle still runs. The end comes with a
        // delay, and the second request, made within it, must not bring a second result.
        Assert.True(Battle.IsRunning);
        for (int i = 0; i < 9; i++) Battle.OnFrameUpdate(50_000);
        Battle.UnLoadGame();
        Assert.False(Battle.IsRunning);
        Assert.Equal(1, results);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void EachSideTakesItsSeatsInTheOrderOfTheList()
    {
        using Headless around = new();
        BattleStart start = ScriptedBattle.ThreeAgainstThree(seed: 1);
        // Seats are counted within a side: camp 1 stands at places 0, 2 and 5 of the list and gets
        // the seats 0, 1 and 2, and so does camp 2 at places 1, 3 and 4.
        int[] camps = [1, 2, 1, 2, 2, 1];
        for (int i = 0; i < camps.Length; i++) start.PlayerInfos[i].Camp = camps[i];
        List<int> progress = [];
        MobaGameSys.Open().SignalSet.UpdateProgressSignal.AddListener(progress.Add);
        Load(start);
        Assert.Equal([0, 0, 1, 1, 2, 2], start.PlayerInfos.Select(player => player.BattleChairId));
        Assert.Equal(Enumerable.Range(1, 32).Select(step => step * 50), progress);
        Assert.Equal(6, BattleScene.instance.AllHeroEntities.Select(hero => hero.LogicPos).Distinct().Count());
    }

    [Fact]
    public void TheLoadingBarNeverGoesBackAndIsFullAtTheEnd()
    {
        using Headless around = new();
        Stage.Art = new SlowArt();
        List<int> progress = [];
        MobaGameSys.Open().SignalSet.UpdateProgressSignal.AddListener(progress.Add);
        Load(ScriptedBattle.OneAgainstOne(seed: 1), EBattleMode.EServer1v1);
        // Equal neighbours are allowed, as sorting leaves them alike; a single step back would
        // make the two lists differ.
        Assert.Equal(progress.Order(), progress);
        Assert.InRange(progress[^1], 1000, int.MaxValue);
    }

    /// <summary>Units and skills are made before the first frame, and cool-downs count from the clock.</summary>
    [Fact]
    public void TheNextBattlesWorldIsMadeAtTimeZero()
    {
        using Headless around = new();
        ScriptedBattle.Begin(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed: 1));
        // These steps move the clock away from zero; without them the check would pass even if
        // loading never reset it.
        for (int i = 0; i < 20; i++) ScriptedBattle.Step();
        // Should the signal never come, -1 remains and the test fails.
        int time = -1;
        MobaGameSys.Open().SignalSet.OnLoadCompleteSignal.AddListener(() => time = FrameSyncSys.time);
        Load(ScriptedBattle.ThreeAgainstThree(seed: 1));
        Assert.Equal(0, time);
    }

    private static void Begin(DriveComponent? drive)
    {
        MobaGameSys.Open();
        Load(ScriptedBattle.ThreeAgainstThree(seed: 1));
        Battle.Start(drive);
    }

    private static void Load(BattleStart start, EBattleMode mode = EBattleMode.ESever3v3)
    {
        // Each step does its work inside MoveNext, so the body stays empty, and loading is over
        // when MoveNext returns false.
        for (System.Collections.IEnumerator load = Battle.LoadSteps(true, mode, start); load.MoveNext();)
        {
        }
    }

    /// <summary>Frames come from the test.</summary>
    private sealed class ReplayLikeDrive : DriveComponent;

    private sealed class SlowArt : IBattleArt
    {
        private const int Models = 7;

        private int _looks;

        /// <summary>
        /// Reading this has an effect: each look is counted, and only the eighth, with seven before
        /// it, answers true. Loaded relies on a look having come first: it gives 0 after the first,
        /// 142 after the second, 857 after the seventh and 1000 after the eighth.
        /// </summary>
        public bool IsLoaded => _looks++ == Models;

        public int Loaded => 1000 * (_looks - 1) / Models;

        public string ReadText(string path) => BuiltContent.ReadText(path);
    }

    private sealed class CountingScreen(Action onResult) : IBattleScreen
    {
        public void LoadPanel(int id)
        {
        }

        public void InitPanels()
        {
        }

        public void OpenPanel(int id)
        {
            const int result = 13;
            if (id == result) onResult();
        }

        public void ClosePanel(int id)
        {
        }

        public void CloseAllPanels()
        {
        }

        public void UnloadAllWindow()
        {
        }

        public void ShowGuide(int noviceId)
        {
        }
    }
}
