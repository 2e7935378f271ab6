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

    private readonly Node m_cTrans;
    private readonly SkillButton m_skillBtn;
    private readonly Image m_imgSkillIcon, m_imgSkillMask, m_imgSkillCooling;
    private readonly Text m_txtSkillCooling, m_txtPassive;
    private readonly Node m_rtForbidden;

    private int m_nSkillIndex;
    private SkillJoystick m_cJoystick = null!;
    private SkillArea m_skillArea = null!;
    private BaseSkillCtrl? m_cSkillCtrl;
    private SkillAreaType m_skillAreaType;
    private List<int> m_lstIndicatorArgs = [];
    private bool m_bIsHasJoystick, m_bIsForbidden;

    public SkillIndicator(Node button)
    {
        m_cTrans = button;
        m_skillBtn = button.Get<SkillButton>()!;
        m_skillBtn.onDownClick.AddListener(OnBtnDownClick);
        m_skillBtn.onUpClick.AddListener(OnBtnUpClick);
        m_imgSkillIcon = button.Find<Image>("icon")!;
        m_imgSkillMask = button.Find<Image>("mask")!;
        m_imgSkillCooling = button.Find<Image>("cooling")!;
        m_txtSkillCooling = button.Find<Text>("text")!;
        m_txtPassive = button.Find<Text>("txt_passive")!;
        m_rtForbidden = button.Find("forbidden")!;
        m_txtSkillCooling.Color = Color.White.WithAlpha(0);
        m_txtPassive.Node.Active = false;
        m_rtForbidden.Active = false;
    }

    /// <param name="baseSkillCtrl">A slot without a skill stays a dead button until one is learned.</param>
    public void Init(SkillArea area, BaseSkillCtrl? baseSkillCtrl, SkillJoystick joystick, int index)
    {
        (m_skillArea, m_cSkillCtrl, m_cJoystick, m_nSkillIndex) = (area, baseSkillCtrl, joystick, index);
        joystick.OnDragEvent.AddListener(OnJoystickMoveEvent);
        m_bIsHasJoystick = false;
        if (index == BlueprintSkill) FindPapers();
        ShowCooling(0);
        if (baseSkillCtrl is not null) InitSkillUI();
    }

    public void InitSkillUI()
    {
        if (m_cSkillCtrl is not { } skill) return;
        ListenTo(skill);
        OnUnitStateChange(GoverningAbility, skill.Master.UnitState.GetState(GoverningAbility));
        m_skillAreaType = m_nSkillIndex == NormalAttack ? SkillAreaType.OuterCircle : (SkillAreaType)skill.IndicatorType;
        m_lstIndicatorArgs = skill.SkillInfoData.IndicatorArg ?? [];
        // The blueprint skill keeps the picture of its template.
        if (m_nSkillIndex != BlueprintSkill && AnalysisInTranslate.GetResourceObj(skill.SkillInfoData.SkillIcon) is Sprite icon)
            m_imgSkillIcon.Sprite = icon;
        m_bIsHasJoystick = m_nSkillIndex != NormalAttack && !IsPassive(skill);
        m_txtPassive.Node.Active = IsPassive(skill);
        if (IsPassive(skill)) ShowCooling(0);
    }

    public void LearnSkill(BaseSkillCtrl baseSkillCtrl)
    {
        _listeners.Clear();
        m_cSkillCtrl = baseSkillCtrl;
        InitSkillUI();
    }

    public void Show() => m_cTrans.Active = true;

    public void Hide() => m_cTrans.Active = false;

    public void Clear()
    {
        HideSkillDetail();
        m_skillBtn.onDownClick.RemoveAllListeners();
        m_skillBtn.onUpClick.RemoveAllListeners();
        m_cJoystick.OnDragEvent.RemoveListener(OnJoystickMoveEvent);
        _listeners.Clear();
        m_cSkillCtrl = null;
    }

    private static bool IsPassive(BaseSkillCtrl skill) => skill.SkillInfoData.SkillUse == PassiveUse;
}
