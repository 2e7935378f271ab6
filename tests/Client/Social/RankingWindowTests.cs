/*
 * Scrolls the trophy ranking away from the player's row and back, and checks that a copy of that
 * row appears below the list and disappears again.
 */
using System.Numerics;
using Valley.Client;
using Valley.Engine;
using Valley.Interface;

namespace Valley.Tests.Client;

public sealed class RankingWindowTests() : LobbyWindowTest("Window/1300")
{
    [Fact]
    public void The_own_line_stands_at_the_foot_only_while_it_is_out_of_view_and_covers_no_other()
    {
        Node list = UIManager.Inst.GetWindow(Windows.Ranking)!.Transform.Need("Sub_trophy/list"), own = list.Need("mydateObj");
        IPageList rows = list.Need<IPageList>("PageList");
        float whole = rows.Rect.Height;
        Assert.False(own.Active);

        // One row takes a cell height plus a gap; six of them push the own row out of view.
        rows.Content!.AnchoredPosition = new Vector2(0, 6 * (rows.m_CellObjectHeight + rows.m_SpacingX));
        RunFrames(2);
        Assert.True(own.Active);
        // The list gives up exactly the line's height and one gap, so the line hides no row.
        Assert.Equal(own.Rect!.Height + rows.m_SpacingX, whole - rows.Rect.Height, 0.01f);

        rows.Content.AnchoredPosition = Vector2.Zero;
        RunFrames(2);
        Assert.False(own.Active);
        Assert.Equal(whole, rows.Rect.Height, 0.01f);
    }
}
