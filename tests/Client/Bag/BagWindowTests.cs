using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class BagWindowTests() : LobbyWindowTest("Window/1800")
{
    [Fact]
    public void The_time_that_is_left_of_an_item_runs_also_on_the_first_visit()
    {
        Node window = UIManager.Inst.GetWindow(Windows.Bag)!.Transform;
        Text limit = window.GetAll<Text>().Single(text => text.Node.Name == "txt_limit");
        foreach (IButton item in window.GetAll<IPageList>()[0].Node.GetAll<IButton>())
            if (limit.text == "") item.onClick.Invoke();
        string left = limit.text;
        Assert.NotEqual("", left);
        limit.text = "";
        RunFrames(3, 0.5f);
        Assert.Equal(left, limit.text);
    }
}
