using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The widgets that a battle has for itself, between and above its panels.</summary>
public sealed class BattleWidgets
{
    private const string SecondTip = "WidgetWindows/UIWidget_SkillDes2";
    private const string DialogLayer = "ui_3";
    private const int DetailOrder = 1020, TipOrder = 1040, SecondTipOrder = 560, ToastOrder = 1000, DialogOrder = 100;

    /// <summary>Between the player's hero and what a level offers below him.</summary>
    private const float HeightOfToasts = 200;

    internal UIWidget_BattleDetail? Detail { get; private set; }

    internal UIWidget_SkillDes? Tip1 { get; private set; }

    internal UIWidget_SkillDes? Tip2 { get; private set; }

    internal UIWidget_Tips? Toasts { get; private set; }

    internal UIWidget_SingleSelect? Notice { get; private set; }

    internal UIWidget_DoubleSelect? Question { get; private set; }

    /// <summary>Puts a widget of its own on the battle's canvas.</summary>
    public static TWidget Load<TWidget>(TWidget widget, int order, string layer = SortingLayers.Default) where TWidget : WidgetWindow
    {
        widget.Load();
        if (!widget.IsLoad) return widget;
        widget.Transform.SetParent(MobaGameSys.instance.CanvasRoot);
        PanelManager.AddCanvasComponent(widget.Transform, layer, order);
        return widget;
    }

    internal void Load()
    {
        Detail = Load(new UIWidget_BattleDetail(UIWidget_BattleDetail.Path), DetailOrder);
        Tip1 = Load(new UIWidget_SkillDes(UIWidget_SkillDes.Path), TipOrder);
        Tip2 = Load(new UIWidget_SkillDes(SecondTip), SecondTipOrder);
        Toasts = Load(new UIWidget_Tips("WidgetWindows/UIWidget_Tips/UIWidget_Tips"), ToastOrder);
        Toasts.Transform.Rect?.AnchoredPosition = new Vector2(0, HeightOfToasts);
        Notice = Load(new UIWidget_SingleSelect("WidgetWindows/UIWidget_SingleSelect/UIWidget_SingleSelect"), DialogOrder, DialogLayer);
        Question = Load(new UIWidget_DoubleSelect("WidgetWindows/UIWidget_DoubleSelect"), DialogOrder, DialogLayer);
    }
}

/// <summary>Each is nothing when its template is missing, or when its scene has gone.</summary>
public static class WidgetsOfBattle
{
    extension(MobaGameSys battle)
    {
        public UIWidget_BattleDetail? WidgetBattleDetail => Shown(battle.Part<BattleWidgets>().Detail);

        /// <summary>For the icons in the detail screen.</summary>
        public UIWidget_SkillDes? WidgetSkillDes1 => Shown(battle.Part<BattleWidgets>().Tip1);

        /// <summary>For the skill buttons.</summary>
        public UIWidget_SkillDes? WidgetSkillDes2 => Shown(battle.Part<BattleWidgets>().Tip2);

        public UIWidget_Tips? WidgetTips => Shown(battle.Part<BattleWidgets>().Toasts);

        public UIWidget_SingleSelect? WidgetSingleSelect => Shown(battle.Part<BattleWidgets>().Notice);

        public UIWidget_DoubleSelect? WidgetDoubleSelect => Shown(battle.Part<BattleWidgets>().Question);
    }

    private static TWidget? Shown<TWidget>(TWidget? widget) where TWidget : WidgetWindow =>
        widget is { IsLoad: true, Transform.IsDestroyed: false } ? widget : null;
}
