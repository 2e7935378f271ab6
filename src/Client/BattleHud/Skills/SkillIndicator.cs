/*
 * Ties one button of the HUD to one skill slot and holds the state that pressing, aiming and
 * signal handling share. The constructor finds the widgets and hooks up the button, then Init
 * assigns slot and skill. InitSkillUI starts the listeners and reads the skill's present state; it
 * does nothing while the slot is empty. LearnSkill puts in another skill later by the same path.
 * TakeAway breaks off a press, and Clear does that too before it unhooks everything.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>One of the five skill buttons: press, aim and release become one request for the battle.</summary>
public sealed partial class SkillIndicator
{
    /// <summary>
    /// Slots with rules of their own; slot 1 takes the general paths.
    /// </summary>
    private const int NormalAttack = 0, PetSkill = 2, BattleSkill = 3, BlueprintSkill = 4;

    private readonly Node _root;
    private readonly SkillButton _skillButton;
    private readonly Image _skillIconImage, _skillMaskImage, _skillCoolingImage;
    private readonly Text _skillCoolingText, _passiveText;
    private readonly Node _forbiddenMark;

    private int _slot;
    private HeldSkills _held = null!;
    private BaseSkillCtrl? _skill;
    private SkillAreaType _skillAreaType;
    private List<int> _indicatorArgs = [];
    private bool _hasJoystick, _isForbidden;

    public SkillIndicator(Node button)
    {
        _root = button;
        _skillButton = button.Need<SkillButton>();
        _skillButton.onDownClick.AddListener(OnBtnDownClick);
        _skillButton.onUpClick.AddListener(OnBtnUpClick);
        _skillIconImage = button.Need<Image>("icon");
        _skillMaskImage = button.Need<Image>("mask");
        _skillCoolingImage = button.Need<Image>("cooling");
        _skillCoolingText = button.Need<Text>("text");
        _passiveText = button.Need<Text>("txt_passive");
        _forbiddenMark = button.Need("forbidden");
        _skillCoolingText.Color = Color.White.WithAlpha(0);
        _passiveText.Node.Active = false;
        _forbiddenMark.Active = false;
    }

    /// <param name="baseSkillCtrl">A slot without a skill stays a dead button until one is learned.</param>
    public void Init(HeldSkills held, BaseSkillCtrl? baseSkillCtrl, int index)
    {
        (_held, _skill, _slot) = (held, baseSkillCtrl, index);
        // An empty slot must not offer a stick; InitSkillUI sets this again once there is a skill.
        _hasJoystick = false;
        // Comes before InitSkillUI, so that the marks are there when the paper signal is listened
        // to.
        if (index == BlueprintSkill) FindPapers();
        ShowCooling(0);
        if (baseSkillCtrl is not null) InitSkillUI();
    }

    public void InitSkillUI()
    {
        if (_skill is not { } skill) return;
        ListenTo(skill);
        // The signal reports changes only, so the present state is passed through the same handler
        // once.
        OnUnitStateChange(GoverningAbility, skill.Master.UnitState.GetState(GoverningAbility));
        _skillAreaType = _slot == NormalAttack ? SkillAreaType.OuterCircle : (SkillAreaType)skill.IndicatorType;
        // Without arguments the list is empty, and SizeArea then leaves the sizes alone.
        _indicatorArgs = skill.SkillInfoData.IndicatorArg ?? [];
        // The blueprint skill keeps the picture of its template.
        if (_slot != BlueprintSkill && AnalysisInTranslate.GetResourceObj(skill.SkillInfoData.SkillIcon) is Sprite icon)
            _skillIconImage.Sprite = icon;
        _hasJoystick = _slot != NormalAttack && !skill.IsPassive;
        _passiveText.Node.Active = skill.IsPassive;
        // A passive skill gets no cool-down signals, so shading left by the skill before it would
        // stay.
        if (skill.IsPassive) ShowCooling(0);
    }

    public void LearnSkill(BaseSkillCtrl baseSkillCtrl)
    {
        // Must come before InitSkillUI adds new listeners, or the former skill would go on driving
        // this button.
        _listeners.Clear();
        _skill = baseSkillCtrl;
        InitSkillUI();
    }

    public void Hide() => _root.Active = false;

    /// <summary>For whoever still holds the button when there is nothing to cast any more.</summary>
    public void TakeAway()
    {
        // Drops the wish first, so that no later signal can turn it into a cast; LetGo's result is
        // ignored for the same reason.
        _wishedUntil = 0;
        HideSkillDetail();
        LetGo();
    }

    public void Clear()
    {
        TakeAway();
        // The delayed answer would otherwise still change the button and might report a refusal
        // after the end.
        _answer?.Kill();
        _skillButton.onDownClick.RemoveAllListeners();
        _skillButton.onUpClick.RemoveAllListeners();
        _listeners.Clear();
        _skill = null;
    }
}
