using Valley.Engine;

namespace Valley.Client;

/// <summary>The page of one kind of event. The window tells it which event to show, then opens it.</summary>
public abstract class ActivityPage(Node transform, Window_CommonActivity mainWindow) : SubWindow(transform)
{
    protected static ActivityMgr m_Mgr => Hub.activityMgr;

    public abstract bool Take(ClientActivity activity);

    protected void UpdateRemain() => mainWindow.UpdateTabs();

    protected void SetRollMask(bool isShow) => mainWindow.SetRollMask(isShow);
}

public abstract class ActivityPage<TRecord>(Node transform, Window_CommonActivity mainWindow) : ActivityPage(transform, mainWindow)
    where TRecord : ClientActivity
{
    protected TRecord info { get; private set; } = null!;

    protected int activityID => info.id;

    /// <returns>False for an event of another kind.</returns>
    public override bool Take(ClientActivity activity)
    {
        if (activity is not TRecord record) return false;
        info = record;
        return true;
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        OpenUI();
    }

    protected abstract void OpenUI();
}
