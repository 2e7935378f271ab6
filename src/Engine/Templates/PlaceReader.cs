using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// Reads where a rectangle lies in its parent:
/// "fill", "fill LEFT TOP RIGHT BOTTOM" (margins);
/// "top-right X Y WIDTH HEIGHT": the rectangle's own corner or edge of that name, moved from the parent's (x right, y up);
/// "top-wide LEFT Y RIGHT HEIGHT": as wide as the parent less the margins, likewise middle-wide and bottom-wide;
/// "left-tall X TOP WIDTH BOTTOM": as tall as the parent less the margins, likewise center-tall and right-tall.
/// </summary>
internal static class PlaceReader
{
    private static readonly Dictionary<string, Vector2> _points = new()
    {
        ["bottom-left"] = new(0, 0), ["bottom"] = new(0.5f, 0), ["bottom-right"] = new(1, 0),
        ["left"] = new(0, 0.5f), ["center"] = new(0.5f, 0.5f), ["right"] = new(1, 0.5f),
        ["top-left"] = new(0, 1), ["top"] = new(0.5f, 1), ["top-right"] = new(1, 1),
    };

    public static bool Read(string text, Rect rect)
    {
        int blank = text.IndexOf(' ');
        string name = blank < 0 ? text : text[..blank];
        if (ValueReader.ReadFloats(blank < 0 ? "" : text[blank..]) is not { } numbers) return false;
        if (name == "fill") return ReadFill(rect, numbers);
        if (_points.TryGetValue(name, out Vector2 point)) return ReadPoint(rect, point, numbers);
        return numbers.Length == 4 && name switch
        {
            "top-wide" => ReadWide(rect, 1, numbers),
            "middle-wide" => ReadWide(rect, 0.5f, numbers),
            "bottom-wide" => ReadWide(rect, 0, numbers),
            "left-tall" => ReadTall(rect, 0, numbers),
            "center-tall" => ReadTall(rect, 0.5f, numbers),
            "right-tall" => ReadTall(rect, 1, numbers),
            _ => false,
        };
    }

    private static bool ReadFill(Rect rect, float[] margins)
    {
        if (margins.Length is not (0 or 4)) return false;
        rect.Fill();
        if (margins.Length == 4) Stretch(rect, margins[0], margins[1], margins[2], margins[3]);
        return true;
    }

    private static bool ReadPoint(Rect rect, Vector2 point, float[] numbers)
    {
        if (numbers.Length is not (2 or 4)) return false;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = point;
        rect.AnchoredPosition = new Vector2(numbers[0], numbers[1]);
        if (numbers.Length == 4) rect.SizeDelta = new Vector2(numbers[2], numbers[3]);
        return true;
    }

    private static bool ReadWide(Rect rect, float y, float[] numbers)
    {
        rect.AnchorMin = new Vector2(0, y);
        rect.AnchorMax = new Vector2(1, y);
        rect.Pivot = new Vector2(0.5f, y);
        rect.SizeDelta = new Vector2(-numbers[0] - numbers[2], numbers[3]);
        rect.AnchoredPosition = new Vector2((numbers[0] - numbers[2]) / 2, numbers[1]);
        return true;
    }

    private static bool ReadTall(Rect rect, float x, float[] numbers)
    {
        rect.AnchorMin = new Vector2(x, 0);
        rect.AnchorMax = new Vector2(x, 1);
        rect.Pivot = new Vector2(x, 0.5f);
        rect.SizeDelta = new Vector2(numbers[2], -numbers[1] - numbers[3]);
        rect.AnchoredPosition = new Vector2(numbers[0], (numbers[3] - numbers[1]) / 2);
        return true;
    }

    private static void Stretch(Rect rect, float left, float top, float right, float bottom)
    {
        rect.SizeDelta = new Vector2(-left - right, -top - bottom);
        rect.AnchoredPosition = new Vector2((left - right) / 2, (bottom - top) / 2);
    }
}
