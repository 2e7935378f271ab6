using System.Text;
using Valley.Foundation;
using Valley.Tests.Battle;

[assembly: AssemblyFixture(typeof(GameTables))]

namespace Valley.Tests.Battle;

/// <summary>The tables of the game's content in a database of this run, so the tests fight with the real numbers.</summary>
public sealed class GameTables : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("battle-tests-");

    public GameTables()
    {
        string file = Path.Combine(_folder.FullName, QNUtils.GetPlatformPath(), "Local.db");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using (TableConnection database = SqliteLoder.CreateConnetion(file, OpenFlags.ReadWrite | OpenFlags.Create))
        {
            database.Execute("begin");
            foreach (TableSchema table in TableSchema.All) Fill(database, table);
            database.Execute("commit");
        }
        SqliteLoder.Load(_folder.FullName);
    }

    public static string Content { get; } = FindContent();

    public void Dispose()
    {
        SqliteLoder.Connection?.Close();
        _folder.Delete(recursive: true);
    }

    private static string FindContent()
    {
        DirectoryInfo? folder = new(AppContext.BaseDirectory);
        while (folder is not null && !Directory.Exists(Path.Combine(folder.FullName, "content", "tables"))) folder = folder.Parent;
        return Path.Combine(folder?.FullName ?? "", "content");
    }

    private static void Fill(TableConnection database, TableSchema table)
    {
        string columns = string.Join(',', table.Columns.Select(column => $"\"{column.Name}\" {column.Declaration}"));
        database.Execute($"create table {table.TableName} ({columns})");
        foreach (string path in Directory.GetFiles(Path.Combine(Content, "tables"), $"{table.Row.Name}.*.csv").Order(StringComparer.Ordinal))
        {
            List<List<string>> rows = ReadCsv(File.ReadAllText(path));
            string names = string.Join(',', rows[0].Select(name => $"\"{name}\""));
            foreach (List<string> row in rows.Skip(1))
                database.Execute($"insert into {table.TableName} ({names}) values ({string.Join(',', row.Select(Quoted))})");
        }
    }

    private static string Quoted(string cell) => $"'{cell.Replace("'", "''", StringComparison.Ordinal)}'";

    private static List<List<string>> ReadCsv(string text)
    {
        List<List<string>> rows = [];
        List<string> row = [];
        StringBuilder cell = new();
        bool isQuoted = false;
        for (int i = 0; i < text.Length; i++)
        {
            char letter = text[i];
            if (letter == '"' && isQuoted && i + 1 < text.Length && text[i + 1] == '"') cell.Append(text[i++]);
            else if (letter == '"') isQuoted = !isQuoted;
            else if (isQuoted || letter is not (',' or '\n' or '\r')) cell.Append(letter);
            else if (letter != '\r')
            {
                row.Add(cell.ToString());
                cell.Clear();
                if (letter != '\n') continue;
                rows.Add(row);
                row = [];
            }
        }
        return rows;
    }
}
