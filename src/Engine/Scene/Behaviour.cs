using System.Collections;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>A component that can be switched on and off and takes part in the frame.</summary>
public abstract class Behaviour : Component
{
    private bool _enabled = true;

    internal bool IsRunning;
    internal bool HasStarted;

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            if (Node is not null) Lifecycle.Refresh(this);
        }
    }

    public bool IsActiveAndEnabled => _enabled && !IsDestroyed && Node.ActiveInTree;

    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnDisabled() { }

    /// <summary>Once, before the first fixed, per-frame or late call.</summary>
    protected internal virtual void OnStart() { }

    protected internal virtual void OnFixedUpdate() { }
    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnFocus(bool hasFocus) { }

    /// <summary>Somewhere above, a canvas came, went or moved to another place in the tree.</summary>
    protected internal virtual void OnCanvasHierarchyChanged() { }

    /// <summary>Runs the first step at once. The routine ends with the node.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => Routines.StopAll(this);
}
