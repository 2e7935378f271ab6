namespace Valley.Interface;

/// <summary>The three ways to tell the player something. A whole number stands for a text of the tables.</summary>
public static class Popups
{
    /// <param name="sound">Most lines say why something does not go.</param>
    public static void Toast(object text, string sound = InterfaceSound.Refused) => Raise(WidgetEnum.Tips, text, sound);

    /// <summary>Mostly that something has failed or ended: who brings it is sorry.</summary>
    public static void Say(object text, Action? ok = null) => Raise(WidgetEnum.SingleSelect, text, InterfaceSound.Message, ok);

    public static void Rejoice(int text, Action? ok = null) => Say(new GoodNews(text), ok);

    public static void Ask(object text, Action? ok, Action? cancel = null) =>
        Raise(WidgetEnum.DoubleSelect, text, InterfaceSound.Message, ok, cancel);

    /// <summary>
    /// A question that comes by itself, and a No costs something: Escape may have been meant for what lay there before, so it
    /// leaves the question open.
    /// </summary>
    public static void Insist(int text, Action ok, Action cancel) => Ask(new UnaskedQuestion(text), ok, cancel);

    private static void Raise(WidgetEnum widget, object text, string sound, Action? ok = null, Action? cancel = null)
    {
        UIWidgetManager.Inst.GetWidgetWindow(widget)?.Show(text, ok, cancel);
        InterfaceSound.Play(sound);
    }
}
