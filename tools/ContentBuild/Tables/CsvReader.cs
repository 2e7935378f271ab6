using System.Text;

namespace Valley.ContentBuild;

/// <summary>Comma-separated text. A cell in quotes may hold commas, line breaks and doubled quotes; blanks count.</summary>
public sealed class CsvReader
{
    private const char Quote = '"';

    private readonly string text;
    private int at;
    private int line = 1;
    private int lineStart;

    private CsvReader(string text) => this.text = text;

    /// <summary>All lines that hold anything.</summary>
    public static List<CsvCell[]> Read(string text)
    {
        var reader = new CsvReader(text);
        var rows = new List<CsvCell[]>();
        while (reader.at < text.Length)
        {
            CsvCell[] row = reader.ReadRow();
            if (row is not [{ Text: "" }]) rows.Add(row);
        }
        return rows;
    }

    private CsvCell[] ReadRow()
    {
        var cells = new List<CsvCell>();
        do
        {
            int cellLine = line, column = at - lineStart + 1;
            cells.Add(new CsvCell(IsNext(Quote) ? ReadQuoted() : ReadPlain(), cellLine, column));
        }
        while (Take(','));
        Take('\r');
        if (Take('\n')) StartLine();
        return [.. cells];
    }

    private string ReadPlain()
    {
        int start = at;
        while (at < text.Length && text[at] is not (',' or '\r' or '\n')) at++;
        return text[start..at];
    }

    private string ReadQuoted()
    {
        var cell = new StringBuilder();
        at++;
        while (at < text.Length)
        {
            char next = text[at++];
            if (next == '\n') StartLine();
            if (next == Quote && !Take(Quote)) break;
            cell.Append(next);
        }
        // Spreadsheets take what follows the closing quote as part of the cell.
        return cell + ReadPlain();
    }

    private void StartLine()
    {
        line++;
        lineStart = at;
    }

    private bool IsNext(char wanted) => at < text.Length && text[at] == wanted;

    private bool Take(char wanted)
    {
        if (!IsNext(wanted)) return false;
        at++;
        return true;
    }
}
