using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// Tells of a skill when it is pressed. A mouse click is over before anybody has read a word: the tip stays until the
/// next press, wherever that is.
/// </summary>
public sealed class SkillTipOnPress : InterfaceBehaviour, IPointerDown
{
    private static SkillTipOnPress? _shown;

    private bool _wasReleased;

    /// <summary>Asked anew each time.</summary>
    [NotSaved]
    public Func<SkillDesInfo?>? Info { get; set; }

    private static WidgetWindow? Tip => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.SkillDes);

    public void OnPointerDown(PointerEvent pointer)
    {
        if (Info?.Invoke() is not { } info) return;
        Tip?.Show(info);
        (_shown, _wasReleased) = (this, false);
    }

    protected override void OnUpdate()
    {
        if (_shown != this) return;
        if (Input.Touches.Count == 0) _wasReleased = true;
        else if (_wasReleased) TakeBack();
    }

    /// <summary>A quick player leaves the page with his next press, before there was a frame without any.</summary>
    protected override void OnDisabled() => TakeBack();

    private void TakeBack()
    {
        if (_shown != this) return;
        _shown = null;
        Tip?.Hide();
    }
}
