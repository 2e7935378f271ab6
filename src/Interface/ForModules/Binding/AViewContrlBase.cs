/*
 * Holds the model for view controls and ends their routines on Exit.
 */
using Valley.Foundation;

namespace Valley.Interface;

public abstract class AViewContrlBase(DataListenerService model) : AIEnumeratorTaskMgr, IViewControl
{
    public DataListenerService Model { get; } = model;

    public virtual void BindModel() { }

    public virtual void Enter() { }

    /// <summary>
    /// An override must call this, or the routines run on.
    /// </summary>
    public virtual void Exit() => StopAllCroutine();
}
