using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>What is loaded once from a template of its own, and then shown and hidden: a window or a widget.</summary>
public abstract class Loadable(string path) : IListenerOwner
{
    private bool _isDropped;

    public Node Transform { get; private protected set; } = null!;

    public bool IsLoad { get; private protected set; }

    bool IListenerOwner.IsGone => Transform is { IsDestroyed: true };

    private protected string Path => path;

    /// <summary>The published class where the object itself only stands for one.</summary>
    private string Name => HotfixTypeHelper.ClassOf(this).FullName!;

    public void Load()
    {
        BDebug.Log(path, "yellow", LogType.UI);
        if (BResources.Load<Template>(path) is { } template) Furnish(template);
        else Log.Error("窗口资源不存在:" + path);
    }

    /// <param name="callback">Comes in a later frame, also when there is no template.</param>
    public void AsyncLoad(Action? callback) => BResources.AsyncLoad<Template>(path, template =>
    {
        if (template is null) Log.Error("窗口资源不存在:" + Name);
        else if (!_isDropped) Furnish(template);
        callback?.Invoke();
    });

    /// <summary>Once, when the template is there. Windows call the base first.</summary>
    public virtual void Init() { }

    private protected abstract void Furnish(Template template);

    /// <summary>One room that can't be furnished keeps nobody out of the others.</summary>
    private protected void Start()
    {
        try
        {
            ListenerOwner.Run(this, Init);
        }
        catch (Exception fault)
        {
            Log.Error($"{Name} 初始化出现错误:\n{fault.Message}\n{fault.StackTrace}");
        }
    }

    /// <summary>One that is still on its way never comes.</summary>
    private protected void GiveUp() => _isDropped = true;
}
