using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The pet's level, and whether it goes into the next battle.</summary>
public sealed partial class SubWindow_PetDate
{
    private const int LevelUpSound = 40002;
    private const float PopSeconds = 0.3f, CaptionAlone = 0, CaptionOverPrice = 18;

    [TransformPath("debris_Slider")] private readonly Slider _debris_Slider = null!;
    [TransformPath("Select")] private readonly IButton _select_Button = null!;
    [TransformPath("Select/Text")] private readonly Text _select_Language = null!;
    [TransformPath("lvUp")] private readonly IButton _lvUp_Button = null!;
    [TransformPath("lvUp/Text")] private readonly Text _lvUp_Language = null!;
    [TransformPath("lvUp/gold")] private readonly Node _lvNextgold = null!;
    [TransformPath("lvUp/gold/Text")] private readonly Text _lvNextgoldText = null!;
    [TransformPath("PetLevelUp")] private readonly Node _petLevelUp = null!;
    [TransformPath("PetLevelUp/scrim")] private readonly IButton _scrim = null!;
    [TransformPath("PetLevelUp/panel")] private readonly Node _levelPanel = null!;
    [TransformPath("PetLevelUp/panel/img_Pet")] private readonly Image _img_Pet = null!;
    [TransformPath("PetLevelUp/panel/txt_Level")] private readonly Text _txt_Level = null!;
    [TransformPath("PetLevelUp/panel/txt_Skill")] private readonly Text _txt_Skill = null!;
    [TransformPath("PetLevelUp/panel/btn_Close")] private readonly IButton _btn_Close = null!;

    private void InitLevel()
    {
        _petLevelUp.Active = false;
        foreach (IButton button in (IButton[])[_scrim, _btn_Close]) button.onClick.AddListener(() => _petLevelUp.Active = false);
        _lvUp_Button.onClick.AddListener(() => Pets.SendMsg_ChangeLv(Pet, TellLevel));
        _select_Button.onClick.AddListener(() => Pets.SendMsg_ChangePetId(Pet, GoToMain));
    }

    private void ShowLevel()
    {
        PetDate info = Pets.Info(Pet);
        int needed = PetSelectUiMgr.LvNext(info.Lv), cost = Pets.LvNextMoney(Pet);
        bool isUnlock = Pets.Unlock(Pet), hasFragments = Pets.CanLevelUp(Pet);
        _debris_Slider.Node.Active = _select_Button.Node.Active = _lvUp_Button.Node.Active = isUnlock;
        new FragmentBar(_debris_Slider).Show(info.Lv, info.lvAt, needed);
        bool isCarried = Pet == Pets.m_PetID;
        _select_Language.text = AnalysisInTranslate.GetTableInTranslate(isCarried ? PetSelectUiConst.inuse_num : PetSelectUiConst.Select_num);
        AnalysisInTranslate.SetButtonSprite(_select_Button, isCarried ? ButtonColors.Grey : ButtonColors.Yellow);
        _lvUp_Language.text = AnalysisInTranslate.GetTableInTranslate(needed > 0 ? PetSelectUiConst.lvUp_num : PetSelectUiConst.maxlv);
        AnalysisInTranslate.SetButtonSprite(_lvUp_Button, hasFragments && cost <= Hub.mUserInfo.Gold ? ButtonColors.Green : ButtonColors.Grey);
        _lvNextgold.Active = hasFragments;
        _lvNextgoldText.text = cost.ToString("N0");
        _lvUp_Language.Rect.AnchoredPosition = _lvUp_Language.Rect.AnchoredPosition with { Y = hasFragments ? CaptionOverPrice : CaptionAlone };
    }

    /// <summary>The skill's numbers with what this level has brought.</summary>
    private void TellLevel(int pet, int level)
    {
        InterfaceSound.Play(LevelUpSound);
        ShowLevel();
        _img_Pet.Sprite = PetSelectUiMgr.GetPetIco(pet);
        _txt_Level.text = level.ToString();
        _txt_Skill.text = PetSelectUiMgr.SkillDescribe(pet, level) ?? "";
        _petLevelUp.Active = true;
        UIWindowEffect.ShowWindow_Scale(_levelPanel, PopSeconds);
    }

    private void GoToMain()
    {
        Close();
        window.Close();
        UIManager.Inst.ShowWindow(Windows.Main, UILayer.Bottom);
    }
}
