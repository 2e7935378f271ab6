using CsMsg;
using Google.Protobuf;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class QuickChatTests() : LobbyWindowTest("Window/1410")
{
    /// <summary>A friend's present or a bought chest may come while the player fills his slots.</summary>
    [Fact]
    public void An_emote_that_arrives_can_be_chosen_at_once()
    {
        ChooseHeroMgr heroes = Hub.ChooseHeroData;
        int hero = heroes.selectID, place = heroes.GetTotalPhizIDList(hero).FindIndex(emote => !heroes.IsPhizUnlock(emote, hero));
        Node window = UIManager.Inst.GetWindow(Windows.ChooseHero)!.Transform;
        Press(window, "ctrl_subwindow/table/btn_Conversation");
        Press(window, "ctrl_subwindow/subwindow_Conversation/btn_Edit");
        Node cell = window.Need<IPageList>("ctrl_PhizSelect/panel/ipagelistdrag_Phiz").GetItemByIndex(place)!;
        Assert.True(cell.Need("img_Lock").Active);
        Hub.Pushes.Run("onGetFace", new s2c_onGetFace { FaceId = heroes.GetTotalPhizIDList(hero)[place] }.ToByteArray());
        Assert.False(cell.Need("img_Lock").Active);
    }
}
