/*
 * Builds a column of parent cells from a list of son counts and unfolds one parent at a time. Data
 * must come first: it puts old cells aside, loads the templates and lays the parents out.
 * OnButtonClick is for the owner to call; it opens a parent or closes the open one, and MakeRoom
 * shifts the parents below. Removed cells wait in two queues for reuse, and the four callbacks
 * tell the owner which cells to fill or let go.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// A column of parents, of which one at a time opens and shows its sons below it. A click on any parent closes the open
/// one first.
/// </summary>
public sealed class IFoldList : InterfaceBehaviour
{
    private static readonly Vector2 upperLeft = new(0, 1);

    private readonly List<Node> m_parentCells = [], m_sonCells = [];
    private readonly Queue<Node> _oldParents = new(), m_oldSons = new();
    private Rect m_content = null!;
    private Node? m_parentCell, m_sonCell;
    private string parentName = "", sonName = "";
    private List<int> m_list = [];
    private float offsetX_son;
    /// <summary>
    /// Despite its name isDrag records that SetUp has run; isCanClick is false while a click is
    /// being handled.
    /// </summary>
    private bool isDrag, isCanClick = true;

    /// <summary>A parent cell is there, or no longer.</summary>
    public Action<int, Node>? onFoldListUpdate, onFoldListRemove;

    /// <summary>A son cell is there, or no longer; the number counts below its parent.</summary>
    public Action<int, Node>? onItemFoldUpdate, onItemFoldRemove;

    public bool isOpening { get; private set; }

    /// <summary>The open parent.</summary>
    public int index { get; private set; }

    private float ParentHeight => m_parentCell!.Rect!.Height;
    private float SonHeight => m_sonCell!.Rect!.Height;

    /// <param name="counts">How many sons each parent has.</param>
    public void Data(List<int> counts, string parentPath, string sonPath)
    {
        if (!isDrag) SetUp();
        // Must come before the templates change: closing uses the old son height, and cells put
        // aside here are dropped by LoadCell if their template is replaced.
        Reset();
        m_list = [.. counts];
        LoadCell(ref m_parentCell, ref parentName, parentPath, _oldParents);
        LoadCell(ref m_sonCell, ref sonName, sonPath, m_oldSons);
        // Centres the sons below their parent: widths of 400 and 360 give an offset of 20.
        offsetX_son = (m_parentCell!.Rect!.Width - m_sonCell!.Rect!.Width) / 2;
        m_content.SetSize(new Vector2(m_parentCell.Rect.Width, ParentHeight * counts.Count));
        for (int i = 0; i < counts.Count; i++)
        {
            Node parent = Take(_oldParents, m_parentCell, m_content.Node);
            parent.Rect!.AnchoredPosition = new Vector2(0, -i * ParentHeight);
            m_parentCells.Add(parent);
            onFoldListUpdate?.Invoke(i, parent);
        }
    }

    public void OnButtonClick(int parent)
    {
        // What a callback clicks on the way does not count.
        if (!isCanClick) return;
        isCanClick = false;
        // A click while one is open only closes it, whichever parent was clicked: with 0 open, the
        // first click on 2 closes 0 and the second opens 2.
        if (isOpening) CloseParent();
        else OpenParent(parent);
        isCanClick = true;
    }

    private void SetUp()
    {
        isDrag = true;
        m_content = Node.Find("Viewport/Content")!.Rect!;
        m_content.AnchorMin = m_content.AnchorMax = m_content.Pivot = upperLeft;
        m_content.AnchoredPosition = Vector2.Zero;
    }

    private void Reset()
    {
        if (isOpening) CloseParent();
        for (int i = 0; i < m_parentCells.Count; i++)
        {
            m_parentCells[i].Active = false;
            _oldParents.Enqueue(m_parentCells[i]);
            onFoldListRemove?.Invoke(i, m_parentCells[i]);
        }
        m_parentCells.Clear();
    }

    private void OpenParent(int parent)
    {
        index = parent;
        for (int i = 0; i < m_list[parent]; i++)
        {
            Node son = Take(m_oldSons, m_sonCell!, m_parentCells[parent]);
            // Sons hang on their parent and count from its top left corner. With a parent height
            // of 80 and a son height of 50 they lie at -80, -130, -180.
            son.Rect!.AnchoredPosition = new Vector2(offsetX_son, -ParentHeight - i * SonHeight);
            m_sonCells.Add(son);
            onItemFoldUpdate?.Invoke(i, son);
        }
        // Comes after the loop because it needs the number of sons now in the list.
        MakeRoom(m_sonCells.Count);
        isOpening = true;
    }

    private void CloseParent()
    {
        // Must run before the list is cleared, as its count says how much room to take back.
        MakeRoom(-m_sonCells.Count);
        for (int i = 0; i < m_sonCells.Count; i++)
        {
            m_sonCells[i].Active = false;
            m_oldSons.Enqueue(m_sonCells[i]);
            onItemFoldRemove?.Invoke(i, m_sonCells[i]);
        }
        m_sonCells.Clear();
        isOpening = false;
    }

    /// <summary>Moves the parents after the open one by so many sons.</summary>
    private void MakeRoom(int sons)
    {
        // Three sons of 50 make the content 150 higher and push later parents down by 150; minus
        // three undoes exactly that.
        float way = sons * SonHeight;
        m_content.SetSize(Axis.Vertical, m_content.Height + way);
        for (int i = index + 1; i < m_parentCells.Count; i++) m_parentCells[i].Rect!.AnchoredPosition -= new Vector2(0, way);
    }

    private static void LoadCell(ref Node? cell, ref string name, string path, Queue<Node> old)
    {
        // An empty or unchanged path keeps the template and its spare cells.
        if (path == "" || path == name) return;
        name = path;
        cell = BResources.Load<Template>(path)?.Root;
        // Spare cells were copied from the former template and would look wrong under the new one.
        old.Clear();
    }

    private static Node Take(Queue<Node> old, Node cell, Node parent)
    {
        if (!old.TryDequeue(out Node? taken)) taken = cell.Copy(parent);
        // A reused son may still hang on the parent that was open before.
        taken.SetParent(parent);
        taken.Active = true;
        taken.Rect!.AnchorMin = taken.Rect.AnchorMax = taken.Rect.Pivot = upperLeft;
        return taken;
    }
}
