using System.Diagnostics;
using Raylib_cs;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Interface;

namespace Valley.Desktop;

/// <summary>A battle of three against three as a player sees it, at its own speed: how soon it is there, and whether it ever stutters.</summary>
internal static class PaceBench
{
    private const int PicturesASecond = 60;
    private const double Seconds = 120, Late = 25;

    /// <returns>Seconds from the wish to fight to the first picture of the battle.</returns>
    public static double Begin(Action<Action> show)
    {
        DrawQuality.IsFull = false;
        long start = Stopwatch.GetTimestamp();
        BattleAlone.Open("3v3");
        while (!MobaGameSys.instance.IsRunning || UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleLoad) is { IsOpen: true }) ShowNext(show);
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    /// <returns>The longest picture in milliseconds, and how many took too long.</returns>
    public static (double Longest, int Late) Watch(Action<Action> show)
    {
        Raylib.SetTargetFPS(PicturesASecond);
        double longest = 0;
        int late = 0;
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < Seconds;)
        {
            long picture = Stopwatch.GetTimestamp();
            ShowNext(show);
            double took = Stopwatch.GetElapsedTime(picture).TotalMilliseconds;
            longest = Math.Max(longest, took);
            if (took > Late) late++;
        }
        Raylib.SetTargetFPS(0);
        return (longest, late);
    }

    private static void ShowNext(Action<Action> show) => show(static () => GameLoop.Run(Raylib.GetFrameTime()));
}
