using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Fills the six slots of a hero's quick chat. A click puts an emote or a voice line into the chosen slot, a drag into any.
/// </summary>
/// <param name="changed">The hero's slots may differ from now on.</param>
public sealed class QuickChat(Node transform, Action changed) : SubWindow(transform)
{
    private const float PopSeconds = 0.3f;

    [TransformPath("btn_Scrim")] private readonly IButton btn_Scrim = null!;
    [TransformPath("panel")] private readonly Node panel = null!;
    [TransformPath("panel/btn_ClosePhizSelect")] private readonly IButton btn_ClosePhizSelect = null!;
    [TransformPath("panel/ctrl_EquipPhiz")] private readonly Node ctrl_EquipPhiz = null!;
    [TransformPath("panel/ipagelistdrag_Phiz")] private readonly IPageListDrag ipagelistdrag_Phiz = null!;
    [TransformPath("panel/ipagelistdrag_Voice")] private readonly IPageListDrag ipagelistdrag_Voice = null!;

    private readonly List<ChatSlot> slots = [];

    private PhizeVoiceCookie cookie = null!;
    private int curSelectIndex;

    private static ChooseHeroMgr m_HeroMgr => GameDataManager.Inst.UserData!.ChooseHeroData;

    private static int Hero => m_HeroMgr.selectID;

    public override void Init()
    {
        base.Init();
        btn_Scrim.onClick.AddListener(Save);
        btn_ClosePhizSelect.onClick.AddListener(Save);
        for (int i = 0; i < HeroClientInfo.SlotCount; i++)
        {
            int slot = i;
            slots.Add(new ChatSlot(ctrl_EquipPhiz.Find($"EquipPhiz{i}")!, () => Select(slot)));
        }
        _ = new ChatDrag(ipagelistdrag_Phiz, slots, Transform, (row, slot) => PutEmote(m_HeroMgr.GetTotalPhizIDList(Hero)[row], slot));
        _ = new ChatDrag(ipagelistdrag_Voice, slots, Transform, (row, slot) => PutVoice(m_HeroMgr.GetTotalVoiceIDList(Hero)[row], slot));
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        cookie = new PhizeVoiceCookie(m_HeroMgr.GetHeroInfoByID(Hero));
        Select(0);
        ShowAll();
        UIWindowEffect.ShowWindow_Scale(panel, PopSeconds);
        // The money would lie over the panel.
        GameDataManager.Inst.UserData!.uIWidgetGolDatedMgr.Hide();
    }

    private void Save()
    {
        if (cookie.operation.Count > 0)
        {
            if (m_HeroMgr.IsHeroUnlock(Hero)) m_HeroMgr.ReqPhizeAndVoice(Hero, cookie);
            else Popups.Toast(ChooseHeroConst.NotOwned);
        }
        Close();
        GameDataManager.Inst.UserData!.uIWidgetGolDatedMgr.ShowAtRight();
        changed();
    }

    private void Select(int slot)
    {
        curSelectIndex = slot;
        for (int i = 0; i < slots.Count; i++) slots[i].ShowChosen(i == slot);
    }

    private void ShowAll()
    {
        for (int i = 0; i < slots.Count; i++) slots[i].Show(cookie.info[i]);
        List<int> emotes = m_HeroMgr.GetTotalPhizIDList(Hero), voices = m_HeroMgr.GetTotalVoiceIDList(Hero);
        ipagelistdrag_Phiz.Data(emotes.Count, ChatCells.Emote, (index, cell) =>
        {
            ChatCells.ShowEmote(cell, Hero, emotes[index]);
            ChatCells.OnClick(cell, () => PutEmote(emotes[index], curSelectIndex));
        });
        ipagelistdrag_Voice.Data(voices.Count, ChatCells.Voice, (index, cell) =>
        {
            ChatCells.ShowVoice(cell, Hero, voices[index]);
            ChatCells.OnClick(cell, () =>
            {
                AudioTool.PlayUISound(ChooseHeroMgr.GetVoiceResID(voices[index]));
                PutVoice(voices[index], curSelectIndex);
            });
        });
    }

    /// <summary>Each emote has one slot at most.</summary>
    private void PutEmote(int emote, int slot)
    {
        if (!m_HeroMgr.IsPhizUnlock(emote, Hero) || Array.Exists(cookie.info, taken => taken.phizID == emote)) return;
        cookie.SetPhize(slot, emote);
        Select(slot);
        ShowAll();
    }

    /// <summary>A line is heard with an emote: it leaves the slot where it was.</summary>
    private void PutVoice(int voice, int slot)
    {
        if (!m_HeroMgr.IsVoiceUnlock(voice, Hero) || cookie.info[slot].phizID == 0) return;
        int before = Array.FindIndex(cookie.info, taken => taken.voiceID == voice);
        if (before == slot) return;
        if (before >= 0) cookie.SetVoice(before, 0);
        cookie.SetVoice(slot, voice);
        Select(slot);
        ShowAll();
    }
}
