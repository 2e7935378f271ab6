/*
 * Shows the level half of the pet page and sends its two requests, raising the pet and taking it
 * into battle. ShowLevel redraws everything from the manager's current state and can be called at
 * any time after Init. The buttons change nothing themselves: the manager stores a successful
 * reply, dispatches its signal and only then calls TellLevel or GoToMain, which therefore find the
 * new state in place.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The pet's level, and whether it goes into the next battle.</summary>
public sealed partial class SubWindow_PetDate
{
    private const int LevelUpSound = 40002;
    private const float CaptionAlone = 0, CaptionOverPrice = 18;

    [TransformPath("debris_Slider")] private readonly Slider _fragmentSlider = null!;
    [TransformPath("Select")] private readonly IButton _selectButton = null!;
    [TransformPath("Select/Text")] private readonly Text _selectText = null!;
    [TransformPath("lvUp")] private readonly IButton _levelUpButton = null!;
    [TransformPath("lvUp/Text")] private readonly Text _levelUpText = null!;
    [TransformPath("lvUp/gold")] private readonly Node _levelUpPrice = null!;
    [TransformPath("lvUp/gold/Text")] private readonly Text _levelUpPriceText = null!;
    [TransformPath("PetLevelUp")] private readonly Node _petLevelUp = null!;
    [TransformPath("PetLevelUp/scrim")] private readonly IButton _scrim = null!;
    [TransformPath("PetLevelUp/panel")] private readonly Node _levelPanel = null!;
    [TransformPath("PetLevelUp/panel/img_Pet")] private readonly Image _petImage = null!;
    [TransformPath("PetLevelUp/panel/txt_Level")] private readonly Text _levelText = null!;
    [TransformPath("PetLevelUp/panel/txt_Skill")] private readonly Text _skillText = null!;
    [TransformPath("PetLevelUp/panel/btn_Close")] private readonly IButton _closeButton = null!;

    private void InitLevel()
    {
        _petLevelUp.Active = false;
        foreach (IButton button in (IButton[])[_scrim, _closeButton]) button.onClick.AddListener(() => _petLevelUp.Active = false);
        // Pet is read at the click, not here, so one listener serves whichever pet the page has
        // turned to.
        _levelUpButton.onClick.AddListener(() => Pets.SendMsg_ChangeLv(Pet, TellLevel));
        _selectButton.onClick.AddListener(() => Pets.SendMsg_ChangePetId(Pet, GoToMain));
    }

    private void ShowLevel()
    {
        PetDate info = Pets.Info(Pet);
        // The fragments needed are 0 at the top level, which switches the caption to the maximum
        // text below and makes CanLevelUp false.
        int needed = PetSelectUiMgr.LvNext(info.Lv), cost = Pets.LvNextMoney(Pet);
        // CanLevelUp looks at ownership and fragments, not at gold, hence the name given to its
        // result.
        bool isUnlock = Pets.Unlock(Pet), hasFragments = Pets.CanLevelUp(Pet);
        _fragmentSlider.Node.Active = _selectButton.Node.Active = _levelUpButton.Node.Active = isUnlock;
        new FragmentBar(_fragmentSlider).Show(info.Lv, info.lvAt, needed);
        bool isCarried = Pet == Pets.m_PetID;
        _selectText.text = AnalysisInTranslate.GetTableInTranslate(isCarried ? PetSelectUiConst.inuse_num : PetSelectUiConst.Select_num);
        AnalysisInTranslate.SetButtonSprite(_selectButton, isCarried ? ButtonColors.Grey : ButtonColors.Yellow);
        _levelUpText.text = AnalysisInTranslate.GetTableInTranslate(needed > 0 ? PetSelectUiConst.lvUp_num : PetSelectUiConst.maxlv);
        // Gold that just covers the cost is enough: with 500 for a cost of 500 the button is
        // green. The badge in SetRemind stays off in that case, as it wants more than the cost.
        AnalysisInTranslate.SetButtonSprite(_levelUpButton, hasFragments && cost <= Hub.mUserInfo.Gold ? ButtonColors.Green : ButtonColors.Grey);
        _levelUpPrice.Active = hasFragments;
        _levelUpPriceText.text = cost.ToString("N0");
        // The caption moves up by 18 to leave room for the price, and back to 0 when the price is
        // hidden.
        _levelUpText.Rect.AnchoredPosition = _levelUpText.Rect.AnchoredPosition with { Y = hasFragments ? CaptionOverPrice : CaptionAlone };
        // The empty record serves only to reach GetskillValue; pet and level are passed as
        // arguments.
        if (PetSelectUiMgr.SkillOf(Pet) is { } skill) _skillMeaning.text = new PetDate().GetskillValue(skill.SkillDescribe, Pet, info.Lv, Upgrade: false);
    }

    /// <summary>The skill's numbers with what this level has brought.</summary>
    private void TellLevel(int pet, int level)
    {
        // The reply may come after the player has left the page, and then there is nothing to
        // show.
        if (IsClose) return;
        InterfaceSound.Play(LevelUpSound);
        ShowLevel();
        _petImage.Sprite = BResources.Load<Sprite>(PetSelectUiMgr.FigureOf(Pets.Info(pet).SelectSkin));
        _levelText.text = level.ToString();
        _skillText.text = PetDate.PaintGains(PetSelectUiMgr.SkillDescribe(pet, level) ?? "");
        _petLevelUp.Active = true;
        UIWindowEffect.ShowWindow_Scale(_levelPanel);
    }

    /// <summary>Whoever hasn't waited for the answer stays where he is.</summary>
    private void GoToMain()
    {
        if (IsClose) return;
        // The page closes before its window, so that its own clean-up of stage, countdown and
        // sound runs first.
        Close();
        window.Close();
        UIManager.Inst.ShowWindow(Windows.Main);
    }
}
