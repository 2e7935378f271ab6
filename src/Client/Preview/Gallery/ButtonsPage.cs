/*
 * Wires each kind of button on the page to a short log, so that a press, release, hold or drag can
 * be read as text. Init adds the listeners, and they all end in Tell, which keeps the last lines
 * in a queue and writes them out again.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>Every kind of button; the panel at the right tells what it reports.</summary>
[GalleryPage(10, "Buttons", "Samples/Gallery/Buttons")]
public sealed class ButtonsPage(Node transform) : GalleryPage(transform)
{
    private const int LinesShown = 15;

    /// <summary>
    /// Oldest line first; only Tell changes it, and it never holds more than LinesShown after a
    /// call.
    /// </summary>
    private readonly Queue<string> lines = new();

    [TransformPath("log/told")] private readonly Text told = null!;
    [TransformPath("hold")] private readonly ILongPressButton hold = null!;
    [TransformPath("cancelHold")] private readonly ICancelButton cancelHold = null!;
    [TransformPath("down")] private readonly IDownButton down = null!;
    [TransformPath("slip")] private readonly IDown2Button slip = null!;
    [TransformPath("world")] private readonly I3DButton world = null!;
    [TransformPath("skill")] private readonly SkillButton skill = null!;
    [TransformPath("drop/slot/item")] private readonly UIDragScript item = null!;

    public override void Init()
    {
        base.Init();
        // Covers inactive buttons as well. Each listener captures its own button and reads the
        // name when clicked. The special events below come on top of this one.
        foreach (IButton button in Transform.GetAll<IButton>(includeInactive: true)) button.onClick.AddListener(() => Tell($"{button.Name}: 点击"));
        hold.onLongPress.AddListener(() => Tell("hold: 连发"));
        hold.onLongPressOver.AddListener(() => Tell("hold: 结束"));
        cancelHold.onDownClick.AddListener(() => Tell("cancelHold: 按下"));
        cancelHold.onCancelClick.AddListener(() => Tell("cancelHold: 松开"));
        cancelHold.onExitClick.AddListener(() => Tell("cancelHold: 离开"));
        (down.onDown, down.onUp, down.onExit) = (() => Tell("down: 按下"), () => Tell("down: 松开"), () => Tell("down: 离开"));
        slip.onClick.AddListener(() => Tell("slip: 点击"));
        world.onClick.AddListener(() => Tell("world: 点击"));
        skill.onDownClick.AddListener(() => Tell("skill: 瞄准"));
        skill.onUpClick.AddListener(() => Tell("skill: 施放"));
        // A single handler that is assigned, not a list to add to: setting it again would replace
        // this one.
        item.OnEndDragHandler = (_, dragged) => Tell($"{dragged.Name}: 放进格子");
    }

    private void Tell(string line)
    {
        lines.Enqueue(line);
        // The sixteenth line pushes out the first, so one removal for each added line is enough.
        if (lines.Count > LinesShown) lines.Dequeue();
        told.text = string.Join('\n', lines);
    }
}
