using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Interface;

namespace Valley.Desktop;

/// <summary>A battle of three against three as a player sees it, at its own speed: how soon it is there, and whether it ever stutters.</summary>
internal static partial class PaceBench
{
    private const int PicturesASecond = 60;
    private const double Seconds = 120, Late = 25;

    /// <summary>Of Linux: it stands still while the thread that asks waits for the processor.</summary>
    private const int ClockOfThread = 3;

    /// <summary>Milliseconds that this thread has worked, whatever else keeps the machine busy. Other systems only tell the time.</summary>
    private static double Worked
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return Stopwatch.GetElapsedTime(0).TotalMilliseconds;
            Span<long> time = stackalloc long[2];
            ReadClock(ClockOfThread, time);
            return time[0] * 1e3 + time[1] / 1e6;
        }
    }

    /// <returns>Seconds from the wish to fight to the first picture of the battle.</returns>
    public static double Begin(Action<Action> show)
    {
        DrawQuality.IsFull = false;
        long start = Stopwatch.GetTimestamp();
        BattleAlone.Open("3v3");
        while (!MobaGameSys.instance.IsRunning || UIWidgetManager.Inst.FindWidget(WidgetEnum.BattleLoad) is { IsOpen: true }) ShowNext(show);
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    /// <returns>The longest picture in milliseconds, the most that the game itself worked on one, and how many took too long.</returns>
    public static (double Longest, double Work, int Late) Watch(Action<Action> show)
    {
        Raylib.SetTargetFPS(PicturesASecond);
        double longest = 0, work = 0;
        int late = 0;
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < Seconds;)
        {
            long picture = Stopwatch.GetTimestamp();
            double worked = Worked;
            ShowNext(show);
            work = Math.Max(work, Worked - worked);
            double took = Stopwatch.GetElapsedTime(picture).TotalMilliseconds;
            longest = Math.Max(longest, took);
            if (took > Late) late++;
        }
        Raylib.SetTargetFPS(0);
        return (longest, work, late);
    }

    private static void ShowNext(Action<Action> show) => show(static () => GameLoop.Run(Raylib.GetFrameTime()));

    [LibraryImport("libc.so.6", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, Span<long> time);
}
