using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>
/// Something small that lies above the windows: a dialog, a toast, a tooltip. Raised by
/// <see cref="UIWidgetManager.GetWidgetWindow"/> and then <see cref="Show"/>.
/// </summary>
public abstract class WidgetWindow(string path) : IListenerOwner
{
    private readonly string _resourcePath = path;
    private bool _isDropped;

    public Node Transform { get; private set; } = null!;

    public bool IsLoad { get; private set; }

    public bool IsOpen { get; private set; }

    bool IListenerOwner.IsGone => Transform is { IsDestroyed: true };

    public void Load()
    {
        BDebug.Log(_resourcePath, "yellow", LogType.UI);
        if (BResources.Load<Template>(_resourcePath) is { } template) Instantiate(template);
        else Log.Error("窗口资源不存在:" + _resourcePath);
    }

    /// <param name="callback">Comes in a later frame, also when there is no template.</param>
    public void AsyncLoad(Action? callback) => BResources.AsyncLoad<Template>(_resourcePath, template =>
    {
        if (template is null) Log.Error("窗口资源不存在:" + _resourcePath);
        else if (!_isDropped) Instantiate(template);
        callback?.Invoke();
    });

    /// <summary>Once, when the template is there.</summary>
    public virtual void Init() { }

    public virtual void Show(object? data, Action? ok = null, Action? cancel = null) => Appear();

    /// <summary>As <see cref="Show"/>, for answers that carry a value.</summary>
    public virtual void ShowAAA(object? data, Action<object?>? ok, Action<object?>? cancel) => Appear();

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
        _isDropped = true;
        if (IsLoad) Destroy();
    }

    /// <summary>What a caller wants to say: a whole number stands for a text of the tables.</summary>
    protected static string TextOf(object? content)
    {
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

    private void Instantiate(Template template)
    {
        Transform = template.Copy(UIWidgetManager.Inst.Top);
        Transform.Active = true;
        IsLoad = true;
        UITools.AutoSetTransforPathFromWidget(this);
        try
        {
            ListenerOwner.Run(this, Init);
        }
        catch (Exception fault)
        {
            BDebug.LogError($"{GetType().FullName} 初始化出现错误:\n{fault.Message}", LogType.UI);
        }
        Hide();
    }
}
