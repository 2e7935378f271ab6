/*
 * Finds the battle controls under its root node and binds them to the main hero. The constructor
 * looks up the nodes, OnInit reads the battle's rules and subscribes to signals, and OnShow hides
 * what those rules forbid. While it lives, the launcher's OnFrameUpdate drives the fading, the
 * stick and the faces. OnDestroy undoes the subscriptions and clears the buttons. The slot number
 * is the key throughout: it links a skill button, its rule and the hero's skill.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// What the player leads his hero with: sticks, skill buttons, the item, the choices at each level. It shows what the
/// battle tells and answers with requests only.
/// </summary>
[PanelTag(PanelId.Controls, "MobaBattle/Windows/Panel_Battle")]
public sealed partial class Panel_Battle : BasePanel
{
    /// <summary>"Drag here to cancel".</summary>
    private const int CancelWords = 2515;

    private const string SettingsButton = "btn_set";

    private readonly BattleListeners _listeners = new();
    private readonly List<SkillIndicator> _indicators = [];
    private readonly SkillArea _skillArea;
    private readonly SkillJoystick _skillJoystick;
    private readonly CancelSkill _cancelSkill;
    private readonly Node _topRight;
    private HeroEntity? _hero;

    private bool _isPropForbidden;
    /// <summary>
    /// Indexed by slot. Empty until OnInit, so ForEachAllowedSkill does nothing before then.
    /// Afterwards it must be as long as _indicators, because each list is walked with the other's
    /// index.
    /// </summary>
    private bool[] _isSkillForbidden = [];

    public Panel_Battle(Node root) : base(root)
    {
        _topRight = root.Need("TopRightParent");
        OnUp(_topRight.Need(SettingsButton), OnBtnSetClick);
        FindFaces();
        FindBook();
        _skillArea = Scenes.Need<SkillArea>("ChaseCamera");
        Node skills = root.Need("SkillParent");
        _skillGroup = skills.Need<CanvasGroup>();
        _stickGroup = root.Need<CanvasGroup>("MoveJoystick");
        _propGroup = root.Need<CanvasGroup>("btn_prop");
        _skillJoystick = skills.Need<SkillJoystick>("SkillJoystick");
        _skillJoystick.FindAim = _skillArea.FindAim;
        // Slot i takes the child named SkillBtn followed by i, so the place in the list is the
        // slot number. OnLearnBattleSkill and ForEachAllowedSkill depend on that.
        for (int i = 0; i < UnitSkill.SlotCount; i++) _indicators.Add(new SkillIndicator(skills.Need($"SkillBtn{i}")));
        _cancelSkill = root.Need<CancelSkill>("CancelSkill");
        FindProp(root);
        FindOffers(root);
        FindPassives(root);
        FindJoysticks(root);
    }

    /// <summary>A pupil has no use for these buttons yet, but for the one that leads out, whatever picture lies over the battle.</summary>
    public void HideTopRightParent()
    {
        foreach (Node button in _topRight.Children) button.Active = button.Name == SettingsButton;
        PanelManager.AddCanvasComponent(_topRight, SortingLayers.Default, BattleGuide.OrderAbove);
    }

    protected override void OnInit()
    {
        BattleModelConfig config = MobaGameSys.instance.BattleData.Config;
        _isPropForbidden = config.IsForbidProp;
        _isSkillForbidden = [config.IsForbidSkill0, config.IsForbidSkill1, config.IsForbidSkill2, config.IsForbidSkill3, config.IsForbidSkill4];
        AnalysisInTranslate.SetText(_cancelSkill.Node.Find<Text>("Text"), CancelWords);
        _listeners.Add(MobaGameSys.instance.SignalSet.OnHideTopRightBattlePanelSignal, HideTopRightParent);

        // Attached even when there is no hero; UpdateVeil takes a missing hero for a living one
        // and keeps the controls visible.
        MobaGameSys.instance.MobaLauncher.OnFrameUpdate += OnFrameUpdate;
        _hero = InputSys.instance.MainHeroEntity;
        PrepareBook();
        PreparePictures();
        // Everything below needs the hero's signals, view or skills, so without a hero the buttons
        // stay unbound.
        if (_hero is null) return;
        ListenToOffers(_hero.SignalSet);
        _listeners.Add(_hero.SignalSet.OnSelectSkillBattleground2Signal, OnSelectSkillBattleground2);
        _listeners.Add(_hero.SignalSet.OnLearnBattleSkillSignal, OnLearnBattleSkill);
        if (!_isPropForbidden) ListenToProp(_hero.SignalSet);
        _skillArea.player = _hero.View.transform;
        _skillArea.StickRadius = _skillJoystick.Radius;
        HeldSkills held = new(_skillArea, _skillJoystick, _cancelSkill, Root!.Need<Text>("refusal"));
        // A forbidden slot is passed over here and never gets a skill; OnShow hides its button.
        ForEachAllowedSkill((button, i) => button.Init(held, _hero.UnitSkill.GetSkill(i), i));
    }

    protected override void OnShow()
    {
        // Lift is static and outlives this panel, which is why OnDestroy sets it back to 0.
        UIWidget_Tips.Lift = HeightOfOffers;
        if (_isPropForbidden) _propButton.Node.Active = false;
        for (int i = 0; i < _indicators.Count; i++)
            if (_isSkillForbidden[i]) _indicators[i].Hide();
        PlacePassives();
    }

    protected override void OnHide()
    {
        ForEachAllowedSkill((button, _) => button.TakeAway());
        MobaGameSys.instance.WidgetBattleDetail?.Hide();
        MobaGameSys.instance.WidgetSkillDes1?.Hide();
        MobaGameSys.instance.WidgetSkillDes2?.Hide();
    }

    protected override void OnDestroy()
    {
        UIWidget_Tips.Lift = 0;
        // The launcher would otherwise hold on to this panel and go on calling it each frame.
        MobaGameSys.instance.MobaLauncher.OnFrameUpdate -= OnFrameUpdate;
        ReturnHighlights();
        // Must come before _indicators is emptied, since the helper reaches into that list by
        // slot.
        ForEachAllowedSkill((button, _) => button.Clear());
        _indicators.Clear();
        _listeners.Clear();
        _hero = null;
    }

    private void OnFrameUpdate()
    {
        UpdateVeil();
        _stickLook.Update();
        UpdateFaces();
    }

    private static void OnUp(Node button, Action handler) => button.Need<SkillButton>().onUpClick.AddListener(handler);

    /// <summary>A panel that ends before its battle has begun knows of no rules yet, nor have its buttons skills.</summary>
    private void ForEachAllowedSkill(Action<SkillIndicator, int> step)
    {
        for (int i = 0; i < _isSkillForbidden.Length; i++)
            if (!_isSkillForbidden[i]) step(_indicators[i], i);
    }

    private void OnLearnBattleSkill(BaseSkillCtrl skillCtrl) => _indicators[UnitSkill.BattleSkillSlot].LearnSkill(skillCtrl);

    private static void OnBtnSetClick() => PanelManager.Inst.OpenPanel(PanelId.Settings);
}
