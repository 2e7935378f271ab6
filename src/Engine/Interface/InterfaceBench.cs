/*
 * Build lays out a crowded canvas, and Measure draws it 60 times to warm up and 200 times for the
 * averages. The caller's show has to run the callback it gets, Draw, once per picture. Draw adds
 * its time and allocations to two static totals, which Measure clears and divides, so two
 * measurements must not overlap.
 */
using System.Diagnostics;
using System.Numerics;

namespace Valley.Engine;

/// <summary>Measures a crowded interface in which nothing changes: 2,000 sprites and 300 labels under nested masks.</summary>
public static class InterfaceBench
{
    private const int Panels = 50, SpritesInPanel = 40, LabelsInPanel = 6;
    private const int PanelsInRow = 10;
    private const int WarmUp = 60, Pictures = 200;

    /// <summary>
    /// Stopwatch ticks and allocated bytes, static because Draw goes to show as an action without
    /// arguments or result.
    /// </summary>
    private static long _time, _bytes;

    /// <param name="Submit">Milliseconds that the engine and the device's calls take for one picture.</param>
    public readonly record struct Result(double Submit, int DrawCalls, long Bytes);

    /// <summary>Measures the canvases of the scene as they are.</summary>
    /// <param name="show">Begins a picture, calls back for the interface, and shows the picture, which does not count.</param>
    public static Result Measure(Action<Action> show)
    {
        for (int i = 0; i < WarmUp; i++) show(Draw);
        // Cleared only after the warm-up, so that first-time costs such as compiling methods stay
        // out of the averages.
        _time = _bytes = 0;
        int calls = Painter.InterfaceCalls;
        for (int i = 0; i < Pictures; i++) show(Draw);
        double submit = TimeSpan.FromSeconds((double)_time / Stopwatch.Frequency).TotalMilliseconds / Pictures;
        // Whole-number division drops the remainder: 199 stray bytes over 200 pictures count as 0.
        return new Result(submit, (Painter.InterfaceCalls - calls) / Pictures, _bytes / Pictures);
    }

    private static void Draw()
    {
        // Counts this thread's allocations alone; what other threads allocate meanwhile is missed.
        long bytes = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        Painter.DrawInterface(null);
        _time += Stopwatch.GetTimestamp() - start;
        _bytes += GC.GetAllocatedBytesForCurrentThread() - bytes;
    }

    public static void Build(Node canvas)
    {
        Sprite[] sprites = new Sprite[30];
        for (int i = 0; i < sprites.Length; i++) sprites[i] = new Sprite(new Texture(48, 48, new byte[48 * 48 * 4]));
        for (int i = 0; i < Panels; i++) BuildPanel(canvas, i, sprites);
    }

    private static void BuildPanel(Node canvas, int index, Sprite[] sprites)
    {
        // Ten panels to a row: index 23 is column 3 of row 2, so its corner is (570, 420).
        Vector2 corner = new(index % PanelsInRow * 190, index / PanelsInRow * 210);
        Node panel = Place("panel", canvas, corner, new Vector2(180, 200));
        panel.Add<RectMask>();
        Node list = Place("list", panel, new Vector2(10, 10), new Vector2(160, 180));
        list.Add<RectMask>();
        list.Add<CanvasGroup>().Alpha = 0.9f;
        for (int i = 0; i < SpritesInPanel; i++)
        {
            // Eight columns and five rows reach past the list on purpose of clipping: the first
            // column starts at -5, the last ends at 169 of 160, and the last row ends at 186 of
            // 180.
            Vector2 at = new(i % 8 * 22 - 5, i / 8 * 40 - 10);
            Place("sprite", list, at, new Vector2(20, 36)).Add<Image>().Sprite = sprites[(index + i) % sprites.Length];
        }
        for (int i = 0; i < LabelsInPanel; i++)
        {
            Text label = Place("label", list, new Vector2(0, i * 30), new Vector2(160, 28)).Add<Text>();
            (label.text, label.Size) = ($"山谷 {index}-{i}", 22);
        }
    }

    private static Node Place(string name, Node parent, Vector2 corner, Vector2 size)
    {
        Node node = new(name, parent);
        Rect rect = node.Add<Rect>();
        // With anchors and pivot all at zero, the position is the corner's offset from the
        // parent's own corner and SizeDelta is the plain size.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.Zero;
        (rect.AnchoredPosition, rect.SizeDelta) = (corner, size);
        return node;
    }
}
