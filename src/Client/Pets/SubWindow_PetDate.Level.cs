using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The pet's level, and whether it goes into the next battle.</summary>
public sealed partial class SubWindow_PetDate
{
    private const int LevelUpSound = 40002;
    private const float PopSeconds = 0.3f, CaptionAlone = 0, CaptionOverPrice = 18;

    [TransformPath("debris_Slider")] private readonly Slider debris_Slider = null!;
    [TransformPath("Select")] private readonly IButton Select_Button = null!;
    [TransformPath("Select/Text")] private readonly Text Select_Language = null!;
    [TransformPath("lvUp")] private readonly IButton lvUp_Button = null!;
    [TransformPath("lvUp/Text")] private readonly Text lvUp_Language = null!;
    [TransformPath("lvUp/gold")] private readonly Node lvNextgold = null!;
    [TransformPath("lvUp/gold/Text")] private readonly Text lvNextgoldText = null!;
    [TransformPath("PetLevelUp")] private readonly Node petLevelUp = null!;
    [TransformPath("PetLevelUp/scrim")] private readonly IButton scrim = null!;
    [TransformPath("PetLevelUp/panel")] private readonly Node levelPanel = null!;
    [TransformPath("PetLevelUp/panel/img_Pet")] private readonly Image img_Pet = null!;
    [TransformPath("PetLevelUp/panel/txt_Level")] private readonly Text txt_Level = null!;
    [TransformPath("PetLevelUp/panel/txt_Skill")] private readonly Text txt_Skill = null!;
    [TransformPath("PetLevelUp/panel/btn_Close")] private readonly IButton btn_Close = null!;

    private void InitLevel()
    {
        petLevelUp.Active = false;
        foreach (IButton button in (IButton[])[scrim, btn_Close]) button.onClick.AddListener(() => petLevelUp.Active = false);
        lvUp_Button.onClick.AddListener(() => Pets.SendMsg_ChangeLv(Pet, TellLevel));
        Select_Button.onClick.AddListener(() => Pets.SendMsg_ChangePetId(Pet, GoToMain));
    }

    private void ShowLevel()
    {
        PetDate info = Pets.Info(Pet);
        int needed = PetSelectUiMgr.LvNext(info.Lv), cost = Pets.LvNextMoney(Pet);
        bool isUnlock = Pets.Unlock(Pet), hasFragments = Pets.CanLevelUp(Pet);
        debris_Slider.Node.Active = Select_Button.Node.Active = lvUp_Button.Node.Active = isUnlock;
        new FragmentBar(debris_Slider).Show(info.Lv, info.lvAt, needed);
        Select_Language.text = AnalysisInTranslate.GetTableInTranslate(Pet == Pets.m_PetID ? PetSelectUiConst.inuse_num : PetSelectUiConst.Select_num);
        lvUp_Language.text = AnalysisInTranslate.GetTableInTranslate(needed > 0 ? PetSelectUiConst.lvUp_num : PetSelectUiConst.maxlv);
        AnalysisInTranslate.SetButtonSprite(lvUp_Button, hasFragments && cost <= Hub.mUserInfo.Gold ? ButtonColors.Green : ButtonColors.Grey);
        lvNextgold.Active = hasFragments;
        lvNextgoldText.text = cost.ToString("N0");
        lvUp_Language.Rect.AnchoredPosition = lvUp_Language.Rect.AnchoredPosition with { Y = hasFragments ? CaptionOverPrice : CaptionAlone };
    }

    /// <summary>The skill's numbers with what this level has brought.</summary>
    private void TellLevel(int pet, int level)
    {
        ChooseHeroMgr.AudioClip(LevelUpSound, Music.bgm);
        ShowLevel();
        img_Pet.Sprite = PetSelectUiMgr.GetPetIco(pet);
        txt_Level.text = level.ToString();
        txt_Skill.text = PetSelectUiMgr.SkillDescribe(pet, level) ?? "";
        petLevelUp.Active = true;
        UIWindowEffect.ShowWindow_Scale(levelPanel, PopSeconds);
    }

    private void GoToMain()
    {
        Close();
        window.Close();
        UIManager.Inst.ShowWindow((int)Windows.Main, UILayer.Bottom);
    }
}
