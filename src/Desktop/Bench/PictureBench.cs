/*
 * Opens a battle, plays it forward without drawing, and then measures a fixed number of drawn
 * pictures. Run does the preparation and calls Measure, which fills the fields behind the three
 * results. Each picture advances the game by the same step, however long it really took, so every
 * run covers the same stretch of game time.
 */
using System.Diagnostics;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;

namespace Valley.Desktop;

/// <summary>Measures the picture of a whole battle of three against three, where everybody fights.</summary>
internal sealed class PictureBench
{
    private const float Picture = 1 / 60f;
    /// <summary>
    /// At 60 pictures a second, 60 * 90 are 5400 steps, or 90 seconds of battle, before anything is
    /// measured.
    /// </summary>
    private const int PicturesBefore = 60 * 90, Pictures = 600;

    private readonly List<long> _bytes = [];
    private int _mostCalls;

    public double PicturesASecond { get; private set; }

    /// <summary>Of the picture that took most.</summary>
    public int DrawCalls => _mostCalls;

    /// <summary>Half of the pictures between two frames of the battle take no more.</summary>
    public long Bytes => _bytes.Order().ElementAt(_bytes.Count / 2);

    public static PictureBench Run(Action<Action> show)
    {
        PictureBench bench = new();
        DrawQuality.IsFull = false;
        Background.IsStepped = true;
        BattleAlone.Open("3v3");
        Action? draw = GameLoop.Draw;
        // Without a draw action the lead-in only advances the game; it is put back before
        // measuring.
        GameLoop.Draw = null;
        for (int i = 0; i < PicturesBefore; i++) GameLoop.Run(Picture);
        GameLoop.Draw = draw;
        bench.Measure(show);
        return bench;
    }

    private void Measure(Action<Action> show)
    {
        Action frame = () => GameLoop.Run(Picture);
        for (int i = 0; i < 60; i++) show(frame);
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Pictures; i++)
        {
            (int, int) battle = (FrameSyncSys.instance.CurFrame, LocalNetSys.instance.CurNetFrameId);
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            show(frame);
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            // Pictures in which a frame number moved also did the battle's own work, so their
            // bytes are left out.
            if (battle == (FrameSyncSys.instance.CurFrame, LocalNetSys.instance.CurNetFrameId)) _bytes.Add(bytes);
            _mostCalls = Math.Max(_mostCalls, Painter.InterfaceCalls + Painter.WorldCalls);
        }
        PicturesASecond = Pictures / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
