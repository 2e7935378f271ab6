/*
 * Connects the events of the sample buttons to a panel that lists the latest reports. Init
 * attaches the listeners, and each of them ends in Tell, which adds its line to the queue and
 * writes the panel anew.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Every kind of button; the panel at the right tells what it reports.</summary>
[GalleryPage(10, "Buttons", "Samples/Gallery/Buttons")]
public sealed class ButtonsPage(Node transform) : GalleryPage(transform)
{
    private const int LinesShown = 15;

    private readonly Queue<string> _lines = new();

    [TransformPath("log/told")] private readonly Text _told = null!;
    [TransformPath("hold")] private readonly ILongPressButton _hold = null!;
    [TransformPath("cancelHold")] private readonly ICancelButton _cancelHold = null!;
    [TransformPath("down")] private readonly IDownButton _down = null!;
    [TransformPath("slip")] private readonly IDown2Button _slip = null!;
    [TransformPath("world")] private readonly I3DButton _world = null!;
    [TransformPath("skill")] private readonly SkillButton _skill = null!;
    [TransformPath("drop/slot/item")] private readonly UIDragScript _item = null!;

    public override void Init()
    {
        base.Init();
        // Takes in inactive buttons as well, so one that is switched on later reports too. The
        // loop variable is new in each turn, so each listener names its own button.
        foreach (IButton button in Transform.GetAll<IButton>(includeInactive: true)) button.onClick.AddListener(() => Tell($"{button.Name}: 点击"));
        _hold.onLongPress.AddListener(() => Tell("hold: 连发"));
        _hold.onLongPressOver.AddListener(() => Tell("hold: 结束"));
        _cancelHold.onDownClick.AddListener(() => Tell("cancelHold: 按下"));
        _cancelHold.onCancelClick.AddListener(() => Tell("cancelHold: 松开"));
        _cancelHold.onExitClick.AddListener(() => Tell("cancelHold: 离开"));
        (_down.onDown, _down.onUp, _down.onExit) = (() => Tell("down: 按下"), () => Tell("down: 松开"), () => Tell("down: 离开"));
        _slip.onClick.AddListener(() => Tell("slip: 点击"));
        _world.onClick.AddListener(() => Tell("world: 点击"));
        _skill.onDownClick.AddListener(() => Tell("skill: 瞄准"));
        _skill.onUpClick.AddListener(() => Tell("skill: 施放"));
        // A plain assignment, unlike the listeners above: it replaces a handler set before.
        _item.OnEndDragHandler = (_, dragged) => Tell($"{dragged.Name}: 放进格子");
    }

    private void Tell(string line)
    {
        _lines.Enqueue(line);
        // Removing one line is enough, because each call adds just one: the sixteenth pushes out
        // the first.
        if (_lines.Count > LinesShown) _lines.Dequeue();
        // The whole text is put together again from the queue, with the oldest line at the top.
        _told.text = string.Join('\n', _lines);
    }
}
