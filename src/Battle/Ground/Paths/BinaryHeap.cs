namespace Valley.Battle;

/// <summary>
/// The open list of a path search, cheapest cell first. Which of two equally cheap cells comes first decides the path,
/// so the comparisons below are part of what all clients agree on.
/// </summary>
public sealed class BinaryHeap(int numberOfElements)
{
    private const int First = 1;

    private Cell[] _binaryHeap = new Cell[CMath.Max(numberOfElements, First + 1)];

    /// <summary>The next free slot; slot 0 stays empty.</summary>
    private int _numberOfItems = First;

    public void Clear() => _numberOfItems = First;

    public void Add(Cell cell)
    {
        if (_numberOfItems == _binaryHeap.Length)
        {
            Array.Resize(ref _binaryHeap, CMath.Max(_binaryHeap.Length + 4, _binaryHeap.Length * 2));
        }
        Rise(_numberOfItems, cell);
        _numberOfItems++;
    }

    /// <summary>Takes the cheapest cell out; none when the list is empty.</summary>
    public Cell? Remove()
    {
        if (_numberOfItems == First)
        {
            return null;
        }
        Cell cheapest = _binaryHeap[First];
        _numberOfItems--;
        if (_numberOfItems > First)
        {
            Sink(_binaryHeap[_numberOfItems]);
        }
        return cheapest;
    }

    /// <summary>Puts a cell that has become cheaper in its place.</summary>
    public void Rebuild(Cell cell) => Rise(cell.HeapSlot, cell);

    /// <summary>Never passes an equally cheap parent.</summary>
    private void Rise(int slot, Cell cell)
    {
        while (slot > First && _binaryHeap[slot / 2].F > cell.F)
        {
            Put(slot, _binaryHeap[slot / 2]);
            slot /= 2;
        }
        Put(slot, cell);
    }

    /// <summary>
    /// From the top down, past equally cheap children too, and of two equal children past the right one. An only
    /// child is passed only when it is cheaper.
    /// </summary>
    private void Sink(Cell cell)
    {
        int slot = First;
        while (true)
        {
            int child = slot * 2;
            if (child + 1 < _numberOfItems)
            {
                if (_binaryHeap[child + 1].F <= _binaryHeap[child].F)
                {
                    child++;
                }
                if (_binaryHeap[child].F > cell.F)
                {
                    break;
                }
            }
            else if (child + 1 > _numberOfItems || _binaryHeap[child].F >= cell.F)
            {
                break;
            }
            Put(slot, _binaryHeap[child]);
            slot = child;
        }
        Put(slot, cell);
    }

    private void Put(int slot, Cell cell)
    {
        _binaryHeap[slot] = cell;
        cell.HeapSlot = slot;
    }
}
