namespace Valley.Interface;

/// <summary>The three ways to tell the player something: by a text of the tables, or in words that are shown as they are.</summary>
public static class Popups
{
    /// <param name="sound">Most lines say why something does not go.</param>
    public static void Toast(int text, string sound = InterfaceSound.Refused) => Raise(WidgetEnum.Tips, text, sound);

    public static void Toast(string words, string sound = InterfaceSound.Refused) => Raise(WidgetEnum.Tips, new Words(words), sound);

    /// <summary>Mostly that something has failed or ended: who brings it is sorry.</summary>
    public static void Say(int text, Action? ok = null) => Say((object)text, ok);

    public static void Say(string words, Action? ok = null) => Say(new Words(words), ok);

    public static void Rejoice(int text, Action? ok = null) => Say(new GoodNews(text), ok);

    public static void Ask(int text, Action? ok, Action? cancel = null) => Ask((object)text, ok, cancel);

    public static void Ask(string words, Action? ok, Action? cancel = null) => Ask(new Words(words), ok, cancel);

    /// <summary>
    /// A question that comes by itself, and a No costs something: Escape may have been meant for what lay there before, so it
    /// leaves the question open.
    /// </summary>
    public static void Insist(int text, Action ok, Action cancel) => Ask(new UnaskedQuestion(text), ok, cancel);

    private static void Say(object message, Action? ok) => Raise(WidgetEnum.SingleSelect, message, InterfaceSound.Message, ok);

    private static void Ask(object question, Action? ok, Action? cancel) =>
        Raise(WidgetEnum.DoubleSelect, question, InterfaceSound.Message, ok, cancel);

    private static void Raise(WidgetEnum widget, object text, string sound, Action? ok = null, Action? cancel = null)
    {
        UIWidgetManager.Inst.GetWidgetWindow(widget)?.Show(text, ok, cancel);
        InterfaceSound.Play(sound);
    }
}
