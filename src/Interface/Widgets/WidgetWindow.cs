using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>
/// Something small that lies above the windows: a dialog, a toast, a tooltip. Raised by
/// <see cref="UIWidgetManager.GetWidgetWindow"/> and then <see cref="Show"/>.
/// </summary>
public abstract partial class WidgetWindow(string path) : Loadable(path)
{
    public bool IsOpen { get; private set; }

    public virtual void Show(object? data, Action? ok = null, Action? cancel = null) => Appear();

    public virtual void Hide()
    {
        IsOpen = false;
        Parking.Park(Transform);
    }

    /// <summary>Above all that is visible beside it.</summary>
    public void Raise() => Transform.GetOrAdd<UIDepth>().ResetUIDepth(UIDepth.FindStartOrder(Transform.Parent));

    public virtual void Destroy() => BResources.Destroy(Transform);

    /// <summary>One that is still on its way never comes.</summary>
    internal void Drop()
    {
        GiveUp();
        if (IsLoad) Destroy();
    }

    /// <summary>What a caller wants to say: a whole number stands for a text of the tables, unless it comes as <see cref="Words"/>.</summary>
    protected static string TextOf(object? content)
    {
        if (content is Words words) return words.Text;
        string text = content?.ToString() ?? "";
        return int.TryParse(text, out int id) ? AnalysisInTranslate.GetTableInTranslate(id) : text;
    }

    private void Appear()
    {
        Transform.SetAsLast();
        IsOpen = true;
        Parking.Bring(Transform, Vector2.Zero);
        Entrance.PlayAll(Transform);
    }

    private protected sealed override void Furnish(Template template)
    {
        Transform = template.Copy(UIWidgetManager.Inst.Top);
        Transform.Active = true;
        Transform.GetOrAdd<UIDepth>();
        IsLoad = true;
        UITools.AutoSetTransforPathFromWidget(this);
        Start();
        // One that is broken must not cover the screen.
        if (!Foreign.Run(Hide)) Parking.Park(Transform);
    }
}
