/*
 * Builds a column of parent cells from a list of son counts and unfolds the sons of one parent at
 * a time. Data comes first: it puts the old cells aside, loads the templates and lays out the
 * parents. After that the owner passes clicks to OnButtonClick, which opens or closes a parent,
 * and MakeRoom shifts the parents below and resizes the content to match. Cells put aside wait in
 * two queues, one for parents and one for sons, and Take reuses them before it copies a template.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// A column of parents, of which one at a time opens and shows its sons below it. A click on any parent closes the open
/// one first.
/// </summary>
public sealed class IFoldList : InterfaceBehaviour
{
    private static readonly Vector2 _upperLeft = new(0, 1);

    private readonly List<Node> _parentCells = [], _sonCells = [];
    private readonly Queue<Node> _oldParents = new(), _oldSons = new();
    private Rect _content = null!;
    private Node? _parentCell, _sonCell;
    private string _parentName = "", _sonName = "";
    private List<int> _list = [];
    private float _sonIndent;
    private bool _isBuilt, _isCanClick = true;

    /// <summary>A parent cell is there, or no longer.</summary>
    public Action<int, Node>? onFoldListUpdate, onFoldListRemove;

    /// <summary>A son cell is there, or no longer; the number counts below its parent.</summary>
    public Action<int, Node>? onItemFoldUpdate, onItemFoldRemove;

    public bool isOpening { get; private set; }

    /// <summary>The open parent.</summary>
    public int index { get; private set; }

    private float ParentHeight => _parentCell!.Rect!.Height;
    private float SonHeight => _sonCell!.Rect!.Height;

    /// <param name="counts">How many sons each parent has.</param>
    public void Data(List<int> counts, string parentPath, string sonPath)
    {
        if (!_isBuilt) SetUp();
        // Comes before the templates change: closing needs the old son height, and the cells put
        // aside here belong to the old templates, so LoadCell can drop them from the queue when a
        // path differs.
        Reset();
        _list = [.. counts];
        LoadCell(ref _parentCell, ref _parentName, parentPath, _oldParents);
        LoadCell(ref _sonCell, ref _sonName, sonPath, _oldSons);
        // Centres the sons below their parent: widths of 400 and 360 give an indent of 20.
        _sonIndent = (_parentCell!.Rect!.Width - _sonCell!.Rect!.Width) / 2;
        _content.SetSize(new Vector2(_parentCell.Rect.Width, ParentHeight * counts.Count));
        for (int i = 0; i < counts.Count; i++)
        {
            Node parent = Take(_oldParents, _parentCell, _content.Node);
            parent.Rect!.AnchoredPosition = new Vector2(0, -i * ParentHeight);
            _parentCells.Add(parent);
            onFoldListUpdate?.Invoke(i, parent);
        }
    }

    public void OnButtonClick(int parent)
    {
        // What a callback clicks on the way does not count.
        if (!_isCanClick) return;
        _isCanClick = false;
        // With parent 0 open, a click on parent 2 only closes 0; the next click opens 2. The
        // number therefore has to be a valid row only while nothing is open.
        if (isOpening) CloseParent();
        else OpenParent(parent);
        _isCanClick = true;
    }

    private void SetUp()
    {
        _isBuilt = true;
        _content = Node.Need<Rect>("Viewport/Content");
        _content.AnchorMin = _content.AnchorMax = _content.Pivot = _upperLeft;
        _content.AnchoredPosition = Vector2.Zero;
    }

    private void Reset()
    {
        if (isOpening) CloseParent();
        for (int i = 0; i < _parentCells.Count; i++)
        {
            _parentCells[i].Active = false;
            _oldParents.Enqueue(_parentCells[i]);
            onFoldListRemove?.Invoke(i, _parentCells[i]);
        }
        _parentCells.Clear();
    }

    private void OpenParent(int parent)
    {
        // Set before MakeRoom, which moves the parents that come after this one.
        index = parent;
        for (int i = 0; i < _list[parent]; i++)
        {
            Node son = Take(_oldSons, _sonCell!, _parentCells[parent]);
            // Sons are children of the parent cell and start at its lower edge: with parents 80
            // high and sons 50 high, the third son lies at -80 - 2 * 50 = -180.
            son.Rect!.AnchoredPosition = new Vector2(_sonIndent, -ParentHeight - i * SonHeight);
            _sonCells.Add(son);
            onItemFoldUpdate?.Invoke(i, son);
        }
        MakeRoom(_sonCells.Count);
        isOpening = true;
    }

    private void CloseParent()
    {
        // Has to run while _sonCells is still full, since its count tells how far the parents move
        // back.
        MakeRoom(-_sonCells.Count);
        for (int i = 0; i < _sonCells.Count; i++)
        {
            _sonCells[i].Active = false;
            _oldSons.Enqueue(_sonCells[i]);
            onItemFoldRemove?.Invoke(i, _sonCells[i]);
        }
        _sonCells.Clear();
        isOpening = false;
    }

    /// <summary>Moves the parents after the open one by so many sons.</summary>
    private void MakeRoom(int sons)
    {
        float way = sons * SonHeight;
        _content.SetSize(Axis.Vertical, _content.Height + way);
        // Down is negative, so three sons of 50 push the later parents down by 150, and a negative
        // count pulls them up again.
        for (int i = index + 1; i < _parentCells.Count; i++) _parentCells[i].Rect!.AnchoredPosition -= new Vector2(0, way);
    }

    private static void LoadCell(ref Node? cell, ref string name, string path, Queue<Node> old)
    {
        if (path == "" || path == name) return;
        name = path;
        cell = BResources.Load<Template>(path)?.Root;
        old.Clear();
    }

    private static Node Take(Queue<Node> old, Node cell, Node parent)
    {
        if (!old.TryDequeue(out Node? taken)) taken = cell.Copy(parent);
        // A spare son may still hang below the parent that was open before.
        taken.SetParent(parent);
        taken.Active = true;
        taken.Rect!.AnchorMin = taken.Rect.AnchorMax = taken.Rect.Pivot = _upperLeft;
        return taken;
    }
}
