using Valley.ContentBuild;
using Valley.Foundation;

namespace Valley.Tests.ContentBuild;

/// <summary>A project of its own for one test, which begins with the real tables and maps.</summary>
internal sealed class ContentFolder : IDisposable
{
    private readonly string _root = Directory.CreateTempSubdirectory("valley-content-").FullName;

    public ContentFolder()
    {
        foreach (string folder in new[] { TableSet.Folder, MapFile.Folder })
        {
            Directory.CreateDirectory(Path.Combine(_root, folder));
            foreach (string file in Directory.GetFiles(Path.Combine(BuiltContent.ProjectRoot, folder), "*.csv"))
                File.Copy(file, Path.Combine(_root, folder, Path.GetFileName(file)));
        }
    }

    public string Output => Path.Combine(_root, "build");

    public ContentBuilder Builder(params IContentPacker[] packers) => new(new ContentSource(_root), Output, packers);

    public void Write(string path, byte[] bytes) => FileHelper.WriteAllBytes(Path.Combine(_root, path), bytes);

    /// <summary>Writes one cell anew, whatever stands in the others.</summary>
    public void Set(string table, int id, string column, string value)
    {
        string file = Path.Combine(_root, TableSet.Folder, table);
        List<CsvCell[]> lines = CsvReader.Read(File.ReadAllText(file));
        int At(string name) => Array.FindIndex(lines[0], cell => cell.Text == name);
        CsvCell[] row = lines.Single(line => line[At("Id")].Text == $"{id}");
        row[At(column)] = row[At(column)] with { Text = value };
        File.WriteAllLines(file, lines.Select(line => string.Join(',', line.Select(cell => $"\"{cell.Text.Replace("\"", "\"\"")}\""))));
    }

    public void Replace(string path, string old, string text)
    {
        string file = Path.Combine(_root, path), before = File.ReadAllText(file), after = before.Replace(old, text);
        Assert.NotEqual(before, after);
        File.WriteAllText(file, after);
    }

    public void Dispose() => Directory.Delete(_root, recursive: true);
}
