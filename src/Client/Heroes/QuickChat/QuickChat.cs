using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Fills the six slots of a hero's quick chat. A click puts an emote or a voice line into the chosen slot, a drag into any.
/// </summary>
/// <param name="changed">The hero's slots may differ from now on.</param>
public sealed class QuickChat(Node transform, Action changed) : SubWindow(transform)
{
    [TransformPath("btn_Scrim")] private readonly IButton _scrimButton = null!;
    [TransformPath("panel")] private readonly Node _panel = null!;
    [TransformPath("panel/btn_ClosePhizSelect")] private readonly IButton _closePhizSelectButton = null!;
    [TransformPath("panel/ctrl_EquipPhiz")] private readonly Node _equipPhiz = null!;
    [TransformPath("panel/ipagelistdrag_Phiz")] private readonly IPageListDrag _phizList = null!;
    [TransformPath("panel/ipagelistdrag_Voice")] private readonly IPageListDrag _voiceList = null!;

    private readonly List<ChatSlot> _slots = [];

    private PhizeVoiceCookie _cookie = new(new HeroClientInfo(0, 0));
    private int _curSelectIndex;

    private static ChooseHeroMgr m_HeroMgr => Hub.ChooseHeroData;

    private static int Hero => m_HeroMgr.selectID;

    public override void Init()
    {
        base.Init();
        _scrimButton.onClick.AddListener(Leave);
        _closePhizSelectButton.onClick.AddListener(Leave);
        for (int i = 0; i < HeroClientInfo.SlotCount; i++)
        {
            int slot = i;
            _slots.Add(new ChatSlot(_equipPhiz.Need($"EquipPhiz{i}"), () => Select(slot)));
        }
        _ = new ChatDrag(_phizList, _slots, Transform, (row, slot) => PutEmote(m_HeroMgr.GetTotalPhizIDList(Hero)[row], slot));
        _ = new ChatDrag(_voiceList, _slots, Transform, (row, slot) => PutVoice(m_HeroMgr.GetTotalVoiceIDList(Hero)[row], slot));
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _cookie = new PhizeVoiceCookie(m_HeroMgr.GetHeroInfoByID(Hero));
        Select(0);
        ShowAll();
        UIWindowEffect.ShowWindow_Scale(_panel);
        // The money would lie over the panel.
        Hub.uIWidgetGolDatedMgr.Hide();
    }

    /// <summary>Whatever closes it, a lost link or a battle that begins: the slots stay as the player has filled them.</summary>
    public override void Close()
    {
        base.Close();
        if (_cookie.operation.Count > 0 && m_HeroMgr.IsHeroUnlock(Hero)) m_HeroMgr.ReqPhizeAndVoice(Hero, _cookie);
    }

    private void Leave()
    {
        if (_cookie.operation.Count > 0 && !m_HeroMgr.IsHeroUnlock(Hero)) Popups.Toast(ChooseHeroConst.NotOwned);
        Close();
        Hub.uIWidgetGolDatedMgr.Show();
        changed();
    }

    private void Select(int slot)
    {
        _curSelectIndex = slot;
        for (int i = 0; i < _slots.Count; i++) _slots[i].ShowChosen(i == slot);
    }

    public void ShowAll()
    {
        for (int i = 0; i < _slots.Count; i++) _slots[i].Show(_cookie.info[i]);
        List<int> emotes = m_HeroMgr.GetTotalPhizIDList(Hero), voices = m_HeroMgr.GetTotalVoiceIDList(Hero);
        _phizList.Data(emotes.Count, ChatCells.Emote, (index, cell) =>
        {
            ChatCells.ShowEmote(cell, Hero, emotes[index]);
            ChatCells.OnClick(cell, () => PutEmote(emotes[index], _curSelectIndex));
        });
        _voiceList.Data(voices.Count, ChatCells.Voice, (index, cell) =>
        {
            ChatCells.ShowVoice(cell, Hero, voices[index]);
            // Its click would be heard in place of the line.
            cell.Need<IButton>().isPublic = false;
            ChatCells.OnClick(cell, () =>
            {
                AudioTool.PlayUISound(ChooseHeroMgr.GetVoiceResID(voices[index]));
                PutVoice(voices[index], _curSelectIndex);
            });
        });
    }

    /// <summary>Each emote has one slot at most.</summary>
    private void PutEmote(int emote, int slot)
    {
        if (!m_HeroMgr.IsPhizUnlock(emote, Hero) || Array.Exists(_cookie.info, taken => taken.phizID == emote)) return;
        _cookie.SetPhize(slot, emote);
        Select(slot);
        ShowAll();
    }

    /// <summary>A line is heard with an emote: it leaves the slot where it was.</summary>
    private void PutVoice(int voice, int slot)
    {
        if (!m_HeroMgr.IsVoiceUnlock(voice, Hero) || _cookie.info[slot].phizID == 0) return;
        int before = Array.FindIndex(_cookie.info, taken => taken.voiceID == voice);
        if (before == slot) return;
        if (before >= 0) _cookie.SetVoice(before, 0);
        _cookie.SetVoice(slot, voice);
        Select(slot);
        ShowAll();
    }
}
