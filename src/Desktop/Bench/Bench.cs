/*
 * Picks measuring methods by the first part of a figure's name and runs them one after another,
 * with a reset of the game loop after each. The methods that need a picture pass ShowPicture to
 * the benches, which call it with the work of one frame; tables and battles are measured without
 * it. Results go to the console through Print, in a number format that doesn't change with the
 * machine's language.
 */
using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using Raylib_cs;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

namespace Valley.Desktop;

/// <summary>Measures and prints one figure a line, as "name value unit", so that runs can be compared.</summary>
internal static class Bench
{
    /// <summary>
    /// A name may stand here more than once, and all its methods run, in this order: "memory" first
    /// measures the start and then the picture. MeasureStart comes before the others because it
    /// reads the age of the process, which would include their time.
    /// </summary>
    private static readonly (string Name, Action Measure)[] _groups =
    [
        ("start", MeasureStart), ("interface", MeasureInterface), ("list", MeasureList), ("tables", MeasureTables), ("battle", MeasureBattle), ("path", MeasureBattle),
        ("picture", MeasurePicture), ("memory", MeasureStart), ("memory", MeasurePicture), ("start", MeasureBattleStart), ("pace", MeasurePace),
    ];

    /// <param name="wanted">One figure or a group of them by the start of the name.</param>
    public static void Run(string wanted)
    {
        // Only the part before the first dot counts: "memory.battle" chooses the group "memory"
        // and prints every figure of its methods, those of the start included.
        Action[] chosen = [.. _groups.Where(group => wanted.Split('.')[0] == group.Name).Select(group => group.Measure).Distinct()];
        // An unknown group ends here, but an unknown figure of a known group, such as "start.x",
        // passes and runs the group.
        if (chosen.Length == 0) throw new FormatException($"There is no figure \"{wanted}\".");
        foreach (Action measure in chosen)
        {
            measure();
            GameLoop.Reset();
        }
    }

    /// <summary>From the start of the process, the runtime's own included.</summary>
    private static void MeasureStart()
    {
        using Process program = Process.GetCurrentProcess();
        Scenes.Load("Start");
        ShowPicture(() => GameLoop.Run(0));
        PrintAge("start.first-picture");
        while (UIManager.Inst.GetWindow(Windows.Logo) is not { IsLoad: true, IsClose: false }) ShowPicture(() => GameLoop.Run(Raylib.GetFrameTime()));
        // The loop ends once the window reports that it is loaded and open, so one more picture,
        // in which no time passes, is shown before the age is read.
        ShowPicture(() => GameLoop.Run(0));
        PrintAge("start.loading-window");
        PrintMemory("memory.loading-window");

        void PrintAge(string name) => Print(name, (DateTime.Now - program.StartTime).TotalSeconds, "s");
    }

    private static void MeasureInterface()
    {
        Node canvas = new("bench");
        canvas.Add<Rect>();
        canvas.Add<Canvas>();
        InterfaceBench.Build(canvas);
        ShowPicture(() => GameLoop.Run(0));
        InterfaceBench.Result result = InterfaceBench.Measure(ShowPicture);
        Print("interface.submit", result.Submit, "ms");
        Print("interface.draw-calls", result.DrawCalls, "calls");
        Print("interface.bytes", result.Bytes, "bytes");
    }

    private static void MeasureList()
    {
        ListBench.Result result = ListBench.Measure(ShowPicture);
        Print("list.scroll", result.Milliseconds, "ms");
        Print("list.bytes", result.Bytes, "bytes");
    }

    private static void MeasureTables()
    {
        const int warmUp = 30000, lookUps = 20000;
        SqliteLoder.LoadAtOnce(Folders.Packaged);
        int[] ids = [.. SqliteHelper.DB.GetTable<Translate>().Select(row => row.Id)];
        // These look-ups aren't timed: they take the cost of compiling and first use out of the
        // figure.
        LookUp(ids, warmUp);
        Stopwatch watch = Stopwatch.StartNew();
        LookUp(ids, lookUps);
        // The mean of one look-up: 50 ms for all 20000 would print as 2.5.
        Print("tables.look-up", watch.Elapsed.TotalMicroseconds / lookUps, "µs");
    }

    /// <summary>A full battle without a picture.</summary>
    private static void MeasureBattle()
    {
        // The first scene turns the log on; here it would be measured too.
        BDebug.isLog = false;
        BareBattle.Prepare();
        foreach (string line in BattleBench.Run()) Console.WriteLine(line);
    }

    private static void MeasurePicture()
    {
        PictureBench bench = PictureBench.Run(ShowPicture);
        Print("picture.fps", bench.PicturesASecond, "pictures/s");
        Print("picture.draw-calls", bench.DrawCalls, "calls");
        Print("picture.bytes", bench.Bytes, "bytes");
        PrintMemory("memory.battle");
    }

    private static void MeasureBattleStart() => Print("start.battle", PaceBench.Begin(ShowPicture), "s");

    private static void MeasurePace()
    {
        PaceBench.Begin(ShowPicture);
        // Read after Begin, so that only methods compiled on this thread while the battle is being
        // watched are counted.
        long compiled = JitInfo.GetCompiledMethodCount(currentThread: true);
        (double longest, double work, int late) = PaceBench.Watch(ShowPicture);
        Print("pace.longest", longest, "ms");
        Print("pace.work", work, "ms");
        Print("pace.hitches", late, "pictures");
        // The battle waits for each of them.
        Print("pace.compiled", JitInfo.GetCompiledMethodCount(currentThread: true) - compiled, "methods");
    }

    /// <summary>
    /// Goes round the ids with the remainder, so there may be more look-ups than rows. An empty
    /// table would make it divide by zero.
    /// </summary>
    private static void LookUp(int[] ids, int times)
    {
        for (int i = 0; i < times; i++)
            SqliteHelper.DB.GetTableRuntime().Where("Id={0}", ids[i % ids.Length]).ToSearch<Translate>("*");
    }

    /// <summary>
    /// EndDrawing belongs to the measured time of whoever calls this: it brings the picture to the
    /// screen and waits if a target rate is set.
    /// </summary>
    private static void ShowPicture(Action draw)
    {
        Raylib.BeginDrawing();
        draw();
        Raylib.EndDrawing();
    }

    /// <summary>What the whole process takes up now.</summary>
    private static void PrintMemory(string name) => Print(name, Environment.WorkingSet / (1024.0 * 1024), "MB");

    private static void Print(string name, double value, string unit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.###} {unit}"));
}
