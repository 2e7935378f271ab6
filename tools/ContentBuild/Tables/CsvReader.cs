using System.Text;

namespace Valley.ContentBuild;

/// <summary>Comma-separated text. A cell in quotes may hold commas, line breaks and doubled quotes; blanks count.</summary>
public sealed class CsvReader
{
    private const char Quote = '"';

    private readonly string _text;
    private int _at;
    private int _line = 1;
    private int _lineStart;

    private CsvReader(string text) => _text = text;

    /// <summary>All lines that hold anything.</summary>
    public static List<CsvCell[]> Read(string text)
    {
        CsvReader reader = new(text);
        List<CsvCell[]> rows = new();
        while (reader._at < text.Length)
        {
            CsvCell[] row = reader.ReadRow();
            if (row is not [{ Text: "" }]) rows.Add(row);
        }
        return rows;
    }

    private CsvCell[] ReadRow()
    {
        List<CsvCell> cells = new();
        do
        {
            int cellLine = _line, column = _at - _lineStart + 1;
            cells.Add(new CsvCell(IsNext(Quote) ? ReadQuoted() : ReadPlain(), cellLine, column));
        }
        while (Take(','));
        Take('\r');
        if (Take('\n')) StartLine();
        return [.. cells];
    }

    private string ReadPlain()
    {
        int start = _at;
        while (_at < _text.Length && _text[_at] is not (',' or '\r' or '\n')) _at++;
        return _text[start.._at];
    }

    private string ReadQuoted()
    {
        StringBuilder cell = new();
        _at++;
        while (_at < _text.Length)
        {
            char next = _text[_at++];
            // Editors on Windows give a line two ends; the game's texts know one.
            if (next == '\r' && IsNext('\n')) continue;
            if (next == '\n') StartLine();
            if (next == Quote && !Take(Quote)) break;
            cell.Append(next);
        }
        // Spreadsheets take what follows the closing quote as part of the cell.
        return cell + ReadPlain();
    }

    private void StartLine()
    {
        _line++;
        _lineStart = _at;
    }

    private bool IsNext(char wanted) => _at < _text.Length && _text[_at] == wanted;

    private bool Take(char wanted)
    {
        if (!IsNext(wanted)) return false;
        _at++;
        return true;
    }
}
