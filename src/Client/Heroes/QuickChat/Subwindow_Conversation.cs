using Valley.Engine;

namespace Valley.Client;

/// <summary>The emotes and voice lines that a hero can take into battle. A touch opens his quick chat.</summary>
public sealed class Subwindow_Conversation(Node transform, Window_ChooseHero window) : HeroPage(transform, window)
{
    [TransformPath("ipagelist_Phiz")] private readonly IPageList ipagelist_Phiz = null!;
    [TransformPath("ipagelist_Voice")] private readonly IPageList ipagelist_Voice = null!;
    [TransformPath("btn_Edit")] private readonly IButton btn_Edit = null!;

    private QuickChat quickChat = null!;
    private List<int> totalPhizList = [], totalVoiceList = [];

    public override void Init()
    {
        base.Init();
        quickChat = new QuickChat(Window.Transform.Find("ctrl_PhizSelect")!, UpdateLists);
        quickChat.Init();
        quickChat.Close();
        btn_Edit.onClick.AddListener(Edit);
        Follow("OnGetVoice", _ => UpdateLists());
        Follow("OnGetFace", _ => UpdateLists());
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        Window.ShowHeroSkin(m_HeroMgr.GetCurHeroSkinID(Hero));
        Window.HideWays();
        UpdateLists();
        ShowFirstNew(ipagelist_Phiz, totalPhizList, ChooseHeroMgr.HeroPhizNew);
        ShowFirstNew(ipagelist_Voice, totalVoiceList, ChooseHeroMgr.HeroVoiceNew);
    }

    public override void Close()
    {
        if (!quickChat.IsClose) quickChat.Close();
        ForgetNew();
        base.Close();
    }

    private static void ShowFirstNew(IPageList list, List<int> things, string marks) =>
        list.MoveToItemByIndex(Math.Max(0, things.FindIndex(thing => ChooseHeroMgr.IsNew(marks, Hero, thing))));

    private void UpdateLists()
    {
        (totalPhizList, totalVoiceList) = (m_HeroMgr.GetTotalPhizIDList(Hero), m_HeroMgr.GetTotalVoiceIDList(Hero));
        ipagelist_Phiz.Data(totalPhizList.Count, ChatCells.Emote, (index, cell) =>
        {
            ChatCells.ShowEmote(cell, Hero, totalPhizList[index]);
            ChatCells.OnClick(cell, Edit);
        });
        ipagelist_Voice.Data(totalVoiceList.Count, ChatCells.Voice, (index, cell) =>
        {
            ChatCells.ShowVoice(cell, Hero, totalVoiceList[index]);
            ChatCells.OnClick(cell, Edit);
        });
    }

    private void Edit()
    {
        ForgetNew();
        UpdateLists();
        quickChat.Open(null);
    }

    private void ForgetNew()
    {
        m_HeroMgr.ClearMarks(ChooseHeroMgr.HeroPhizNew, Hero, totalPhizList);
        m_HeroMgr.ClearMarks(ChooseHeroMgr.HeroVoiceNew, Hero, totalVoiceList);
        Window.UpdateRed();
    }
}
