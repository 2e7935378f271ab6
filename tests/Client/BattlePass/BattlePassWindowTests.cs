/*
 * Resizes the window to three widths and checks each time that the track's viewport holds whole
 * cells.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Interface;

namespace Valley.Tests.Client;

public sealed class BattlePassWindowTests() : LobbyWindowTest("Window/900")
{
    [Fact]
    public void The_track_ends_with_a_whole_level_also_after_the_player_has_given_the_window_another_shape()
    {
        IPageList track = UIManager.Inst.GetWindow(Windows.ZhanLing)!.Transform.Need<IPageList>("Sub_Zhanling/PageList");
        foreach (int width in new[] { 1920, 1500, 2300 })
        {
            Screen.Resize(width, 1080);
            RunFrames(3);
            // A cell counts with its spacing: at 100 and 10, a viewport of 1100 leaves no
            // remainder.
            Assert.Equal(0, track.Viewport!.Width % (track.m_CellObjectWidth + track.m_SpacingX), 0.1f);
        }
    }
}
