using System.Diagnostics;
using UdpMsg;

#pragma warning disable RS0030 // The clock measures the machine; the battle doesn't see it.

namespace Valley.Battle;

/// <summary>Measures the logic frames of a whole battle of three against three in which everybody fights.</summary>
public sealed class BattleBench : IFrameWitness
{
    private const int Seed = 9;
    private const int MostFrames = 20 * 60 * 20;

    /// <summary>So many battles pass until the runtime has compiled everything for good.</summary>
    private const int WarmUps = 3;

    private const int PathRuns = 21;

    private readonly BattleState _state = new();
    private readonly List<long> _ticks = [];
    private readonly List<long> _bytes = [];
    private readonly List<long> _pathTicks = [];

    private BattleBench()
    {
    }

    /// <summary>One line a figure: name, value, unit. The maps come from the stage's art.</summary>
    public static IReadOnlyList<string> Run()
    {
        for (int i = 0; i < WarmUps; i++) new BattleBench().Play();
        BattleBench bench = new();
        bench.Play();
        long sum = 0;
        foreach (long ticks in bench._ticks) sum += ticks;
        return
        [
            $"battle.frame.mean {Milliseconds(CMath.Div(sum, bench._ticks.Count))} ms",
            $"battle.frame.p99 {Milliseconds(Part(bench._ticks, 99))} ms",
            $"battle.frame.max {Milliseconds(Part(bench._ticks, 100))} ms",
            $"battle.bytes {Part(bench._bytes, 50)} bytes",
            $"battle.digest {bench._state.Digest:x16} FNV-1a",
            $"path.longest {Milliseconds(Part(bench._pathTicks, 50))} ms",
        ];
    }

    public void OnLocalInput(ELocalInput input, int arg1, int arg2)
    {
    }

    public void OnFrameDone(s2c_onFrame frame) => _state.Take();

    /// <summary>The value that so many percent of the others don't exceed.</summary>
    private static long Part(List<long> values, int percent)
    {
        StableSort.Sort(values, static (a, b) => a.CompareTo(b));
        return values[CMath.Min(values.Count - 1, values.Count * percent / 100)];
    }

    private static string Milliseconds(long ticks)
    {
        long microseconds = CMath.Div(ticks * 1_000_000, Stopwatch.Frequency);
        return $"{microseconds / 1000}.{microseconds % 1000:D3}";
    }

    private void Play()
    {
        ScriptedBattle.Begin(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(Seed), witness: this);
        MeasurePaths();
        int steps = 0;
        do
        {
            MeasureFrame();
        }
        while (ScriptedBattle.Step() && ++steps < MostFrames);

        MobaGameSys.instance.UnLoadGame();
    }

    /// <summary>Only the frame itself: scripts, views and the frame server have their turn in the step.</summary>
    private void MeasureFrame()
    {
        FrameSyncSys frames = FrameSyncSys.instance;
        int before = frames.CurFrame;
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        long start = Stopwatch.GetTimestamp();
        frames.OnFrameUpdate();
        long ticks = Stopwatch.GetTimestamp() - start;
        if (frames.CurFrame == before) return;
        _ticks.Add(ticks);
        _bytes.Add(GC.GetAllocatedBytesForCurrentThread() - bytes);
    }

    /// <summary>From one born area to the other, across the whole map.</summary>
    private void MeasurePaths()
    {
        BattleScene scene = BattleScene.instance;
        SVector3 from = scene.GetBattleCamp(ECamp.EBlue)!.BornArea!.LogicPos;
        SVector3 to = scene.GetBattleCamp(ECamp.ERed)!.BornArea!.LogicPos;
        List<SVector3> path = [];
        for (int i = 0; i < PathRuns; i++)
        {
            long start = Stopwatch.GetTimestamp();
            scene.PathFinding.CalculatePath(from, to, path, 0, ObstacleType.All);
            _pathTicks.Add(Stopwatch.GetTimestamp() - start);
        }
    }
}
