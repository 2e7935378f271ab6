/*
 * Tries the quick chat editor in the hero window with real input and real pushes. OpenEditor
 * presses its way from the window to the editor's panel; the tests then look up cells in its page
 * lists. The order of the ids in ChooseHeroData matches the order of the cells, so an index found
 * in one is used for the other.
 */
using CsMsg;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class QuickChatTests() : LobbyWindowTest("Window/1410")
{
    [Fact]
    public void A_voice_line_is_heard_when_it_is_pressed()
    {
        Node editor = OpenEditor();
        // The list needs some frames before its first line has its place on the screen.
        RunFrames(20);
        Rect line = editor.Need<IPageList>("ipagelistdrag_Voice").GetItemByIndex(0)!.Rect!;
        Input.Press(line.LocalToScreen(line.LocalArea.Center));
        // Press and release fall into different frames, so that both are noticed.
        RunFrames(1);
        Input.Release(line.LocalToScreen(line.LocalArea.Center));
        RunFrames(3);
        // Item 0 of the list shows the first voice id, from which the expected path is worked out.
        int voice = Hub.ChooseHeroData.GetTotalVoiceIDList(Hub.ChooseHeroData.selectID)[0];
        Assert.Equal(AudioTool.GetAudioPathFromID(ChooseHeroMgr.GetVoiceResID(voice)), AudioMgr.Inst.GetCurPlayingAudio(EAudioType.UISound)?.AudioPath);
    }

    /// <summary>A friend's present or a bought chest may come while the player fills his slots.</summary>
    [Fact]
    public void An_emote_that_arrives_can_be_chosen_at_once()
    {
        ChooseHeroMgr heroes = Hub.ChooseHeroData;
        // The first emote that this hero does not have yet.
        int hero = heroes.selectID, place = heroes.GetTotalPhizIDList(hero).FindIndex(emote => !heroes.IsPhizUnlock(emote, hero));
        Node cell = OpenEditor().Need<IPageList>("ipagelistdrag_Phiz").GetItemByIndex(place)!;
        Assert.True(cell.Need("img_Lock").Active);
        Hub.Pushes.Run(new s2c_onGetFace { FaceId = heroes.GetTotalPhizIDList(hero)[place] });
        // The same cell is looked at again, with neither a frame nor a reopening in between: the
        // push itself has to remove the lock.
        Assert.False(cell.Need("img_Lock").Active);
    }

    private static Node OpenEditor()
    {
        Node window = UIManager.Inst.GetWindow(Windows.ChooseHero)!.Transform;
        // The conversation tab comes first, because the edit button lies in its subwindow.
        Press(window, "ctrl_subwindow/table/btn_Conversation");
        Press(window, "ctrl_subwindow/subwindow_Conversation/btn_Edit");
        return window.Need("ctrl_PhizSelect/panel");
    }
}
