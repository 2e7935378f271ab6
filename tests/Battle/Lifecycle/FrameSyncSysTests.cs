/*
 * Checks in which order, and how many at a time, FrameSyncSys runs the logic frames it is given.
 * The tests hand frames in with AddLogicFrame or let SmallBattle.Run pass time, and read CurFrame,
 * which between pictures is the id of the next frame to run. FrameSyncSys is one shared instance,
 * so each test opens a SmallBattle of its own first.
 */
using UdpMsg;
using Valley.Battle;

namespace Valley.Tests.Battle;

public class FrameSyncSysTests
{
    private static FrameSyncSys Frames => FrameSyncSys.instance;

    /// <summary>
    /// What stands right of a bar arrives only after the first pictures. With 0 to 20 there, a
    /// picture runs at most eight frames: 8, 16, then 20, where frame 20 waits for a successor. A
    /// gap stops the run too: without 2, frames 3 and 4 stay.
    /// </summary>
    [Theory]
    [InlineData("0", "0")]
    [InlineData("0 1 2", "2 2")]
    [InlineData("0 1 2 3 4 5 6 7 8 9 10 11 12 13 14 15 16 17 18 19 20", "8 16 20 20")]
    [InlineData("0 1 3 4 | 2", "2 2 4 4")]
    [InlineData("2 1 0", "2 2")]
    [InlineData("0 1 2 -1 2147483647", "2 2")]
    public void FramesRunInOrderAndTheNewestWaits(string arriving, string runAfterEachPicture)
    {
        using SmallBattle battle = new();
        string[] parts = arriving.Split('|');
        List<int> run = [];
        foreach (string part in parts)
        {
            foreach (string id in part.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Frames.AddLogicFrame(new s2c_onFrame { FrameId = int.Parse(id) });
            int pictures = runAfterEachPicture.Split(' ').Length / parts.Length;
            for (int i = 0; i < pictures; i++)
            {
                Frames.OnFrameUpdate();
                run.Add(Frames.CurFrame);
            }
        }

        Assert.Equal(runAfterEachPicture, string.Join(' ', run));
        Assert.Equal(50 * Frames.CurFrame, FrameSyncSys.time);
    }

    /// <summary>Who knows when each is due needs no successor to keep them apart.</summary>
    [Theory]
    [InlineData("0 1 2", 0, 1)]
    [InlineData("0 1 2", 2, 3)]
    [InlineData("0 1 2", 9, 3)]
    [InlineData("0 2 3", 9, 1)]
    public void WithAClockEachFrameRunsWhenItIsDue(string arrived, int lastDue, int run)
    {
        using SmallBattle battle = new();
        foreach (string id in arrived.Split(' ')) Frames.AddLogicFrame(new s2c_onFrame { FrameId = int.Parse(id) });
        // Being due does not bridge a gap: of 0, 2 and 3 only frame 0 runs, even with 9 due.
        Frames.LastDueFrame = lastDue;
        Frames.OnFrameUpdate();
        Assert.Equal(run, Frames.CurFrame);
    }

    [Fact]
    public void AFaultInAFrameNeverMakesItRunAgain()
    {
        using SmallBattle battle = new(expectsErrors: true);
        List<int> seen = [];
        Frames.OnFrameSyncUpdate += () => throw new InvalidOperationException("broken");
        Frames.OnFrameSyncUpdate += () => seen.Add(Frames.CurFrame);
        // 150 ms are three frames, and the second listener must hear each of them although the
        // first one throws.
        battle.Run(150);
        Assert.Equal([0, 1, 2], seen);
        Assert.Equal(3, battle.Errors.Count);
    }

    [Fact]
    public void TheFirstCopyOfAFrameCounts()
    {
        using SmallBattle battle = new();
        s2c_onFrame first = new() { FrameId = 0 };
        Frames.AddLogicFrame(first);
        Frames.AddLogicFrame(new s2c_onFrame { FrameId = 0 });
        Assert.Same(first, Frames.GetLogicFrame(0));
    }
}
