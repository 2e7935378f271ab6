using Valley.Engine;

namespace Valley.Interface;

/// <summary>Moves whole lines of items from one end to the other as the content passes by.</summary>
public abstract class RecyclingList : DragList
{
    /// <summary>The offset up to which lines have been moved on.</summary>
    private float _passed;

    /// <summary>The first line that has items.</summary>
    protected int m_CurrentIndex { get; private set; }

    /// <summary>The share of the way from where the drag began that each movement adds: the further away, the faster.</summary>
    public float coefficient { get; set; } = 0.1f;

    protected void StartOver()
    {
        Reset();
        (_passed, m_CurrentIndex) = (0, 0);
    }

    /// <param name="ahead">A line goes on to the end when the content is this far beyond the last one that went.</param>
    /// <param name="behind">It comes back when the content is nearer than this.</param>
    protected void Recycle(float ahead, float behind, float end)
    {
        while (Offset - _passed > ahead && _passed < end) MoveFirstLine();
        while (Offset - _passed < behind && (end == float.PositiveInfinity || MathF.Round(_passed) > 0)) MoveLastLine();
    }

    private void MoveFirstLine()
    {
        _passed += Pitch;
        int after = m_CurrentIndex * Across + m_CreatedItems.Count;
        for (int i = 0; i < Across; i++)
        {
            Node item = m_CreatedItems[0];
            m_CreatedItems.RemoveAt(0);
            m_CreatedItems.Add(item);
            Show(item, after + i);
        }
        m_CurrentIndex++;
    }

    private void MoveLastLine()
    {
        _passed -= Pitch;
        m_CurrentIndex--;
        for (int i = Across - 1; i >= 0; i--)
        {
            Node item = m_CreatedItems[^1];
            m_CreatedItems.RemoveAt(m_CreatedItems.Count - 1);
            m_CreatedItems.Insert(0, item);
            Show(item, m_CurrentIndex * Across + i);
        }
    }

    private void Show(Node item, int index)
    {
        RemoveItem(item);
        UpdateItem(index, item);
        Place(item, index);
    }
}
