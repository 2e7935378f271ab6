/*
 * Hides the child on enabling, then adds up frame time until it exceeds delayTime and shows it
 * once; a pause keeps the time reached.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Shows a child some time after its own node has been shown, every time anew.</summary>
public sealed class DelayActiveChild : Behaviour
{
    private float _time;
    private bool _paused, _invoked;

    public Node? child { get; set; }
    public float delayTime { get; set; }

    public void Pause() => _paused = true;

    public void Resume() => _paused = false;

    protected override void OnEnabled()
    {
        SetChildActive(false);
        (_time, _invoked) = (0, false);
    }

    protected override void OnUpdate()
    {
        if (_paused || _invoked) return;
        _time += Clock.Delta;
        if (_time <= delayTime) return;
        SetChildActive(true);
        _invoked = true;
    }

    private void SetChildActive(bool isActive)
    {
        // Its own node is left out, since switching that off would stop the updates that count the
        // time.
        if (child && child != Node) child.Active = isActive;
    }
}
