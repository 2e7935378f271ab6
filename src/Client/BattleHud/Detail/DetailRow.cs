/*
 * Fills one copied row with a player's numbers, portraits and three groups of icon slots. The
 * constructor finds the slots once, and Show may then be called again and again with other
 * players. For this to work each slot is first emptied by Empty and only then, if its id leads to
 * a known row, filled by Explain. Explain also ties the press on the icon to the callbacks for the
 * tip, so the row does not know which window shows it.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>One player in the list of a battle's numbers. Holding an icon tells what it is.</summary>
internal sealed class DetailRow
{
    private const int DwgSlots = 3, ActiveSlots = 3, PassiveSlots = 8;

    private static readonly Vector2 _tipOffset = new(76, 0);

    private readonly Action<SkillDesInfo> _showTip;
    private readonly Action _hideTip;
    private readonly IButton[] _dwg, _active, _passive;

    public DetailRow(Node root, Action<SkillDesInfo> showTip, Action hideTip)
    {
        (Root, _showTip, _hideTip) = (root, showTip, hideTip);
        // FindSlots adds the index to the path, so this finds img_dwg0 to img_dwg2. It searches
        // below Root, which therefore has to be set first.
        _dwg = FindSlots("ctrl_who/ctrl_skills/ctrl_dwg/img_dwg", DwgSlots);
        _active = FindSlots("ctrl_who/ctrl_skills/ctrl_activeSkills/img_aSkill", ActiveSlots);
        _passive = FindSlots("ctrl_who/ctrl_skills/ctrl_passiveSkill/img_pSkill", PassiveSlots);
    }

    public Node Root { get; }

    /// <param name="isOwn">Of the viewer's side.</param>
    /// <param name="mostDamage">What the best of all players has dealt.</param>
    public void Show(PlayerBattleData data, bool isOwn, int mostDamage)
    {
        BDebug.Log($"//?CreateOrUpdateInfo {data.KillCount} {data.DieCount}", LogType.UI);
        ShowPlayer(data.PlayerInfoData, isOwn);
        Root.Need("img_own").Active = data.PlayerInfoData.Uid == GameDataManager.Inst.UserData?.mUserInfo.Uid;
        Root.Need<Text>("txt_info").text = $"<color=#aaff7c>{data.KillCount}</color> / <color=#fe4949>{data.DieCount}</color>";
        Slider damage = Root.Need<Slider>("sld_damage");
        // The bar is a share of the best: 3000 of 12000 fills a quarter. When nobody has dealt
        // damage it is 0, where the division would give no number.
        damage.Value = mostDamage > 0 ? data.HeroDamage / (float)mostDamage : 0;
        damage.Need<Text>("txt_damage").text = data.HeroDamage.ToString("N0");
        // The loop runs over the slots, not the list: a short list passes null, which empties the
        // slots left from an earlier player, and entries beyond the slots are not shown.
        for (int i = 0; i < DwgSlots; i++) ShowDwg(_dwg[i], i < data.DwgList.Count ? data.DwgList[i] : null);
        for (int i = 0; i < ActiveSlots; i++) ShowActive(_active[i], i, i < data.ActiveSkillList.Count ? data.ActiveSkillList[i] : null);
        ShowPassives(data.PassiveSkillList);
    }

    private IButton[] FindSlots(string path, int count) => [.. Enumerable.Range(0, count).Select(i => Root.Need<IButton>(path + i))];

    private void ShowPlayer(PlayerInfo player, bool isOwn)
    {
        Picture("img_heroHead").Sprite = ChooseHeroMgr.HeroPicture(player.HeroId);
        Picture("img_heroFrame").Sprite = AnalysisInTranslate.GetPictureFrameSprite(player.FrameID);
        Picture("img_petHead").Sprite = PetSelectUiMgr.GetPetIco(player.PetId);
        // The colour follows the viewer's side, not the player's camp.
        Sprite? ground = BResources.Load<Sprite>(isOwn ? BattleOverConst.blueteam_shade : BattleOverConst.redteam_shade);
        Picture("img_HeroBg").Sprite = Picture("img_PetBg").Sprite = ground;
        Root.Need<Text>("ctrl_who/txt_name").text = Markup.Escape(player.Nickname);
    }

    private Image Picture(string name) => Root.Need<Image>("ctrl_player/" + name);

    private void ShowDwg(IButton slot, int? id)
    {
        Image icon = slot.Need<Image>("img_dwg");
        Empty(slot);
        // The list holds blueprint rows, and picture and explanation come from the buff each one
        // points to. If either row is missing, the slot stays hidden.
        if (id is not { } known || SqliteHelper.DB.FindRow<Skillpagoda>(known) is not { } row) return;
        if (SqliteHelper.DB.FindRow<Buffinfo>(row.Buff) is { } buff) Explain(slot, icon, buff.BuffIcon, SkillDesInfo.ESkillType.Buff, buff.Id);
    }

    /// <summary>First the battle skill, then what it was strengthened with.</summary>
    private void ShowActive(IButton slot, int index, int? id)
    {
        Image icon = slot.Need<Image>();
        Empty(slot);
        if (id is not { } known) return;
        // The place in the list decides which table the id belongs to: 0 is looked up in
        // Skillinitiative, 1 and 2 in Skillreinforce. The same number means something else in
        // each.
        if (index > 0)
        {
            if (SqliteHelper.DB.FindRow<Skillreinforce>(known) is { } row) Explain(slot, icon, row.BuffInfo, SkillDesInfo.ESkillType.Reinforece, row.Id);
        }
        else if (SqliteHelper.DB.FindRow<Skillinitiative>(known) is { } row && ChooseHeroMgr.GetSkillInfoBySkillID(row.Skill) is { } skill)
            Explain(slot, icon, skill.SkillIcon, SkillDesInfo.ESkillType.Skill, skill.Id);
    }

    /// <summary>Each level is one entry of the list.</summary>
    private void ShowPassives(List<int> ids)
    {
        // Repeated ids become one entry with a count: 7, 9, 7 gives 7 at level 2 and 9 at level 1.
        KeyValuePair<int, int>[] levels = ids.CountBy(id => id).ToArray();
        for (int i = 0; i < PassiveSlots; i++)
        {
            Image icon = _passive[i].Need<Image>();
            Empty(_passive[i]);
            Text number = _passive[i].Need<Text>("txt_Num");
            number.text = "";
            // Left only after the slot has been emptied, so that nothing of an earlier player
            // remains.
            if (i >= levels.Length) continue;
            (int id, int level) = levels[i];
            // Level 1 goes without a number.
            if (level > 1) number.text = level.ToString();
            if (SqliteHelper.DB.FindRow<Skillbattleground>(id) is not { } row || SqliteHelper.DB.FindRow<Buffinfo>(row.BuffId) is not { } buff) continue;
            Explain(_passive[i], icon, buff.BuffIcon, SkillDesInfo.ESkillType.Buff, buff.Id, level);
        }
    }

    /// <summary>What a player does not have leaves no hole.</summary>
    private static void Empty(IButton slot)
    {
        slot.Node.Active = false;
        // Rows are used again, and Explain adds listeners each time. Without this, one press would
        // also open the tips of the players shown here before.
        slot.onDownClick.RemoveAllListeners();
        slot.onPointerUp.RemoveAllListeners();
        slot.onPointerExit.RemoveAllListeners();
    }

    /// <summary>
    /// Expects a slot that Empty has just cleared. A level of -1 stands for an icon that has none.
    /// </summary>
    private void Explain(IButton slot, Image icon, int picture, SkillDesInfo.ESkillType type, int id, int level = -1)
    {
        slot.Node.Active = true;
        icon.Sprite = AnalysisInTranslate.GetResourceObj(picture) as Sprite;
        // The values are caught for this call, so the press explains what the slot was last filled
        // with.
        slot.onDownClick.AddListener(() => _showTip(new SkillDesInfo
        {
            level = level, skillID = id, target = slot.Node, offset = _tipOffset, pivotType = SkillDesPivot.Auto, type = type,
        }));
        slot.onPointerUp.AddListener(_hideTip);
        // A finger may slide off the icon before it is lifted, so leaving it hides the tip too.
        slot.onPointerExit.AddListener(_hideTip);
    }
}
