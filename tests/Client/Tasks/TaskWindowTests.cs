/*
 * Checks the task window's cards and where a task leads. The first test counts the claim buttons
 * on view. The others bend one existing task to a given deed with TaskFor and ask LobbyJump for
 * its place, or the task for its picture.
 */
using CsMsg;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class TaskWindowTests() : LobbyWindowTest("Window/1200")
{
    /// <summary>What the window's own rewards hold may do it.</summary>
    private const int OpenAChest = 4;

    private const int Hero = 1003, Archers = 4;

    [Fact]
    public void A_task_that_is_done_while_the_player_looks_can_be_claimed_at_once()
    {
        Node cards = UIManager.Inst.GetWindow(Windows.Task)!.Transform.Need("panel/PageList");
        int before = Claimable();
        Hub.Pushes.Run(new s2c_onTaskChanged { TaskId = OpenAChest, Num = 1 });
        RunFrames(2);
        // The window stays open, so the new button must come from the push alone.
        Assert.Equal(before + 1, Claimable());

        int Claimable() => cards.GetAll<IButton>().Count(button => button.Node is { Name: "get_btn", ActiveInTree: true });
    }

    /// <summary>
    /// The same deed may lead elsewhere for the pass: a win with a class opens the maps from a
    /// daily task and the heroes from the pass. None means that there is no place to go.
    /// </summary>
    [Theory]
    [InlineData(Deed.Win, EJump.Maps, EJump.None)]
    [InlineData(Deed.BattleInTeam, EJump.Team, EJump.Maps)]
    [InlineData(Deed.GoldSpent, EJump.Store, EJump.Store)]
    [InlineData(Deed.PassTaskClaimed, EJump.Pass, EJump.None)]
    [InlineData(Deed.WinWithClass, EJump.Maps, EJump.Heroes)]
    [InlineData(Deed.BattleWithHero, EJump.None, EJump.Hero)]
    [InlineData(Deed.HeroLevel, EJump.None, EJump.Heroes)]
    public void Tasks_of_the_day_and_of_the_pass_lead_to_their_own_places(Deed deed, EJump ofDay, EJump ofPass)
    {
        LobbyTask task = TaskFor(deed);
        Assert.Equal((ofDay, ofPass), (LobbyJump.PlaceOf(task, isOfPass: false), LobbyJump.PlaceOf(task, isOfPass: true)));
    }

    [Fact]
    public void A_task_for_one_hero_leads_to_him()
    {
        // The jump must both open the hero window and select the hero named in the task.
        LobbyJump.Go(EJump.Hero, Windows.Task, TaskFor(Deed.BattleWithHero));
        Assert.True(UIManager.Inst.GetWindow(Windows.ChooseHero)!.Transform.ActiveInTree);
        Assert.Equal(Hero, Hub.ChooseHeroData.selectID);
    }

    /// <summary>
    /// The subject is a hero's id or a class, depending on the deed. With 0 no hero is named, and
    /// the card falls back to a general picture.
    /// </summary>
    [Theory]
    [InlineData(Deed.BattleWithHero, Hero, "hero_03_skin_01_figure")]
    [InlineData(Deed.WinWithClass, Archers, "hero_02_skin_01_figure")]
    [InlineData(Deed.BattleWithHero, 0, "task_swords")]
    public void A_card_shows_him_as_whom_one_is_to_play(Deed deed, int subject, string picture) =>
        Assert.EndsWith($"/{picture}", TaskFor(deed, subject).Sign);

    /// <summary>
    /// Rewrites the first task of the live list and returns that same object, so a second call in
    /// one test would change the first result too. The subject goes second in jumpPanelId, behind a
    /// 1.
    /// </summary>
    private static LobbyTask TaskFor(Deed deed, int subject = Hero)
    {
        LobbyTask task = Hub.TaskMgr.taskDataInfo.taskInfos[0];
        typeof(LobbyTask).GetProperty(nameof(LobbyTask.jumpPanel))!.SetValue(task, deed);
        typeof(LobbyTask).GetProperty(nameof(LobbyTask.jumpPanelId))!.SetValue(task, new List<int> { 1, subject });
        return task;
    }
}
