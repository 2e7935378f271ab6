using CsMsg;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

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
        Hub.Pushes.Run(new s2c_onTaskChanged { TaskId = OpenAChest, Num = 1 });
        RunFrames(2);
        Assert.Equal(before + 1, Claimable());

        int Claimable() => cards.GetAll<IButton>().Count(button => button.Node is { Name: "get_btn", ActiveInTree: true });
    }

    /// <summary>The pass has such tasks; a designer may write them for a day, too.</summary>
    [Fact]
    public void A_task_for_one_hero_leads_to_him()
    {
        const int Hero = 1003;
        foreach (LobbyTask task in Hub.TaskMgr.taskDataInfo.taskInfos)
        {
            typeof(LobbyTask).GetProperty(nameof(LobbyTask.jumpPanel))!.SetValue(task, Deed.BattleWithHero);
            typeof(LobbyTask).GetProperty(nameof(LobbyTask.jumpPanelId))!.SetValue(task, new List<int> { 1, Hero });
        }
        UIManager.Inst.RenewWindows();
        RunFrames(10);
        UIManager.Inst.GetWindow(Windows.Task)!.Transform.GetAll<IButton>().First(button => button.Node is { Name: "go_btn", ActiveInTree: true }).onClick.Invoke();
        Assert.True(UIManager.Inst.GetWindow(Windows.ChooseHero)!.Transform.ActiveInTree);
        Assert.Equal(Hero, Hub.ChooseHeroData.selectID);
    }
}
