using CsMsg;
using Google.Protobuf;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class TaskWindowTests() : LobbyWindowTest("Window/1200")
{
    /// <summary>What the window's own rewards hold may do it.</summary>
    private const int OpenAChest = 4;

    [Fact]
    public void A_task_that_is_done_while_the_player_looks_can_be_claimed_at_once()
    {
        Node cards = UIManager.Inst.GetWindow(Windows.Task)!.Transform.Need("panel/PageList");
        int before = Claimable();
        Hub.Pushes.Run("onTaskChanged", new s2c_onTaskChanged { TaskId = OpenAChest, Num = 1 }.ToByteArray());
        RunFrames(2);
        Assert.Equal(before + 1, Claimable());

        int Claimable() => cards.GetAll<IButton>().Count(button => button.Node is { Name: "get_btn", ActiveInTree: true });
    }
}
