/*
 * Builds a list by hand, scrolls it by a fixed step in each frame, and returns the mean time and
 * the mean allocation for one frame. Measure gets the list from Build, lets the warm-up frames
 * pass, clears the sums and then runs the frames that count. The caller's show decides when
 * RunFrame happens, and only the work inside RunFrame enters the sums.
 */
using System.Diagnostics;
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Measures a list of 5,000 rows that scrolls all the time, a picture and two words in each row.</summary>
public static class ListBench
{
    private const int Rows = 5000, WarmUp = 300, Pictures = 300;
    private const float UnitsPerPicture = 40;

    /// <summary>
    /// Made once beforehand, so that making strings does not count as work of the list.
    /// </summary>
    private static readonly string[] _words = [.. Enumerable.Range(0, Rows).Select(row => $"第 {row} 行")];

    public readonly record struct Result(double Milliseconds, long Bytes);

    /// <param name="show">Begins a picture, calls back for the frame, and shows the picture, which does not count.</param>
    public static Result Measure(Action<Action> show)
    {
        IPageList list = Build();
        list.Data(Rows);
        long time = 0, bytes = 0;
        for (int i = 0; i < WarmUp; i++) show(RunFrame);
        // The warm-up frames add to the same sums; if they stayed in, 600 frames would be divided
        // by 300.
        time = bytes = 0;
        for (int i = 0; i < Pictures; i++) show(RunFrame);
        // The bytes are divided as whole numbers: 299 bytes over 300 pictures give 0.
        return new Result(TimeSpan.FromSeconds((double)time / Stopwatch.Frequency).TotalMilliseconds / Pictures, bytes / Pictures);

        void RunFrame()
        {
            // The byte counter covers this thread alone, so what other threads allocate is not in
            // the result.
            long allocated = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            // All 600 frames together move the content by 24,000 units, while 5,000 cells of 92
            // units in one column would take 460,000.
            list.Content!.AnchoredPosition += new Vector2(0, UnitsPerPicture);
            GameLoop.Run(1 / 60f);
            time += Stopwatch.GetTimestamp() - start;
            bytes += GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
    }

    private static IPageList Build()
    {
        Node canvas = new("bench");
        canvas.Add<Rect>();
        canvas.Add<Canvas>();
        canvas.Add<CanvasScaler>();
        Node node = Place("list", canvas, new Vector2(900, 1000)), view = Place("ViewPort", node, new Vector2(900, 1000));
        view.Add<RectMask>();
        BuildCell(Place("cell", Place("Content", view, new Vector2(900, 1000)), new Vector2(900, 92)));
        IPageList list = node.Add<IPageList>();
        list.m_SpacingX = 12;
        list.onItemUpdateAction = (row, cell) =>
        {
            cell.Need<Text>("name").text = _words[row];
            // Runs through the words from the other end, so row 0 shows the word of row 4999 here
            // and the two texts of a row differ.
            cell.Need<Text>("state").text = _words[Rows - 1 - row];
        };
        return list;
    }

    private static void BuildCell(Node cell)
    {
        cell.Add<Image>().Color = new Color(0.1f, 0.15f, 0.35f);
        Place("picture", cell, new Vector2(68, 68)).Add<Image>();
        Place("name", cell, new Vector2(400, 40)).Add<Text>().Size = 28;
        Place("state", cell, new Vector2(400, 32)).Add<Text>().Size = 22;
    }

    private static Node Place(string name, Node parent, Vector2 size)
    {
        Node node = new(name, parent);
        node.Add<Rect>().SizeDelta = size;
        return node;
    }
}
