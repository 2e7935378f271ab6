using System.Globalization;
using System.Numerics;

namespace Valley.Engine;

/// <summary>What the player sees of the text: the part around the cursor, when it is longer than the field.</summary>
public sealed partial class InputField
{
    private const float CursorWidth = 3;

    private Node? _cursorNode;

    /// <summary>The child "Text" unless another one is set.</summary>
    public Text? Label { get; set; }

    /// <summary>Shown while the field is empty: the child "Placeholder" unless another one is set.</summary>
    public Graphic? Placeholder { get; set; }

    /// <summary>Only shown while the field has the keys: the child "Rim" unless another one is set.</summary>
    public Node? Rim { get; set; }

    protected internal override void OnCreated()
    {
        Rim ??= Node.Find("Rim");
        Label ??= Node.Find<Text>("Text");
        Placeholder ??= Node.Find<Graphic>("Placeholder");
        if (Label is not null) (Label.Wrap, Label.KeepsSize) = (false, true);
        Show();
    }

    private void Show()
    {
        if (!WasCreated) return;
        if (Rim) Rim.Active = IsFocused;
        if (Placeholder is not null) Placeholder.Enabled = _text.Length == 0 && !IsFocused;
        if (Label is null) return;
        string shown = IsPassword ? new string(Bullet, _text.Length) : _text;
        int first = IsFocused ? FirstInView(shown) : 0;
        Label.text = Markup.Escape(shown[first..EndOfView(shown, first)]);
        ShowCursor(shown[first..Math.Max(first, _cursor)]);
    }

    private int FirstInView(string shown)
    {
        int first = 0;
        while (first < _cursor && Label!.WidthOf(Markup.Escape(shown[first.._cursor])) > Label.Rect.Width - CursorWidth)
            first += StringInfo.GetNextTextElementLength(shown.AsSpan(first));
        return first;
    }

    /// <summary>Behind the last letter that has room.</summary>
    private int EndOfView(string shown, int first)
    {
        for (int end = first, next; end < shown.Length; end = next)
        {
            next = end + StringInfo.GetNextTextElementLength(shown.AsSpan(end));
            if (Label!.WidthOf(Markup.Escape(shown[first..next])) > Label.Rect.Width) return end;
        }
        return shown.Length;
    }

    private void ShowCursor(string before)
    {
        if (!IsFocused && _cursorNode is null) return;
        _cursorNode ??= MakeCursor(Label!);
        _cursorNode.Active = IsFocused;
        Rect label = Label!.Rect;
        float free = label.Width - Label.PreferredWidth;
        float x = free * Label.Align.ToShare().X + Label.WidthOf(Markup.Escape(before));
        _cursorNode.Rect!.AnchoredPosition = new Vector2(x, 0);
    }

    private static Node MakeCursor(Text label)
    {
        Node cursor = new("Cursor", label.Node);
        Rect rect = cursor.Add<Rect>();
        rect.AnchorMin = rect.AnchorMax = new Vector2(0, 0.5f);
        rect.SizeDelta = new Vector2(CursorWidth, label.Size * 1.2f);
        Image image = cursor.Add<Image>();
        image.Color = label.Color;
        image.RaycastTarget = false;
        return cursor;
    }
}
