/*
 * Ties a node to a model for views, shows and hides by switching the node, and leaves BindModel
 * and Destory empty for subclasses.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

public abstract class AViewBase(Node transform, DataListenerService model) : AIEnumeratorTaskMgr, IView
{
    public DataListenerService Model { get; } = model;

    public Node Transform { get; } = transform;

    public virtual void Show() => Transform.Active = true;

    public virtual void Hide() => Transform.Active = false;

    public virtual void BindModel() { }

    public virtual void Destory() { }
}
