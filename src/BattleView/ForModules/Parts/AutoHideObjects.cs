/*
 * Shows its objects when enabled and hides them once the summed frame times exceed delayTime.
 * After that _hide keeps OnUpdate idle until the next enabling starts the count anew.
 */
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Shows some objects for a while.</summary>
public sealed class AutoHideObjects : Behaviour
{
    private bool _hide;
    private float _showTime;

    public Node[] hideObjects { get; set; } = [];

    /// <summary>Seconds.</summary>
    public float delayTime { get; set; }

    protected override void OnEnabled()
    {
        SetAll(active: true);
        _hide = false;
        _showTime = 0;
    }

    protected override void OnUpdate()
    {
        if (_hide) return;
        _showTime += Clock.Delta;
        // Reaching delayTime exactly still shows them; only more hides them.
        if (_showTime <= delayTime) return;
        SetAll(active: false);
        _hide = true;
    }

    private void SetAll(bool active)
    {
        foreach (Node node in hideObjects) node.Active = active;
    }
}
