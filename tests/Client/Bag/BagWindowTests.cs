/*
 * Checks the opened bag window: the running time limit of an item, the fit of the compartments
 * after a change of screen size, and the place of the hint for an empty bag. Positions are
 * compared after the layout has had frames to settle.
 */
using System.Numerics;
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
        // Selects items one after another until one with a time limit fills the text.
        foreach (IButton item in window.GetAll<IPageList>()[0].Node.GetAll<IButton>())
            if (limit.text == "") item.onClick.Invoke();
        string left = limit.text;
        Assert.NotEqual("", left);
        // Emptying the text shows whether the window writes it again by itself: 1.5 seconds pass
        // without another press.
        limit.text = "";
        RunFrames(3, 0.5f);
        Assert.Equal(left, limit.text);
    }

    [Fact]
    public void Its_compartments_fill_the_cabinet_also_after_the_player_has_given_the_window_another_shape()
    {
        IPageList list = UIManager.Inst.GetWindow(Windows.Bag)!.Transform.GetAll<IPageList>()[0];
        foreach ((int width, int height) in new[] { (1024, 768), (1600, 700) })
        {
            Screen.Resize(width, height);
            RunFrames(3);
            Rect last = list.GetItemByIndex(list.m_MaxCount - 1)!.Rect!;
            // Positions count from the upper left corner with y upwards, so y is flipped. Position
            // plus size is then the lower right corner of the last compartment, which must meet
            // that of the list within one unit.
            Assert.Equal(list.Rect.Size, last.AnchoredPosition * new Vector2(1, -1) + last.Size, (one, other) => (one - other).Length() < 1);
        }
    }

    /// <summary>So every newcomer finds his bag.</summary>
    [Fact]
    public void An_empty_pocket_says_so_in_the_middle_of_the_cabinet()
    {
        Node page = UIManager.Inst.GetWindow(Windows.Bag)!.Transform.Need("ctrl_Main");
        Assert.Equal(MiddleOf("ctrl_Bag/cabinet"), MiddleOf("txt_Tip"), 1f);

        float MiddleOf(string part)
        {
            Rect rect = page.Need<Rect>(part);
            // The two parts may have different parents and pivots, so both middles are brought
            // into the page's space before their x is compared.
            return page.ToLocal(rect.Node.ToWorld(new Vector3(rect.LocalArea.Min + rect.Size / 2, 0))).X;
        }
    }
}
