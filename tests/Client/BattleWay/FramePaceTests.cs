/*
 * Simulates a minute of battle frames arriving over different lines and checks when FramePace lets
 * them run. Arrivals are worked out beforehand, then a clock goes on by single milliseconds, hands
 * over what has arrived and runs what is due. Two frames in one millisecond count as uneven.
 */
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class FramePaceTests
{
    private const int FrameTime = 50, Frames = 1200, Second = 20;

    /// <summary>
    /// The fixed seed makes the random lateness the same in every run.
    /// </summary>
    private readonly Random _chance = new(1);

    /// <summary>From which frame on the battle runs evenly, and by how much it then lies behind at most.</summary>
    [Theory]
    [InlineData("on time", 0, 0)]
    [InlineData("a busy machine", 0, 15)]
    [InlineData("one standstill", 30 * Second + 40, 45)]
    [InlineData("every tenth late", 5 * Second, 200)]
    [InlineData("four at once", 5 * Second, 150)]
    [InlineData("a longer way from now on", 40 * Second, 110)]
    public void Frames_run_evenly_and_hardly_later_than_the_line_demands(string line, int evenFrom, int latest)
    {
        FramePace pace = new();
        // Frame n is expected at 75 + 50n milliseconds. Sorting by arrival matters because a late
        // frame can be overtaken by the next ones.
        List<(int Frame, double At)> arrivals = [.. Enumerable.Range(0, Frames).Select(frame => (frame, 75 + frame * FrameTime + LatenessOf(frame, line))).OrderBy(arrival => arrival.Item2)];
        HashSet<int> isThere = [];
        int next = 0, uneven = 0;
        double late = 0;
        for (double now = 0; now < Frames * FrameTime; now++)
        {
            for (; arrivals.Count > 0 && arrivals[0].At <= now; arrivals.RemoveAt(0))
            {
                pace.Take(arrivals[0].Frame, now);
                isThere.Add(arrivals[0].Frame);
            }
            bool hasRun = false;
            // Frames run strictly in order: one that is missing holds back those after it, even if
            // they are there and due.
            for (; isThere.Contains(next) && next <= pace.FindLastDue(now); next++)
            {
                if (hasRun && next >= evenFrom) uneven++;
                hasRun = true;
                if (next >= evenFrom) late = Math.Max(late, now - 75 - next * FrameTime);
            }
        }
        // The last few may still be waiting when the clock stops; frame 1199 can't arrive before
        // 60025.
        Assert.InRange(next, Frames - 8, Frames);
        Assert.Equal((line, 0), (line, uneven));
        Assert.InRange(late, 0, latest + 1);
    }

    /// <summary>
    /// At the standstill frame 600 is 2000 late and frame 639 only 50, so all forty arrive at
    /// 32075. Of four at once, the first is 150 late and the last is on time.
    /// </summary>
    private double LatenessOf(int frame, string line) => line switch
    {
        "a busy machine" => _chance.Next(15),
        "one standstill" => frame is >= 30 * Second and < 30 * Second + 40 ? (30 * Second + 40 - frame) * FrameTime : 0,
        "every tenth late" => frame % 10 == 0 ? 190 : 0,
        "four at once" => (3 - frame % 4) * FrameTime,
        "a longer way from now on" => frame >= 30 * Second ? 100 : 0,
        _ => 0,
    };
}
