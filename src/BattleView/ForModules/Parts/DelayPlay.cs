/*
 * Hides the node's children when enabled and lets a routine show them after delayTime.
 */
using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.BattleView;

/// <summary>Lets all below it appear a moment later.</summary>
public sealed class DelayPlay : Behaviour
{
    private readonly List<Node> _hiddenChildren = [];
    private Routine? _curRoutine;

    /// <summary>Seconds.</summary>
    public float delayTime { get; set; }

    protected override void OnEnabled()
    {
        _hiddenChildren.Clear();
        // A snapshot: children added later are left alone, and those that were already inactive
        // get shown too.
        _hiddenChildren.AddRange(Node.Children);
        foreach (Node child in _hiddenChildren) child.Active = false;
        // A routine left from an earlier enabling would show the children too soon.
        StopRoutine(_curRoutine);
        _curRoutine = StartRoutine(ShowLater());
    }

    private IEnumerator ShowLater()
    {
        yield return Wait.Seconds(delayTime);
        foreach (Node child in _hiddenChildren) child.Active = true;
    }
}
