/*
 * Writes 20,000 lines through Log and checks that the log file stops growing.
 */
using Valley.Client;
using Valley.Foundation;
using Valley.Tests.Foundation;

namespace Valley.Tests.Client;

public sealed class DebugConsoleTests
{
    [Fact]
    public void What_is_written_down_of_a_long_game_has_an_end()
    {
        using FolderOfItsOwn folder = new();
        DebugConsole.OnClose = null;
        DebugConsole.Open();
        List<long> sizes = [];
        for (int line = 1; line <= 20_000; line++)
        {
            Log.Info("the same");
            if (line % 10_000 == 0) sizes.Add(new FileInfo(Path.Combine(Folders.Persistent, "Logs/running.txt")).Length);
        }
        DebugConsole.Close();
        // Without a limit the second half would add at least eight bytes a line, 80,000 in all,
        // far above the 10,000 allowed here.
        Assert.InRange(sizes[1], 1, sizes[0] + 10_000);
    }
}
