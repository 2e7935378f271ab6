using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>One of the five skill buttons: press, aim and release become one request for the battle.</summary>
public sealed partial class SkillIndicator
{
    private const int NormalAttack = 0, PetSkill = 2, BattleSkill = 3, BlueprintSkill = 4;

    /// <summary>The <see cref="Skillinfo.SkillUse"/> of a skill that works by itself.</summary>
    private const int PassiveUse = 2;

    private readonly Node _cTrans;
    private readonly SkillButton _skillBtn;
    private readonly Image _imgSkillIcon, _imgSkillMask, _imgSkillCooling;
    private readonly Text _txtSkillCooling, _txtPassive;
    private readonly Node _rtForbidden;

    private int _nSkillIndex;
    private HeldSkills _held = null!;
    private BaseSkillCtrl? _cSkillCtrl;
    private SkillAreaType _skillAreaType;
    private List<int> _lstIndicatorArgs = [];
    private bool _bIsHasJoystick, _bIsForbidden;

    public SkillIndicator(Node button)
    {
        _cTrans = button;
        _skillBtn = button.Get<SkillButton>()!;
        _skillBtn.onDownClick.AddListener(OnBtnDownClick);
        _skillBtn.onUpClick.AddListener(OnBtnUpClick);
        _imgSkillIcon = button.Find<Image>("icon")!;
        _imgSkillMask = button.Find<Image>("mask")!;
        _imgSkillCooling = button.Find<Image>("cooling")!;
        _txtSkillCooling = button.Find<Text>("text")!;
        _txtPassive = button.Find<Text>("txt_passive")!;
        _rtForbidden = button.Find("forbidden")!;
        _txtSkillCooling.Color = Color.White.WithAlpha(0);
        _txtPassive.Node.Active = false;
        _rtForbidden.Active = false;
    }

    /// <param name="baseSkillCtrl">A slot without a skill stays a dead button until one is learned.</param>
    public void Init(HeldSkills held, BaseSkillCtrl? baseSkillCtrl, int index)
    {
        (_held, _cSkillCtrl, _nSkillIndex) = (held, baseSkillCtrl, index);
        _bIsHasJoystick = false;
        if (index == BlueprintSkill) FindPapers();
        ShowCooling(0);
        if (baseSkillCtrl is not null) InitSkillUI();
    }

    public void InitSkillUI()
    {
        if (_cSkillCtrl is not { } skill) return;
        ListenTo(skill);
        OnUnitStateChange(GoverningAbility, skill.Master.UnitState.GetState(GoverningAbility));
        _skillAreaType = _nSkillIndex == NormalAttack ? SkillAreaType.OuterCircle : (SkillAreaType)skill.IndicatorType;
        _lstIndicatorArgs = skill.SkillInfoData.IndicatorArg ?? [];
        // The blueprint skill keeps the picture of its template.
        if (_nSkillIndex != BlueprintSkill && AnalysisInTranslate.GetResourceObj(skill.SkillInfoData.SkillIcon) is Sprite icon)
            _imgSkillIcon.Sprite = icon;
        _bIsHasJoystick = _nSkillIndex != NormalAttack && !IsPassive(skill);
        _txtPassive.Node.Active = IsPassive(skill);
        if (IsPassive(skill)) ShowCooling(0);
    }

    public void LearnSkill(BaseSkillCtrl baseSkillCtrl)
    {
        _listeners.Clear();
        _cSkillCtrl = baseSkillCtrl;
        InitSkillUI();
    }

    public void Hide() => _cTrans.Active = false;

    public void Clear()
    {
        HideSkillDetail();
        _skillBtn.onDownClick.RemoveAllListeners();
        _skillBtn.onUpClick.RemoveAllListeners();
        _listeners.Clear();
        _cSkillCtrl = null;
    }

    private static bool IsPassive(BaseSkillCtrl skill) => skill.SkillInfoData.SkillUse == PassiveUse;
}
