/*
 * Lists a hero's emotes and voice lines and leads to the quick chat in which they are put into
 * slots. UpdateLists is the one place that reads and draws both lists; it runs on opening, before
 * editing, when an emote or line is gained, and when the quick chat reports a change. ForgetNew
 * depends on the lists it stored, so the page has to be filled before its marks are cleared.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>The emotes and voice lines that a hero can take into battle. A touch opens his quick chat.</summary>
public sealed class Subwindow_Conversation(Node transform, Window_ChooseHero window) : HeroPage(transform, window)
{
    [TransformPath("ipagelist_Phiz")] private readonly IPageList _phizList = null!;
    [TransformPath("ipagelist_Voice")] private readonly IPageList _voiceList = null!;
    [TransformPath("btn_Edit")] private readonly IButton _editButton = null!;

    private QuickChat _quickChat = null!;
    private List<int> _totalPhizList = [], _totalVoiceList = [];

    public override void Init()
    {
        base.Init();
        // The quick chat's node belongs to the window, not to this page, so this page has to close
        // it itself.
        _quickChat = new QuickChat(Window.Transform.Need("ctrl_PhizSelect"), UpdateLists);
        _quickChat.Init();
        _quickChat.Close();
        _editButton.onClick.AddListener(Edit);
        Follow(m_HeroMgr.VoiceGained, UpdateLists);
        Follow(m_HeroMgr.EmoteGained, UpdateLists);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        Window.ShowHeroSkin(m_HeroMgr.GetCurHeroSkinID(Hero));
        Window.HideWays();
        UpdateLists();
        // Searches the lists that UpdateLists has just stored, so it has to come after it.
        ShowFirstNew(_phizList, _totalPhizList, ChooseHeroMgr.HeroPhizNew);
        ShowFirstNew(_voiceList, _totalVoiceList, ChooseHeroMgr.HeroVoiceNew);
    }

    public override void Close()
    {
        // Closing the quick chat also sends the slots that the player has changed, if he owns the
        // hero.
        if (!_quickChat.IsClose) _quickChat.Close();
        ForgetNew();
        base.Close();
    }

    /// <summary>
    /// With nothing new, FindIndex gives -1 and the list goes to its first entry.
    /// </summary>
    private static void ShowFirstNew(IPageList list, List<int> things, string marks) =>
        list.MoveToItemByIndex(Math.Max(0, things.FindIndex(thing => m_HeroMgr.New(marks, Hero).Has(thing))));

    private void UpdateLists()
    {
        (_totalPhizList, _totalVoiceList) = (m_HeroMgr.GetTotalPhizIDList(Hero), m_HeroMgr.GetTotalVoiceIDList(Hero));
        _phizList.Data(_totalPhizList.Count, ChatCells.Emote, (index, cell) =>
        {
            ChatCells.ShowEmote(cell, Hero, _totalPhizList[index]);
            ChatCells.OnClick(cell, Edit);
        });
        _voiceList.Data(_totalVoiceList.Count, ChatCells.Voice, (index, cell) =>
        {
            ChatCells.ShowVoice(cell, Hero, _totalVoiceList[index]);
            ChatCells.OnClick(cell, Edit);
        });
        // A thing gained while the quick chat is open has to appear there as well.
        if (!_quickChat.IsClose) _quickChat.ShowAll();
    }

    private void Edit()
    {
        // The marks go first, so that the lists drawn next no longer show them.
        ForgetNew();
        UpdateLists();
        _quickChat.Open(null);
    }

    private void ForgetNew()
    {
        // Counts everything listed as seen, whether or not it was scrolled into view.
        m_HeroMgr.New(ChooseHeroMgr.HeroPhizNew, Hero).MarkSeen(_totalPhizList);
        m_HeroMgr.New(ChooseHeroMgr.HeroVoiceNew, Hero).MarkSeen(_totalVoiceList);
        Window.UpdateRed();
    }
}
