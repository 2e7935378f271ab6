/*
 * Keeps a unit's calls to its view as short texts in the order they arrive, so that a test can
 * compare them. Tests get at the list through Of; calls that leave no text have empty bodies.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>Writes down what a unit tells its picture.</summary>
internal sealed class RecordingView : IEntityView
{
    public List<string> Calls { get; } = [];

    public void BindEntity(BaseEntity unit)
    {
    }

    public void SetPosition(SVector3 pos) => Calls.Add($"at {pos}");

    /// <summary>
    /// An immediate turn and a gradual one get different words, so a test can tell them apart.
    /// </summary>
    public void SetForward(SVector3 forward, bool immediately) => Calls.Add(immediately ? $"faces {forward}" : $"turns to {forward}");

    public void BeginMove(bool isNormalMove, int speed) => Calls.Add($"moves with {speed}");

    public void SetTargetPosition(SVector3 target, int time) => Calls.Add($"glides to {target} in {time}");

    public void EndMove(bool isNormalMove, SVector3 endPos) => Calls.Add($"stops at {endPos}");

    public void SetAnimation(string state) => Calls.Add(state);

    public void SetParameters(string name, int thousandths) => Calls.Add($"{name} {thousandths}");

    /// <summary>
    /// Both flags go into one text: false and true give "hidden in grass".
    /// </summary>
    public void SetVisible(bool shown, bool inGrass) => Calls.Add($"{(shown ? "shown" : "hidden")}{(inGrass ? " in grass" : "")}");

    public void SetAtkRange(int radius, bool shown)
    {
    }

    public void Update()
    {
    }

    public void Clear()
    {
    }

    /// <summary>
    /// Expects a GuardedView with a RecordingView inside, and a cast fails on anything else. The
    /// list is the live one, so later calls still show up in it.
    /// </summary>
    public static List<string> Of(BaseEntity unit) => ((RecordingView)((GuardedView)unit.EntityView).Inner).Calls;
}
