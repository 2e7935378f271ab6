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

    public void Replace(string path, string old, string text)
    {
        string file = Path.Combine(_root, path), before = File.ReadAllText(file), after = before.Replace(old, text);
        Assert.NotEqual(before, after);
        File.WriteAllText(file, after);
    }

    public void Dispose() => Directory.Delete(_root, recursive: true);
}
