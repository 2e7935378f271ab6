/*
 * Switches the listed nodes on at each enabling and off once the summed Clock.Delta exceeds
 * delayTime. OnEnabled resets the sum, OnUpdate adds to it, and hide ends the counting so that the
 * nodes are switched off once per enabling.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>Shows some objects for a while.</summary>
public sealed class AutoHideObjects : Behaviour
{
    private bool hide;
    private float showTime;

    public Node[] hideObjects { get; set; } = [];

    /// <summary>Seconds.</summary>
    public float delayTime { get; set; }

    protected override void OnEnabled()
    {
        SetAll(active: true);
        hide = false;
        showTime = 0;
    }

    protected override void OnUpdate()
    {
        if (hide) return;
        showTime += Clock.Delta;
        // With a delay of 0 the nodes go at the first update whose delta is above 0.
        if (showTime <= delayTime) return;
        SetAll(active: false);
        hide = true;
    }

    private void SetAll(bool active)
    {
        foreach (Node node in hideObjects) node.Active = active;
    }
}
