using System.Globalization;
using System.Text.RegularExpressions;

namespace Valley.Foundation;

/// <summary>
/// One query of a configuration table: <c>SqliteHelper.DB.GetTableRuntime().Where("Id={0}", id).ToSearch&lt;Hero&gt;("*")</c>.
/// The values of a condition are bound, never written into the statement.
/// </summary>
public sealed partial class RowQuery(TableConnection? connection)
{
    private static readonly Dictionary<string, string> _firstConditions = [];

    private readonly List<object?> _values = [];
    private string _where = "";

    /// <param name="where">A condition with {0}, {1}, … for the values.</param>
    public RowQuery Where(string where, params object?[]? value)
    {
        if (value is null) _where += " " + where;
        else _where += Bind(where, value);
        return this;
    }

    /// <summary>Fresh records in the order of the database; an empty list when no row matches.</summary>
    public List<T> ToSearch<T>(string selection = "*") where T : class, new() =>
        Search(typeof(T), selection, static from => RowMap<T>.Of(from).Read(from));

    /// <summary>The same for a class that is interpreted, which the runtime doesn't know.</summary>
    public List<object> ToSearch(Type row, string selection) => Search(row, selection, from => InterpretedRow.Read(row, from));

    private List<T> Search<T>(Type row, string selection, Func<TableStatement, T> read)
    {
        if (connection is null) throw new InvalidOperationException("Cannot create commands from unopened database");
        TableStatement statement = connection.KeptReader(row, selection, _where);
        List<T> rows = new();
        try
        {
            for (int i = 0; i < _values.Count; i++) statement.Bind(i + 1, _values[i]);
            while (statement.Step()) rows.Add(read(statement));
        }
        finally
        {
            statement.Reset();
        }
        return rows;
    }

    internal static string GenerateCommand(string selection, string tablename, string condition) =>
        $"select {selection} from {tablename} {(condition.Length > 0 ? "where " : "")}{condition}";

    /// <summary>The game asks with few different conditions, many thousand times each.</summary>
    private string Bind(string template, object?[] given)
    {
        int before = _values.Count;
        _values.AddRange(given);
        if (before > 0 || given.Length == 0) return WithParameters(template, before, given.Length);
        if (!_firstConditions.TryGetValue(template, out string? condition))
            _firstConditions.Add(template, condition = WithParameters(template, 0, given.Length));
        return condition;
    }

    /// <summary>Puts a numbered parameter for each place of a value.</summary>
    private static string WithParameters(string template, int before, int count)
    {
        object[] places = [.. Enumerable.Range(before + 1, count).Select(number => $"?{number}")];
        string[] parts = NumbersInOnePlace().Replace(template, "in (select value from json_each('['||$1||']'))").Split('\'');
        for (int i = 1; i < parts.Length; i += 2) parts[i] = TakeOutOfQuotes(parts[i]);
        return string.Format(CultureInfo.InvariantCulture, string.Concat(parts), places);
    }

    /// <summary>Quotes around a place belong to it; what else stands between them is joined to the value.</summary>
    private static string TakeOutOfQuotes(string text) =>
        $"'{text.Replace("{", "'||{").Replace("}", "}||'")}'".Replace("''||", "").Replace("||''", "");

    /// <summary>As "Id in ({0})" with "1001,1002".</summary>
    [GeneratedRegex(@"\bin\s*\(\s*(\{\d+\})\s*\)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex NumbersInOnePlace();
}
