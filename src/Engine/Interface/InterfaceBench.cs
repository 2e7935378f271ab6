using System.Diagnostics;
using System.Numerics;

namespace Valley.Engine;

/// <summary>Measures a crowded interface in which nothing changes: 2,000 sprites and 300 labels under nested masks.</summary>
public static class InterfaceBench
{
    private const int Panels = 50, SpritesInPanel = 40, LabelsInPanel = 6;
    private const int PanelsInRow = 10;
    private const int WarmUp = 60, Pictures = 200;

    /// <param name="Submit">Milliseconds that the engine and the device's calls take for one picture.</param>
    public readonly record struct Result(double Submit, int DrawCalls, long Bytes);

    /// <summary>Draws with the device in use. The canvases of the scene are measured as they are.</summary>
    public static Result Measure()
    {
        for (int i = 0; i < WarmUp; i++) Painter.DrawInterface(null);
        int calls = Painter.InterfaceCalls;
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Pictures; i++) Painter.DrawInterface(null);
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        return new Result(time / Pictures, (Painter.InterfaceCalls - calls) / Pictures, bytes / Pictures);
    }

    public static void Build(Node canvas)
    {
        Sprite[] sprites = new Sprite[30];
        for (int i = 0; i < sprites.Length; i++) sprites[i] = new Sprite(new Texture(48, 48, new byte[48 * 48 * 4]));
        for (int i = 0; i < Panels; i++) BuildPanel(canvas, i, sprites);
    }

    private static void BuildPanel(Node canvas, int index, Sprite[] sprites)
    {
        Vector2 corner = new(index % PanelsInRow * 190, index / PanelsInRow * 210);
        Node panel = Place("panel", canvas, corner, new Vector2(180, 200));
        panel.Add<RectMask>();
        Node list = Place("list", panel, new Vector2(10, 10), new Vector2(160, 180));
        list.Add<RectMask>();
        list.Add<CanvasGroup>().Alpha = 0.9f;
        for (int i = 0; i < SpritesInPanel; i++)
        {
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
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.Zero;
        (rect.AnchoredPosition, rect.SizeDelta) = (corner, size);
        return node;
    }
}
