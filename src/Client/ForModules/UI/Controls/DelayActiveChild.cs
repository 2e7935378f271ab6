/*
 * Hides the child whenever this node is enabled, then adds up frame time until the delay has
 * passed and shows the child once. Pausing stops the count without losing it.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>Shows a child some time after its own node has been shown, every time anew.</summary>
public sealed class DelayActiveChild : Behaviour
{
    private float time;
    private bool paused, invoked;

    public Node? child { get; set; }
    public float delayTime { get; set; }

    public void Pause() => paused = true;

    public void Resume() => paused = false;

    protected override void OnEnabled()
    {
        SetChildActive(false);
        (time, invoked) = (0, false);
    }

    protected override void OnUpdate()
    {
        if (paused || invoked) return;
        time += Clock.Delta;
        // The delay must be exceeded, so even 0 waits for a first update with time in it.
        if (time <= delayTime) return;
        SetChildActive(true);
        invoked = true;
    }

    private void SetChildActive(bool isActive)
    {
        // A node that hid itself here would get no more updates to come back.
        if (child && child != Node) child.Active = isActive;
    }
}
