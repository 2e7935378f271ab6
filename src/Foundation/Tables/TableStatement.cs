using System.Globalization;
using SQLitePCL;

namespace Valley.Foundation;

/// <summary>A prepared statement: bind its values, step through its rows, reset it for the next use.</summary>
public sealed class TableStatement(TableConnection connection, sqlite3_stmt statement) : IDisposable
{
    /// <summary>How the result columns fill a row type; kept here by <see cref="RowMap{T}"/>.</summary>
    internal object? Map { get; set; }

    public int ColumnCount => raw.sqlite3_column_count(statement);

    public string ColumnName(int column) => raw.sqlite3_column_name(statement, column).utf8_to_string();

    /// <param name="index">Counted from 1.</param>
    public void Bind(int index, object? value)
    {
        int result = value switch
        {
            null => raw.sqlite3_bind_null(statement, index),
            int number => raw.sqlite3_bind_int(statement, index, number),
            long number => raw.sqlite3_bind_int64(statement, index, number),
            double or float => raw.sqlite3_bind_double(statement, index, Convert.ToDouble(value, CultureInfo.InvariantCulture)),
            bool flag => raw.sqlite3_bind_int(statement, index, flag ? 1 : 0),
            byte[] bytes => raw.sqlite3_bind_blob(statement, index, bytes),
            Enum member => raw.sqlite3_bind_int64(statement, index, Convert.ToInt64(member, CultureInfo.InvariantCulture)),
            _ => raw.sqlite3_bind_text(statement, index, Convert.ToString(value, CultureInfo.InvariantCulture)),
        };
        if (result != raw.SQLITE_OK) throw connection.Fault(result);
    }

    /// <returns>False when there is no further row.</returns>
    public bool Step()
    {
        int result = raw.sqlite3_step(statement);
        return result switch
        {
            raw.SQLITE_ROW => true,
            raw.SQLITE_DONE => false,
            _ => throw connection.Fault(result),
        };
    }

    public void Reset() => raw.sqlite3_reset(statement);

    public int Int(int column) => raw.sqlite3_column_int(statement, column);

    public long Long(int column) => raw.sqlite3_column_int64(statement, column);

    public double Double(int column) => raw.sqlite3_column_double(statement, column);

    public string? Text(int column) => raw.sqlite3_column_text(statement, column).utf8_to_string();

    /// <summary>Of a text or of bytes, valid until the next step; empty for none.</summary>
    public ReadOnlySpan<byte> Bytes(int column) => raw.sqlite3_column_blob(statement, column);

    public void Dispose() => statement.Dispose();
}
