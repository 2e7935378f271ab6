using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The widgets that a battle has for itself, between and above its panels.</summary>
public static class BattleWidgets
{
    private const string SecondTip = "WidgetWindows/UIWidget_SkillDes2";
    private const string DialogLayer = "ui_3";
    private const int DetailOrder = 1020, TipOrder = 1040, SecondTipOrder = 560, ToastOrder = 1000, DialogOrder = 100;

    private static UIWidget_BattleDetail? _detail;
    private static UIWidget_SkillDes? _tip1, _tip2;
    private static UIWidget_Tips? _toasts;
    private static UIWidget_SingleSelect? _notice;
    private static UIWidget_DoubleSelect? _question;

    extension(MobaGameSys battle)
    {
        public UIWidget_BattleDetail? WidgetBattleDetail => Shown(_detail);

        /// <summary>For the icons in the detail screen.</summary>
        public UIWidget_SkillDes? WidgetSkillDes1 => Shown(_tip1);

        /// <summary>For the skill buttons.</summary>
        public UIWidget_SkillDes? WidgetSkillDes2 => Shown(_tip2);

        public UIWidget_Tips? WidgetTips => Shown(_toasts);

        public UIWidget_SingleSelect? WidgetSingleSelect => Shown(_notice);

        public UIWidget_DoubleSelect? WidgetDoubleSelect => Shown(_question);

        public void LoadWidgets()
        {
            _detail = Load(new UIWidget_BattleDetail(UIWidget_BattleDetail.Path), DetailOrder);
            _tip1 = Load(new UIWidget_SkillDes(UIWidget_SkillDes.Path), TipOrder);
            _tip2 = Load(new UIWidget_SkillDes(SecondTip), SecondTipOrder);
            _toasts = Load(new UIWidget_Tips("WidgetWindows/UIWidget_Tips/UIWidget_Tips"), ToastOrder);
            _notice = Load(new UIWidget_SingleSelect("WidgetWindows/UIWidget_SingleSelect/UIWidget_SingleSelect"), DialogOrder, DialogLayer);
            _question = Load(new UIWidget_DoubleSelect("WidgetWindows/UIWidget_DoubleSelect"), DialogOrder, DialogLayer);
        }
    }

    /// <summary>Puts a widget of its own on the battle's canvas.</summary>
    public static TWidget Load<TWidget>(TWidget widget, int order, string layer = SortingLayers.Default) where TWidget : WidgetWindow
    {
        widget.Load();
        if (!widget.IsLoad) return widget;
        widget.Transform.SetParent(MobaGameSys.instance.CanvasRoot);
        PanelManager.AddCanvasComponent(widget.Transform, layer, order);
        return widget;
    }

    /// <summary>Gone with the scene of its battle, or never there for want of a template.</summary>
    private static TWidget? Shown<TWidget>(TWidget? widget) where TWidget : WidgetWindow =>
        widget is { IsLoad: true, Transform.IsDestroyed: false } ? widget : null;
}
