/*
 * Hides the direct children at each enabling and shows them after delayTime seconds. OnEnabled
 * takes the list and starts the routine. ShowLater works from that same list, so a child added
 * meanwhile is not touched.
 */
using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Lets all below it appear a moment later.</summary>
public sealed class DelayPlay : Behaviour
{
    private readonly List<Node> hideChilds = [];
    private Routine? curRoutine;

    /// <summary>Seconds.</summary>
    public float delayTime { get; set; }

    protected override void OnEnabled()
    {
        hideChilds.Clear();
        hideChilds.AddRange(Node.Children);
        foreach (Node child in hideChilds) child.Active = false;
        // Ends a wait left over from an earlier enabling, which would show the children too soon.
        StopRoutine(curRoutine);
        curRoutine = StartRoutine(ShowLater());
    }

    private IEnumerator ShowLater()
    {
        yield return Wait.Seconds(delayTime);
        // A child that was inactive before the enabling is switched on as well.
        foreach (Node child in hideChilds) child.Active = true;
    }
}
