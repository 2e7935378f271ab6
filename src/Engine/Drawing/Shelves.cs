namespace Valley.Engine;

/// <summary>Finds room for small pictures on a large one: in rows, each as high as its first picture.</summary>
/// <param name="isSorted">Whether the highest pictures come first: then no row is left to higher ones.</param>
internal sealed class Shelves(int width, int height, bool isSorted = false)
{
    private readonly List<Shelf> _shelves = [];
    private int _top;

    public int Height { get; set; } = height;

    public int UsedRows => _top;

    private record struct Shelf(int Y, int Height, int Used);

    public bool TryPlace(int pictureWidth, int pictureHeight, out int x, out int y)
    {
        x = y = 0;
        int best = -1;
        bool hasRoomBelow = _top + pictureHeight <= Height;
        for (int i = 0; i < _shelves.Count; i++)
        {
            Shelf shelf = _shelves[i];
            // A row that is far too high is left to higher pictures, as long as there is room for another one.
            bool fits = shelf.Height >= pictureHeight && shelf.Used + pictureWidth <= width
                && (isSorted || !hasRoomBelow || shelf.Height <= pictureHeight * 1.3f + 2);
            if (fits && (best < 0 || shelf.Height < _shelves[best].Height)) best = i;
        }
        if (best < 0)
        {
            if (!hasRoomBelow || pictureWidth > width) return false;
            best = _shelves.Count;
            _shelves.Add(new Shelf(_top, pictureHeight, 0));
            _top += pictureHeight;
        }
        Shelf chosen = _shelves[best];
        (x, y) = (chosen.Used, chosen.Y);
        _shelves[best] = chosen with { Used = chosen.Used + pictureWidth };
        return true;
    }
}
