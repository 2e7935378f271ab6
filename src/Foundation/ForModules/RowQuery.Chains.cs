/*
 * Builds a condition that tests one field against several values, linked by "or" or "and". Both
 * methods leave the work to Chain and return the same query for further calls.
 */
namespace Valley.Foundation;

public sealed partial class RowQuery
{
    public RowQuery WhereOr<TValue>(string field, string operation, IEnumerable<TValue> objs)
    {
        Chain(" or", field, operation, objs);
        BDebug.LogError(_where, LogType.UI);
        return this;
    }

    public RowQuery WhereAnd<TValue>(string field, string operation, IEnumerable<TValue> objs)
    {
        Chain(" and", field, operation, objs);
        return this;
    }

    /// <summary>
    /// Starts afresh, dropping earlier conditions and values. Id, = and the values 3 and 5 give "
    /// Id = ?1 or Id = ?2"; no values leave the condition empty.
    /// </summary>
    private void Chain<TValue>(string link, string field, string operation, IEnumerable<TValue> objs)
    {
        _values.Clear();
        _where = "";
        foreach (TValue value in objs)
        {
            _values.Add(value);
            _where += $"{(_where.Length > 0 ? link : "")} {field} {operation} ?{_values.Count}";
        }
    }
}
