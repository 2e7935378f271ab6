namespace Valley.Client;

/// <summary>The three ways to tell the player something. A whole number stands for a text of the tables.</summary>
public static class Popups
{
    public static void Toast(object text) => Raise(WidgetEnum.Tips, text);

    public static void Say(object text, Action? ok = null) => Raise(WidgetEnum.SingleSelect, text, ok);

    public static void Ask(object text, Action? ok, Action? cancel = null) => Raise(WidgetEnum.DoubleSelect, text, ok, cancel);

    private static void Raise(WidgetEnum widget, object text, Action? ok = null, Action? cancel = null) =>
        UIWidgetManager.Inst.GetWidgetWindow((int)widget)?.Show(text, ok, cancel);
}
