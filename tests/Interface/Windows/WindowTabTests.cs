/*
 * Checks the tab bar that WindowTab builds inside a window. The constructor loads a plain window,
 * puts the bar into it and records which cells were made and which were chosen. The tests then
 * update and click tabs through the methods of WindowTab and read the cells from the node tree.
 */
using Valley.Engine;
using Valley.Interface;

namespace Valley.Tests.Interface;

public sealed class WindowTabTests : WindowTest
{
    private readonly List<int> _chosen = [];
    private readonly List<int> _made = [];
    private readonly WindowTab _tabs;

    public WindowTabTests()
    {
        // These are the real templates of the project, so renaming a node in them breaks the paths
        // used below.
        foreach (string part in (string[])["Windows/Template/WindowKey", "Windows/Template/BackArrow", "Windows/Template/TabTemplate"])
            Shelf.Add(part, File.ReadAllText(Path.Combine(BuiltContent.ProjectRoot, $"content/templates/{part}.xml")));
        Register(500);
        Windows.LoadWindows(500);
        _tabs = new WindowTab(Window(500), Window(500).Transform)
        {
            OnInitTabEvent = (index, _) => _made.Add(index),
            OnUpdateTabEvent = (index, name, _) => name.text = $"tab {index}",
            OnClickTabEvent = _chosen.Add,
        };
    }

    [Fact]
    public void A_tab_that_is_chosen_already_is_only_chosen_again_by_code()
    {
        _tabs.UpdateTab(3);
        _tabs.OnTagClick(1, true);
        _tabs.OnTagClick(1, true);
        // With false, as for a player's click, the chosen tab isn't told again. Tab 2 is refused
        // by IsTabClickFun even with true, and 7 is beyond the three tabs, so two calls of index 1
        // remain.
        _tabs.OnTagClick(1, false);
        _tabs.IsTabClickFun = index => index != 2;
        _tabs.OnTagClick(2, true);
        _tabs.OnTagClick(7, true);
        Assert.Equal([1, 1], _chosen);
        Assert.Equal([40, 48, 40], Cells().Select(cell => cell.Need<Text>("txt_Name").Size));
    }

    [Fact]
    public void Cells_that_are_not_needed_are_kept_and_hidden_ones_keep_their_number()
    {
        _tabs.UpdateTab(4);
        _tabs.UpdateTab(2);
        // Fewer tabs only hide the surplus cells. Going back to four uses them again, which is why
        // each index is made just once.
        Assert.Equal([true, true, false, false], Cells().Select(cell => cell.Active));
        _tabs.IsTabShowFun = index => index != 1;
        _tabs.UpdateTab(4);
        Assert.Equal([true, false, true, true], Cells().Select(cell => cell.Active));
        Assert.Equal([0, 1, 2, 3], _made);
        _tabs.OnTagClick(2, false);
        // The marker lies behind the chosen cell.
        Rect marker = Content().Need<Rect>("ctrl_Select/img_Select");
        Assert.Equal(Cells()[2].Rect!.LocalToScreen(default).Y, marker.LocalToScreen(default).Y, 0.01f);
    }

    [Fact]
    public void A_name_in_two_lines_stays_so_when_its_tab_alone_is_refreshed()
    {
        _tabs.OnUpdateTabEvent = (_, name, _) => name.text = "news of the valley";
        _tabs.UpdateTab(2);
        Assert.Equal("news of the\nvalley", Cells()[1].Need<Text>("txt_Name").text);
        // The callback writes the name in one line again, so UpdateOne must break it just as
        // UpdateTab does.
        _tabs.UpdateOne(1);
        Assert.Equal("news of the\nvalley", Cells()[1].Need<Text>("txt_Name").text);
    }

    private Node Content() => Window(500).Transform.Need("TabTemplate/ctrl_Tab/sv_Btn/Viewport/Content");

    /// <summary>
    /// The first child of the content is no cell, so cell i is child i + 1.
    /// </summary>
    private Node[] Cells() => [.. Content().Children.Skip(1)];
}
