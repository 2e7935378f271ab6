namespace Valley.Interface;

public abstract partial class WidgetWindow
{
    /// <summary>As <see cref="Show"/>, for answers that carry a value.</summary>
    public virtual void ShowAAA(object? data, Action<object?>? ok, Action<object?>? cancel) => Appear();
}
