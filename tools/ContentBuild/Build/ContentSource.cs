using System.Security.Cryptography;
using System.Text;

namespace Valley.ContentBuild;

/// <summary>The files that the build reads. All paths start at the top of the project and use forward slashes.</summary>
public sealed class ContentSource
{
    private readonly string _root;
    private readonly Lazy<TableSet> _tables;

    public ContentSource(string root)
    {
        _root = root;
        _tables = new Lazy<TableSet>(() => TableSet.Read(this));
    }

    /// <summary>All tables, for checks that look into them. A job that uses them names "content/tables" as an input.</summary>
    public TableSet Tables => _tables.Value;

    public bool Exists(string path) => File.Exists(Path.Combine(_root, path));

    public byte[] ReadBytes(string path) => File.ReadAllBytes(Path.Combine(_root, path));

    public string ReadText(string path) => File.ReadAllText(Path.Combine(_root, path));

    internal bool HasBrokenTables => _tables.IsValueCreated && Tables.IsBroken;

    /// <summary>Files of a folder and all below it, in the same order everywhere; not what a compiler makes there.</summary>
    public IReadOnlyList<string> Files(string folder, string pattern = "*")
    {
        string full = Path.Combine(_root, folder);
        if (!Directory.Exists(full)) return [];
        return [.. Directory.EnumerateFiles(full, pattern, SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(_root, file).Replace('\\', '/'))
            .Where(file => !file.Contains("/bin/") && !file.Contains("/obj/"))
            .Order(StringComparer.Ordinal)];
    }

    /// <summary>Changes when the job, or any byte of any of its inputs, changes.</summary>
    internal string FingerprintOf(PackJob job)
    {
        using IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes(job.Name));
        foreach (string input in job.Inputs)
        {
            bool isFile = File.Exists(Path.Combine(_root, input));
            foreach (string file in isFile ? [input] : Files(input))
            {
                hash.AppendData(Encoding.UTF8.GetBytes(file));
                hash.AppendData(ReadBytes(file));
            }
        }
        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
