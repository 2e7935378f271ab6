/*
 * Plays a return after a lost link and checks that the player's place and choices survive it. Each
 * test brings a window into a certain state, calls ComeBack, which enters with the server's
 * current data and renews the windows, and then compares. What was changed before the loss must
 * therefore have reached the played server.
 */
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

/// <summary>Whoever is back after a lost link goes on where he was.</summary>
public sealed class LostLinkTests() : LobbyWindowTest("Window/500")
{
    private static ChooseHeroMgr Heroes => Hub.ChooseHeroData;

    [Fact]
    public void Every_window_shows_the_page_on_which_it_was()
    {
        foreach (Windows window in (Windows[])[Windows.Bag, Windows.Friend, Windows.PersonalDate, Windows.Ranking, Windows.ZhanLing, Windows.Mail, Windows.TuJian, Windows.CommonActivity])
        {
            UIManager.Inst.ShowWindow(window);
            Node root = UIManager.Inst.GetWindow(window)!.Transform;
            // A tab is known by a txt_Name whose parent also holds a btn_Click. The test presses
            // the second one, so each window listed needs at least two.
            Text[] tabs = [.. root.GetAll<Text>().Where(name => name.Node.Name == "txt_Name" && name.Node.Parent!.Find("btn_Click") is not null)];
            Press(tabs[1].Node.Parent!, "btn_Click");
            ComeBack();
            // The label of the chosen tab is the one that is not white. Exactly one may differ,
            // and it must be the one pressed before the return.
            Assert.Equal([tabs[1].text], tabs.Where(name => name.Color != Color.White).Select(name => name.text));
            UIManager.Inst.GetWindow(window)!.BackTrack();
        }
    }

    [Fact]
    public void What_was_put_into_the_quick_chat_stays_there()
    {
        const int Slot = 5;
        Heroes.selectType = (int)Window_ChooseHero.ChooseHeroEnum.Conversation;
        UIManager.Inst.ShowWindow(Windows.ChooseHero);
        Node window = UIManager.Inst.GetWindow(Windows.ChooseHero)!.Transform;
        Press(window, "ctrl_subwindow/subwindow_Conversation/btn_Edit");
        Press(window, $"ctrl_PhizSelect/panel/ctrl_EquipPhiz/EquipPhiz{Slot}/btn_Select");
        IPageListDrag emotes = window.Need<IPageListDrag>("ctrl_PhizSelect/panel/ipagelistdrag_Phiz");
        emotes.GetItemByIndex(Slot)!.Need<IButton>().onClick.Invoke();
        // Slot serves both as the place to fill and as the index of the emote clicked. The
        // expected id is read before ComeBack replaces the player's data.
        int emote = Heroes.GetTotalPhizIDList(Heroes.selectID)[Slot];
        ComeBack();
        Assert.Contains("info.role.heroFaceVoiceSet", Server.Asked);
        Assert.Equal(emote, Heroes.GetHeroInfoByID(Heroes.selectID).phizeAndVoiceArray[Slot].phizID);
    }

    private static void ComeBack()
    {
        // The data must come first, since the windows are drawn from it.
        Hub.NetSetBaseInfo(Server.Entry());
        UIManager.Inst.RenewWindows();
        RunFrames(2);
    }
}
