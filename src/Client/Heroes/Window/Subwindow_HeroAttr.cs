/*
 * Shows a hero's attributes, skills, radar and level, with the buttons to choose and upgrade him.
 * Open draws everything once; afterwards signals redraw just the part they touch, ShowNumbers for
 * a new level and ShowLevel for fragments, money or the choice of a hero. ShowLevel also decides
 * between two layouts: level and buttons for an unlocked hero, a preview of his skins for a locked
 * one. The buttons send requests, and the page waits for the signals to show the result.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the hero can do, how far he has come, and whether he goes into the next battle.</summary>
public sealed class Subwindow_HeroAttr(Node transform, Window_ChooseHero window) : HeroPage(transform, window)
{
    private const int Axes = 5, Skills = 2, Looks = 3;
    /// <summary>
    /// A radar value is divided by the scale: 75 is drawn as 7.5.
    /// </summary>
    private const float GrowSeconds = 1, RadarScale = 10;
    private const float CaptionAlone = 0, CaptionOverPrice = 18;

    /// <summary>His looks are higher than his level: the skills make room.</summary>
    private const float SkillsOverLooks = 38;

    /// <summary>Above the skills, whose names stay in view.</summary>
    private static readonly Vector2 _tipOffset = new(-44, 134);
    private static readonly Color _good = Color.FromRgb(0x7FEA9B), _soft = Color.FromRgb(0xC3CEF5);

    [TransformPath("Radar")] private readonly RadarChart _radar = null!;
    [TransformPath("Radar")] private readonly IButton _radarButton = null!;
    [TransformPath("btn_Detail")] private readonly IButton _detailButton = null!;
    [TransformPath("ctrl_HeroSkill")] private readonly Rect _skills = null!;
    [TransformPath("ctrl_HeroSkill/skills")] private readonly Node _heroSkill = null!;
    [TransformPath("ctrl_AttrGroup")] private readonly Node _attributeGroup = null!;
    [TransformPath("ctrl_Level")] private readonly Node _level = null!;
    [TransformPath("ctrl_Looks")] private readonly Node _looks = null!;
    [TransformPath("ctrl_Level/txt_Hint")] private readonly Text _hintText = null!;
    [TransformPath("ctrl_Level/sld_Frg")] private readonly Slider _fragmentSlider = null!;
    [TransformPath("ctrl_Level/btn_Select")] private readonly IButton _selectButton = null!;
    [TransformPath("ctrl_Level/btn_Select/Text")] private readonly Text _selectText = null!;
    [TransformPath("ctrl_Level/btn_Upgrade")] private readonly IButton _upgradeButton = null!;
    [TransformPath("ctrl_Level/btn_Upgrade/txt_Upgrade")] private readonly Text _upgradeText = null!;
    [TransformPath("ctrl_Level/btn_Upgrade/ctrl_consume")] private readonly Node _costRow = null!;
    [TransformPath("ctrl_Level/btn_Upgrade/ctrl_consume/txt_consume")] private readonly Text _costText = null!;

    /// <summary>
    /// The place of the skills in the layout, read once in Init. ShowLevel adds its offset to this
    /// and not to the current place, or the skills would climb by 38 with each redraw.
    /// </summary>
    private Vector2 _skillPlace;

    public override void Init()
    {
        base.Init();
        _skillPlace = _skills.AnchoredPosition;
        _detailButton.onClick.AddListener(ShowDetails);
        _radarButton.onClick.AddListener(ShowDetails);
        _selectButton.onClick.AddListener(() => m_HeroMgr.ReqSelectHero(Hero, GoToMain));
        _upgradeButton.onClick.AddListener(() => m_HeroMgr.ReqUpgradeHero(Hero));
        for (int i = 0; i < Skills; i++) InitSkill(i);
        // A click on any of the previews opens the skins page, whichever skin it pictures.
        for (int i = 0; i < Looks; i++) Look(i).Need<IButton>().onClick.AddListener(Window.ShowSkins);
        FollowHero(m_HeroMgr.LevelRaised, ShowNumbers);
        FollowHero(m_HeroMgr.FragmentsGained, ShowLevel);
        Follow(Hub.MoneyChanged, ShowLevel);
        // Heard for whichever hero is chosen, not through FollowHero: when another one is taken,
        // this one's button has to go back from carried to choose.
        Follow(m_HeroMgr.HeroChosen, ShowLevel);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        // The skins page may have left another look on the stage, even one he doesn't own; this
        // puts the worn one back.
        Window.ShowHeroSkin(m_HeroMgr.GetCurHeroSkinID(Hero));
        Window.Speak();
        ShowNumbers();
        ShowSkills();
        GrowRadar();
    }

    private void ShowNumbers()
    {
        // The index of a value picks its row, its name and its format, so the three must keep the
        // same order.
        List<int> values = m_HeroMgr.GetCurHeroAttr(Hero, 0);
        for (int i = 0; i < values.Count; i++)
        {
            Node row = _attributeGroup.Need($"attrItem{i}");
            row.Need<Text>("txt_Name").text = AnalysisInTranslate.GetTableInTranslate(ChooseHeroConst.attrName[i]);
            row.Need<Text>("txt_value").text = HeroAttributes.Words(i, values[i]);
        }
        // A new level also changes the price, the fragments needed and the buttons.
        ShowLevel();
    }

    private void ShowLevel()
    {
        bool canRise = m_HeroMgr.CanUpgradeHero(Hero, out bool frgEnough, out _, out bool isUnlock, out bool lvEnough);
        _level.Active = isUnlock;
        _looks.Active = !isUnlock;
        // An unlocked hero gets the plain place back, a locked one has his skills 38 higher.
        _skills.AnchoredPosition = _skillPlace + new Vector2(0, isUnlock ? 0 : SkillsOverLooks);
        // The rest concerns a hero whom the player has, so a locked one leaves here.
        if (!isUnlock)
        {
            ShowLooks();
            return;
        }
        new FragmentBar(_fragmentSlider).Show(m_HeroMgr.GetHeroInfoByID(Hero));
        // Empty at the top level; below it, the text says whether the fragments suffice.
        _hintText.text = !lvEnough ? "" : AnalysisInTranslate.GetTableInTranslate(frgEnough ? ChooseHeroConst.CanLevelUp : ChooseHeroConst.FragmentsNeeded);
        _hintText.Color = frgEnough ? _good : _soft;
        bool isCarried = Hero == m_HeroMgr.m_HeroID;
        _selectText.text = AnalysisInTranslate.GetTableInTranslate(isCarried ? ChooseHeroConst.Carried : ChooseHeroConst.Choose);
        AnalysisInTranslate.SetButtonSprite(_selectButton, isCarried ? ButtonColors.Grey : ButtonColors.Yellow);
        AnalysisInTranslate.SetButtonSprite(_upgradeButton, canRise ? ButtonColors.Green : ButtonColors.Grey);
        _upgradeText.text = AnalysisInTranslate.GetTableInTranslate(lvEnough ? ChooseHeroConst.LevelUp : ChooseHeroConst.TopLevel);
        // Depends on level and fragments, not on canRise, so the price can be seen even while the
        // button is grey.
        _costRow.Active = lvEnough && frgEnough;
        _costText.text = m_HeroMgr.GetConsumeGold(Hero).ToString("N0");
        // Just the height changes: 18 makes room for the price below the caption, 0 puts it back
        // when the price is hidden.
        _upgradeText.Rect.AnchoredPosition = _upgradeText.Rect.AnchoredPosition with { Y = _costRow.Active ? CaptionOverPrice : CaptionAlone };
    }

    private Node Look(int index) => _looks.Need($"look{index}");

    private void ShowLooks()
    {
        List<int> skins = m_HeroMgr.GetTotalHeroSkinIDList(Hero);
        for (int i = 0; i < Looks; i++)
        {
            Node look = Look(i);
            // With two skins the third preview is switched off, and the loop skips it before
            // reading past the list. Skins beyond the third aren't previewed.
            look.Active = i < skins.Count;
            if (!look.Active) continue;
            look.Need<Image>("picture").Sprite = m_HeroMgr.BustOf(skins[i]);
            look.Need<Text>("name").text = AnalysisInTranslate.GetTableInTranslate(m_HeroMgr.GetSkinNameID(skins[i]));
        }
    }

    private void ShowSkills()
    {
        List<Skillinfo?> skills = m_HeroMgr.GetSkillInfoListByHeroID(Hero);
        for (int i = 0; i < Skills; i++)
        {
            // Covers both a list that is too short and an entry that is null.
            if (skills.ElementAtOrDefault(i) is not { } skill) continue;
            Node button = _heroSkill.Need($"btn_Skill{i}");
            button.Need<Image>("icon").Sprite = BResources.Load<Sprite>(AnalysisInTranslate.GetResourcePath(skill.SkillIcon));
            button.Need<Text>("txt_Name").text = AnalysisInTranslate.GetTableInTranslate(skill.SkillName);
        }
    }

    private void InitSkill(int index)
    {
        Node button = _heroSkill.Need($"btn_Skill{index}");
        // Asked anew for each tip, so the one set-up in Init serves whichever hero is shown later.
        // Null when he has no skill at this place.
        button.GetOrAdd<SkillTipOnPress>().Info = () => m_HeroMgr.GetSkillInfoListByHeroID(Hero).ElementAtOrDefault(index) is { } skill
            ? new SkillDesInfo { skillID = skill.Id, target = button.Find("icon"), offset = _tipOffset }
            : null;
    }

    private void GrowRadar()
    {
        // Before the loop, not in it: the axes share the radar as their target, so a kill inside
        // would stop the ones just started.
        Tweens.Kill(_radar);
        List<int> values = m_HeroMgr.GetRadarInfo(Hero) ?? [];
        // A hero without radar data draws nothing here, and values beyond the fifth are left out.
        for (int i = 0; i < Math.Min(Axes, values.Count); i++)
        {
            // The loop variable is shared by the callbacks, which run after the loop has ended;
            // without a copy they would write to the wrong axis.
            int axis = i;
            float now = 0;
            // Each axis grows from 0 to its value within a second. The setter stores the value in
            // now as it draws it, so the getter reports where the axis stands.
            Tweens.To(_radar, () => now, value => _radar.UpdateData(0, now = value, axis), values[i] / RadarScale, GrowSeconds).SetEase(Ease.OutCubic);
        }
    }

    private void ShowDetails() => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.HeroInfo)?
        .Show(new UIWidget_HeroInfo.HeroInfo(m_HeroMgr.GetCurHeroAttr(Hero, 0), m_HeroMgr.GetHeroDes(Hero)));

    /// <summary>Whoever hasn't waited for the answer stays where he is.</summary>
    private void GoToMain()
    {
        // The answer to the choice may come after the player has closed the page; then he isn't
        // pulled to the main window.
        if (IsClose) return;
        Window.Close();
        UIManager.Inst.ShowWindow(Windows.Main);
    }
}
