using System.Globalization;

namespace Valley.Engine;

/// <summary>
/// A line of text that the player types, in any script. It gets the keys by a press and loses them by a press
/// elsewhere, by Enter or by Escape.
/// </summary>
public sealed partial class InputField : InterfaceBehaviour, IPointerClick
{
    private const char Bullet = '●';

    private string _text = "";
    private int _cursor;
    private long _focusedAt;

    /// <summary>The one that gets the keys.</summary>
    public static InputField? Focused { get; private set; }

    public string text
    {
        get => _text;
        set => SetText(value ?? "", (value ?? "").Length);
    }

    /// <summary>How many characters fit; 0 is no limit.</summary>
    public int Limit { get; set; }

    /// <summary>Shows dots in place of what was typed.</summary>
    public bool IsPassword { get; set; }

    public bool Interactable { get; set; } = true;

    /// <summary>Each real change of the text, also one made by code.</summary>
    public Listeners<string> ValueChanged { get; } = new();

    /// <summary>The player pressed Enter.</summary>
    public Listeners<string> Submitted { get; } = new();

    /// <summary>The field lost the keys.</summary>
    public Listeners<string> EditEnded { get; } = new();

    public bool IsFocused => Focused == this;

    public void Focus()
    {
        if (!Interactable || IsFocused) return;
        Focused?.Unfocus();
        Focused = this;
        _cursor = _text.Length;
        _focusedAt = Clock.FrameCount;
        Show();
    }

    public void Unfocus()
    {
        if (!IsFocused) return;
        Focused = null;
        Show();
        EditEnded.Invoke(_text);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.dragging || IsFocused) return;
        Focus();
        // What is typed in the frame of a click was typed after it.
        _focusedAt = -1;
    }

    protected internal override void OnDisabled() => Unfocus();

    protected internal override void OnUpdate()
    {
        if (!IsFocused) return;
        if (HitTest.WasPressedOutside(Node))
        {
            Unfocus();
            return;
        }
        // The key that led here was meant for another field.
        if (_focusedAt == Clock.FrameCount) return;
        if (Input.TypedText.Length > 0) Insert(Input.TypedText);
        ReadKeys();
    }

    private void ReadKeys()
    {
        if (Input.IsHeld(Key.Control))
        {
            if (Input.WasPressed(Key.V)) Insert(Clipboard.Text);
            // There is no selection: the whole text is meant.
            if ((Input.WasPressed(Key.C) || Input.WasPressed(Key.X)) && !IsPassword) Clipboard.Text = _text;
            if (Input.WasPressed(Key.X) && !IsPassword) text = "";
            return;
        }
        if (Input.WasPressed(Key.Backspace)) Remove(StepBack(_cursor), _cursor);
        if (Input.WasPressed(Key.Delete)) Remove(_cursor, StepOn(_cursor));
        if (Input.WasPressed(Key.Left)) MoveCursor(StepBack(_cursor));
        if (Input.WasPressed(Key.Right)) MoveCursor(StepOn(_cursor));
        if (Input.WasPressed(Key.Home)) MoveCursor(0);
        if (Input.WasPressed(Key.End)) MoveCursor(_text.Length);
        if (Input.WasPressed(Key.Escape)) Unfocus();
        if (Input.WasPressed(Key.Tab)) FocusNeighbour(Input.IsHeld(Key.Shift) ? -1 : 1);
        if (!Input.WasPressed(Key.Enter)) return;
        // Who hears of it may want the keys back here.
        Unfocus();
        Submitted.Invoke(_text);
    }

    /// <summary>The next or previous field beside this one, round and round.</summary>
    private void FocusNeighbour(int step)
    {
        List<InputField> fields = Node.Parent?.GetAll<InputField>() ?? [this];
        fields[(fields.IndexOf(this) + step + fields.Count) % fields.Count].Focus();
    }

    private void Insert(string typed)
    {
        string clean = string.Concat(typed.Where(character => !char.IsControl(character)));
        SetText(_text.Insert(_cursor, clean), _cursor + clean.Length);
    }

    private void Remove(int from, int to) => SetText(_text.Remove(from, to - from), from);

    private void SetText(string next, int cursor)
    {
        if (Limit > 0) next = Shorten(next, Limit);
        _cursor = Math.Min(cursor, next.Length);
        bool isChanged = next != _text;
        _text = next;
        Show();
        if (isChanged && WasCreated) ValueChanged.Invoke(next);
    }

    private void MoveCursor(int to)
    {
        _cursor = to;
        Show();
    }

    /// <summary>Signs that are made of several characters count as one and are never cut in two.</summary>
    private static string Shorten(string text, int limit)
    {
        int[] starts = StringInfo.ParseCombiningCharacters(text);
        return starts.Length <= limit ? text : text[..starts[limit]];
    }

    private int StepOn(int from) =>
        from >= _text.Length ? from : from + StringInfo.GetNextTextElementLength(_text.AsSpan(from));

    private int StepBack(int from) =>
        StringInfo.ParseCombiningCharacters(_text).LastOrDefault(start => start < from);
}
