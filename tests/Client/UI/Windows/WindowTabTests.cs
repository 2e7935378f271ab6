using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class WindowTabTests : WindowTest
{
    private readonly List<int> chosen = [];
    private readonly List<int> made = [];
    private readonly WindowTab tabs;

    public WindowTabTests()
    {
        foreach (string part in (string[])["Windows/Template/WindowKey", "Windows/Template/TabTemplate"])
            Shelf.Add(part, File.ReadAllText(Path.Combine(BuiltContent.ProjectRoot, $"content/templates/{part}.xml")));
        Register(500);
        Windows.LoadWindows(500);
        tabs = new WindowTab(Window(500), Window(500).Transform, isBang: true)
        {
            OnInitTabEvent = (index, _) => made.Add(index),
            OnUpdateTabEvent = (index, name, _) => name.text = $"tab {index}",
            OnClickTabEvent = chosen.Add,
        };
    }

    [Fact]
    public void A_tab_that_is_chosen_already_is_only_chosen_again_by_code()
    {
        tabs.UpdateTab(3);
        tabs.OnTagClick(1, true);
        tabs.OnTagClick(1, true);
        tabs.OnTagClick(1, false);
        tabs.IsTabClickFun = index => index != 2;
        tabs.OnTagClick(2, true);
        tabs.OnTagClick(7, true);
        Assert.Equal([1, 1], chosen);
        Assert.Equal([40, 48, 40], Cells().Select(cell => cell.Find<Text>("txt_Name")!.Size));
    }

    [Fact]
    public void Cells_that_are_not_needed_are_kept_and_hidden_ones_keep_their_number()
    {
        tabs.UpdateTab(4);
        tabs.UpdateTab(2);
        Assert.Equal([true, true, false, false], Cells().Select(cell => cell.Active));
        tabs.IsTabShowFun = index => index != 1;
        tabs.UpdateTab(4);
        Assert.Equal([true, false, true, true], Cells().Select(cell => cell.Active));
        Assert.Equal([0, 1, 2, 3], made);
        tabs.OnTagClick(2, false);
        // The marker lies behind the chosen cell.
        Rect marker = Content().Find("ctrl_Select/img_Select")!.Rect!;
        Assert.Equal(Cells()[2].Rect!.LocalToScreen(default).Y, marker.LocalToScreen(default).Y, 0.01f);
    }

    private Node Content() => Window(500).Transform.Find("TabTemplate/ctrl_Tab/sv_Btn/Viewport/Content")!;

    private Node[] Cells() => [.. Content().Children.Skip(1)];
}
