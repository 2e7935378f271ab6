namespace Valley.Battle;

/// <summary>An offer whose cards are rows of one table, drawn by weight.</summary>
internal abstract class RowOffer<T>(UnitSkill skills, Signal<List<T>> onShow, Signal<int> onTimeLeft, Signal onHide) : SkillOffer(skills)
    where T : class
{
    private readonly List<T> _rows = [];

    /// <summary>The tutorial says what is offered.</summary>
    public bool IsHandedOver { get; set; }

    /// <summary>Whether chance is asked even where a single row is left.</summary>
    protected virtual bool DrawsForOne => false;

    public override bool Open(int level)
    {
        _rows.Clear();
        Fill(level);
        if (_rows.Count < Choices) return false;
        onShow.Dispatch(_rows);
        return true;
    }

    public override void ShowTimeLeft(int share) => onTimeLeft.Dispatch(share);

    public override bool Pick(int index)
    {
        if (index < 0 || index >= _rows.Count) return false;
        onHide.Dispatch();
        Learn(_rows[index], index);
        return true;
    }

    protected abstract void Fill(int level);

    protected abstract void Learn(T row, int index);

    protected abstract int WeightOf(T row);

    protected void OfferHandedOver(int level, Func<int, T?> find)
    {
        foreach (int id in Skills.HandedOver(level))
            if (find(id) is { } row)
                _rows.Add(row);
    }

    /// <summary>Moves so many rows from the list into the offer, each by a draw of its own.</summary>
    protected void Draw(List<T> rows, int count)
    {
        for (; count > 0 && rows.Count > 0; count--)
        {
            int index = rows.Count == 1 && !DrawsForOne ? 0 : DrawOne(rows);
            _rows.Add(rows[index]);
            rows.RemoveAt(index);
        }
    }

    private int DrawOne(List<T> rows)
    {
        int sum = 0;
        foreach (T row in rows) sum += WeightOf(row);
        int lot = PvpTool.Random(0, sum);
        for (int i = 0; i < rows.Count; i++)
        {
            lot -= WeightOf(rows[i]);
            if (lot < 0) return i;
        }
        return 0;
    }
}
