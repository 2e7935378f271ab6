namespace Valley.Client;

/// <summary>What becomes of a real-name form.</summary>
/// <param name="onCommitCallback">The form stays open until the registration is accepted; whoever opened it hides it.</param>
/// <param name="onCancelCallback">The form is hidden by then.</param>
public sealed record AntiAddictionInfo(Action<UIWidget_AntiAddiction>? onCommitCallback, Action<UIWidget_AntiAddiction>? onCancelCallback)
{
    public void Show() => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.AntiAddiction)?.Show(this);
}
